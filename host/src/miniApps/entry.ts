import * as v from 'valibot';
import { nonEmptyString } from '../bridge';
import type { HostApi } from '../hostApi';
import type { Launch, MiniApp } from '../MiniApp';
import { type NavigationState, noScreens } from '../navigation';
import { retry } from '../retry';

const root = 'VezoveZezudEntryMiniApp';

const start = {
  state: 'START',
  trackingData: { adjustId: 'browser', advertiserId: 'browser', trackingEnabled: false },
};

const login = (state: string, link?: object) => ({ state: 'LOGIN', initData: { state, ...link } });

const registration = (state: string) => ({ state: 'REGISTRATION', initData: { state } });

const activation = (link: object) => ({ state: 'ACCOUNT_ACTIVATION', ...link });

/** The paths of the links in the service's e-mails. */
const initDataByPath: Record<string, (link: object) => object> = {
  'activate-account': activation,
  'reset-phone-number': (link) => login('RESET_PHONE_NUMBER', link),
  'update-password': (link) => login('UPDATE_PASSWORD', link),
};

const isEntry = (screen: NavigationState['screens'][number]) =>
  screen.kind === 'root' && screen.name === root;

const isSignedIn = (host: HostApi) => Boolean(host.sessions.get().network.token);

/** Replaces the entry root if it is open. Each mount starts from a fresh store. */
const openEntry = (host: HostApi, initData: object, hasBackBar = false) => {
  const previous = host.shown.get().screens.find(isEntry);
  host.openRoot(root, { initData }, { hasBackBar });
  host.closeView(previous?.viewId);
};

/** The login alone, for the profile's "add account". It has no close button of its own. */
export const openLogin = (host: HostApi) => openEntry(host, login('START'), true);

const openSecondFactor = (host: HostApi) => openEntry(host, login('TWO_FACTOR_AUTHENTICATION'));

/** The tabs need a customer. Without them and without a screen, the welcome screen opens. */
export const closeTabs = (host: HostApi) =>
  host.shown.update((state) => ({ ...state, ...noScreens, tab: 'shop', mountedTabs: [] }));

/** Closes the entry and mounts the tabs anew, for the customer who is now signed in. */
export const enterShop = async (host: HostApi) => {
  // The entry may have set the app's locale from the device or from a link.
  await host.api('coreapi').send('updateLocaleDudero', host.sessions.get().locale);
  host.shown.update((state) => ({
    ...state,
    ...noScreens,
    tab: 'shop',
    mountedTabs: ['shop'],
    generation: state.generation + 1,
  }));
};

/** A phone reset yields a session but no user id. A failed lookup is repeated in the background. */
const updateUserId = async (host: HostApi) => {
  const { token } = host.sessions.get().network;
  const isCurrent = () => host.sessions.get().network.token === token;

  const update = async () => {
    const { id } = v.parse(
      v.object({ id: nonEmptyString }),
      await host.service.request('GET', 'user'),
    );
    if (!isCurrent()) return;
    host.sessions.update(({ user, ...sessions }) => ({
      ...sessions,
      user: { featureFlags: user?.featureFlags ?? [], userId: id },
    }));
    await host.api('coreapi').send('updateUserSessionDudero', host.sessions.get().user);
  };
  await update().catch(() => void retry(update, isCurrent));
};

const signedOut = (title: string, initData: object): Launch => ({
  root,
  title,
  customer: null,
  props: { initData },
});

const sendLink = (purpose: string, email: string) => (host: HostApi) =>
  host.service.control('POST', 'links', { purpose, email });

export const entry: MiniApp = {
  title: 'Sign-in and registration',
  // The tokens are those of service/src/features/user/links.ts and service/src/accounts.
  launches: [
    signedOut('Welcome', start),
    signedOut('Log in', login('START')),
    {
      root,
      title: 'Second factor',
      customer: 'jonas@example.com',
      props: { initData: login('TWO_FACTOR_AUTHENTICATION') },
    },
    {
      ...signedOut(
        'New password',
        login('UPDATE_PASSWORD', { token: 'password-customer-noor', country: 'NL' }),
      ),
      prepare: sendLink('password', 'noor@example.com'),
    },
    {
      ...signedOut(
        'New phone number',
        login('RESET_PHONE_NUMBER', { token: 'phone-customer-jonas', country: 'DE' }),
      ),
      prepare: sendLink('phone', 'jonas@example.com'),
    },
    signedOut('Registration', registration('START')),
    signedOut('Registration without address search', {
      ...registration('START'),
      addressAutocompleteEnabledCountries: [],
    }),
    {
      root,
      title: 'Business registration',
      customer: 'jonas@example.com',
      props: { initData: registration('BUSINESS_REGISTRATION') },
    },
    signedOut('Account activation', activation({ token: 'activate-everything', country: 'NL' })),
  ],

  connect(host) {
    const finish = async () => {
      await updateUserId(host);
      // The cart was refused while the second factor was pending.
      host.cart.reload();
      if (host.settings.root) host.closeRoot(root);
      else await enterShop(host);
    };

    const entryApi = host.api('entryapi');
    entryApi.on('onUserLogin', v.unknown(), finish);
    entryApi.on('onUserRegister', v.string(), finish);
    entryApi.on('onBusinessRegistrationFinished', v.unknown(), finish);
    entryApi.on('onActivationDone', v.string(), finish);
    entryApi.on('onUserLogoutRequest', v.unknown(), async () => {
      if (isSignedIn(host)) await host.signOut();
      else host.closeRoot(root);
    });
    // A customer who opened a link from the shop returns there. A half-finished login is dropped.
    entryApi.on('onEntryResetRequest', v.unknown(), async () => {
      const isHalfSignedIn = isSignedIn(host) && host.shown.get().mountedTabs.length === 0;
      if (isHalfSignedIn) await host.signOut();
      else host.closeRoot(root);
    });

    // Once the new customer has a session, there is no going back to the previous one's tabs.
    let { token } = host.sessions.get().network;
    host.sessions.subscribe(() => {
      if (token === host.sessions.get().network.token) return;
      token = host.sessions.get().network.token;
      if (!host.shown.get().screens.some(({ hasBackBar }) => hasBackBar)) return;
      host.shown.update((state) => ({
        ...state,
        mountedTabs: [],
        hiddenScreens: [],
        screens: state.screens.map((screen) => ({ ...screen, hasBackBar: false })),
      }));
    });

    host.api('coreapi').on('onTwoFactorAuthenticationRequired', v.unknown(), () => {
      if (!host.shown.get().screens.some(isEntry)) openSecondFactor(host);
    });

    for (const [path, toInitData] of Object.entries(initDataByPath)) {
      host.onLink(new RegExp(`^${path}\\?(.*)`), ([, query]) =>
        openEntry(host, toInitData(Object.fromEntries(new URLSearchParams(query)))),
      );
    }

    let wasSignedIn = isSignedIn(host);
    host.sessions.subscribe(() => {
      const hasSignedOut = wasSignedIn && !isSignedIn(host);
      wasSignedIn = isSignedIn(host);
      if (hasSignedOut) closeTabs(host);
    });

    host.shown.subscribe(() => {
      const { isLaunching, mountedTabs, screens } = host.shown.get();
      if (host.settings.root || isLaunching || mountedTabs.length + screens.length > 0) return;
      if (isSignedIn(host)) host.selectTab('shop');
      else openEntry(host, start);
    });
  },
};
