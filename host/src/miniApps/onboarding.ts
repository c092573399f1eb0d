import * as v from 'valibot';
import type { HostApi } from '../hostApi';
import type { Launch, MiniApp } from '../MiniApp';
import { retry } from '../retry';

const root = 'VezoveZezudOnboardingMiniApp';
const customer = 'mila@example.com';

const introduction = { state: 'WAITLIST_INTRODUCTION' };
const overview = { state: 'WAITLIST_OVERVIEW' };

/** `seed` is a body for POST /_control/waitlist, of service/src/features/waitlist. */
const launch = (title: string, props: Launch['props'], seed: object): Launch => ({
  root,
  title,
  props,
  customer,
  replacesTabs: true,
  prepare: (host) => host.service.control('POST', 'waitlist', { email: customer, ...seed }),
});

const WaitlistStatus = v.object({ isWaitlisted: v.literal(true) });

/** Shows the waitlist in place of the tabs for as long as a waitlisted customer is signed in. */
const followSession = (host: HostApi) => {
  const introducedUserIds = new Set<string>();
  const readSession = () => {
    const { network, user } = host.sessions.get();
    return { token: network.token, userId: user?.userId };
  };
  let session = readSession();

  host.sessions.subscribe(async () => {
    const previous = session;
    const current = readSession();
    const { token, userId } = current;
    if (token === previous.token && userId === previous.userId) return;
    session = current;
    if (userId !== previous.userId) host.replaceTabs(undefined);
    if (!token || !userId) return;

    const requestStatus = () => host.service.request('GET', 'waitlist/status');
    const isCurrent = () => session === current;
    const status = await requestStatus().catch(() => retry(requestStatus, isCurrent));
    if (!isCurrent() || !v.is(WaitlistStatus, status)) return;
    const props = introducedUserIds.has(userId) ? overview : introduction;
    introducedUserIds.add(userId);
    if (!host.shown.get().tabsReplacement) host.replaceTabs({ name: root, props });
  });
};

export const onboarding: MiniApp = {
  title: 'Waitlist',
  launches: [
    launch('Waitlist introduction', introduction, { waves: ['READY'], has_consented: true }),
    launch('Waitlist after a jump', overview, { jump: 175 }),
    launch(
      'Waitlist with a new wave',
      { state: 'WAITSOFTENER_WAVE', waveId: 'wave-2' },
      { has_consented: true },
    ),
    launch('Waitlist at its last wave', overview, { has_next: false }),
    launch('Waitlist without gifts or profile', overview, { waves: [], has_profile: false }),
  ],

  connect(host) {
    followSession(host);

    const onboardingApi = host.api('onboardingapi');
    onboardingApi.on('onUserLogoutRequest', v.unknown(), () => host.signOut());
    onboardingApi.on('onMyProfileNavigate', v.unknown(), () =>
      host.openRoot('VezoveZezudProfileMiniApp', {
        viewId: 'waitlist-profile',
        state: 'MY_PROFILE',
        initData: { state: 'START', initData: { profileMode: 'waitlist' } },
      }),
    );
  },
};
