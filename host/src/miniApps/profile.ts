/*
 * Registers the profile root's sample launches, deep links and event handlers with the host. The
 * builders at the top shape the props that the root starts with, and launches and links share
 * them. Once connected, events from the root turn into host actions: `navigate` opens server
 * pages, native placeholders or links, while others sign out, reload the cart or start the phone
 * number check. The handlers hold no state of their own, but look up the open profile screen in
 * `host.shown` whenever they need it.
 */
import * as v from 'valibot';
import { JsonObject, maybe, nonEmptyString } from '../bridge';
import type { HostApi } from '../hostApi';
import type { Launch, MiniApp } from '../MiniApp';
import type { HostPage, Props } from '../navigation';
import { defaultCustomer } from '../serviceClient';
import { texts } from '../texts';
import { enterShop, openLogin } from './entry';
import { openServerPage } from './shopping';

const root = 'VezoveZezudProfileMiniApp';

const faqPageId = 'self-service-customer-service-root';

const menu = (presentationMode?: string, deeplink?: string) => ({
  state: 'START',
  initData: { presentationMode, deeplink },
});

/**
 * The state is nested twice: the outer one selects the profile section, the inner one the screen
 * within it. Data for that screen therefore ends up at `props.initData.initData`, which is the
 * path that `WithoutVerification` checks.
 */
const myProfile = (state: string, initData: Props) => ({
  state: 'MY_PROFILE',
  initData: { state, initData },
});

const parcelScan = (handlerId?: string) => ({
  state: 'PARCEL',
  initData: { state: 'PARCEL_SCAN', initData: { handlerId } },
});

/** For a tap on the profile tab while it is selected. */
export const resetProfileStack = (host: HostApi) => host.api('profileapi').emit('onResetStack');

/**
 * Searches from the top of the stack, so the most recently opened match wins. Native pages are
 * skipped because they have no props. Tabs and the screens kept for other tabs are not searched.
 */
const findScreen = (host: HostApi, matches: (props: Props, name: string) => boolean) =>
  host.shown
    .get()
    .screens.findLast((screen) => screen.kind === 'root' && matches(screen.props, screen.name));

/**
 * Undefined when the profile is open just as a tab. `closeView` then matches no screen, so callers
 * can pass the missing id on.
 */
const topProfileScreen = (host: HostApi) => findScreen(host, (_props, name) => name === root);

/** The destinations that a native app has screens of its own for. */
const hostPages = new Map<string, HostPage['kind']>([
  ['BUSINESS_EMPLOYEE_COUNT', 'business'],
  ['BUSINESS_NAME', 'business'],
  ['BUSINESS_REGISTRATION_NUMBER', 'business'],
  ['BUSINESS_SECTOR', 'business'],
  ['HOUSEHOLD', 'household'],
  ['PRIVACY_SETTINGS', 'privacy'],
  ['REMINDER', 'reminder'],
]);

const Destination = v.object({ id: nonEmptyString, data: maybe(JsonObject) });

/**
 * Ignores a page id that is not a string. With a parcel id, the old screens must be closed before
 * the new page is pushed: a later search by page id would find the new page, as it would be the
 * topmost match.
 */
const openPage = (host: HostApi, { pageId, parcelId }: Props) => {
  if (typeof pageId !== 'string') return;
  if (parcelId !== undefined) {
    // The parcel flow is over, and the page that opened it lacks the new parcel.
    host.closeView(topProfileScreen(host)?.viewId);
    host.closeView(findScreen(host, (props) => props.pageId === pageId)?.viewId);
  }
  openServerPage(host, pageId);
};

/**
 * Maps a destination id to a server page, a deep link or a native page. An id that is in neither
 * the switch nor `hostPages` still opens something, namely the generic `link` page without
 * details.
 */
const navigate = (host: HostApi, { data = {}, id }: v.InferOutput<typeof Destination>) => {
  switch (id) {
    case 'PAGE':
      return openPage(host, data);
    case 'FAQ':
      // The spread comes last, so a `pageId` in the data takes precedence over the default page.
      return openPage(host, { pageId: faqPageId, ...data });
    case 'ORDERS':
      return host.openLink('deliveries-list');
    case 'DELIVERY_DETAILS':
      return host.openLink(`deliveries-list/delivery-detail;id=${data.id ?? ''}`);
    case 'WALLET':
      // The wallet mini-app claims this link and replaces a wallet that is already open.
      return host.openLink('example.lumtor.app://payments/wallet');
    default:
      return host.openPage({ kind: hostPages.get(id) ?? 'link', details: {} });
  }
};

/** The launch data of a root that has saved the number itself. */
const WithoutVerification = v.object({
  initData: v.object({ initData: v.object({ isPhoneVerificationEnabled: v.literal(false) }) }),
});

/** Sends a code to the new number and asks for it. The service saves the number if it matches. */
const verifyPhoneNumber = async (host: HostApi, phoneNumber: string) => {
  const post = (step: string, otp?: string) =>
    host.service.request('POST', `user/phone_verification/${step}`, {
      phone_number: phoneNumber,
      otp,
    });

  // If no code could be requested, a toast says so and the code page never opens.
  try {
    await post('generate');
  } catch {
    host.showToast(texts[host.sessions.get().locale].code.notSent);
    return;
  }

  host.openPage({
    kind: 'phoneVerification',
    details: {},
    // A rejected `verify` request passes through to the form, which reports the code as refused.
    // The event is emitted after the service has accepted the code, so the app never hears of a
    // number that is still unverified.
    async submitCode(code) {
      await post('verify', code);
      host.api('profileapi').emit('onPhoneNumberVerified');
    },
  });
};

const withFlags = (flags: Record<string, boolean>) => (host: HostApi) =>
  host.service.control('POST', 'flags', { email: defaultCustomer, flags });

const launch = (title: string, props: Props, options?: Partial<Launch>): Launch => ({
  root,
  title,
  props,
  ...options,
});

export const profile: MiniApp = {
  title: 'Profile',
  launches: [
    launch('Profile menu', menu(), { tab: 'profile' }),
    launch('Profile menu as a modal', menu('MODAL_FULL_SCREEN')),
    launch('Invite friends', menu('NAVIGATION_STACK', 'invite-friend')),
    launch('Link to the e-mail form', menu('NAVIGATION_STACK', 'settings/user-settings/email')),
    launch('My profile with address details', myProfile('START', {}), {
      prepare: withFlags({ EXTENDED_ADDRESS_SPECIFICATION: true }),
    }),
    launch('My profile of a business', myProfile('START', {}), { customer: 'jonas@example.com' }),
    launch('My profile on the waitlist', myProfile('START', { profileMode: 'waitlist' }), {
      customer: 'mila@example.com',
    }),
    launch(
      'Phone number with verification',
      myProfile('PHONE_NUMBER', { phoneNumber: '+31612345678', isPhoneVerificationEnabled: true }),
    ),
    launch('Parcel scanner', parcelScan('post')),
  ],

  connect(host) {
    const { emit, on } = host.api('profileapi');
    const dismiss = () => host.closeView(topProfileScreen(host)?.viewId);

    // `parcels/scan?handlerId=post` yields `post`. Without the query the group is undefined, and
    // the scanner opens with no handler id.
    host.onLink(/^parcels\/scan(?:\?handlerId=([\w-]+))?$/, ([, handlerId]) =>
      host.openRoot(root, parcelScan(handlerId)),
    );
    // The whole link goes along as the deep link, for example `settings/user-settings/email`. The
    // end of the pattern requires a slash or the end of the link, so `settingsx` does not match.
    host.onLink(/^(?:invite-friend|settings)(?:$|\/)/, ({ input }) =>
      host.openRoot(root, menu('NAVIGATION_STACK', input)),
    );

    on('navigate', Destination, (destination) => navigate(host, destination));
    on('onProfileDismiss', v.unknown(), dismiss);
    on('onUserUpdateDudero', v.unknown(), () => emit('onUserUpdateNative'));
    // The delivery slots depend on the address.
    on('onAddressUpdate', v.unknown(), () => host.cart.reload());
    // A root opened with verification explicitly set to false has saved the number, so closing it
    // is enough. In other cases, including a profile that is open just as a tab, the number goes
    // through the code check.
    on('onPhoneNumberUpdate', nonEmptyString, (phoneNumber) => {
      const screen = topProfileScreen(host);
      const isSaved = screen?.kind === 'root' && v.is(WithoutVerification, screen.props);
      return isSaved ? dismiss() : verifyPhoneNumber(host, phoneNumber);
    });
    on('onUserLogoutRequest', v.unknown(), () => host.signOut());
    on('onDeleteAccount', v.unknown(), () => host.signOut());
    on('onAccountSwitchingAdd', v.unknown(), () => openLogin(host));
    on('onAccountSwitchingSave', v.unknown(), () => enterShop(host));
  },
};
