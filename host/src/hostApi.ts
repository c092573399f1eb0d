import type { MessageBridge } from 'lumtor-store-platform';
import { connectApi } from './bridge';
import { connectCart, createCart } from './cart';
import { createNavigation, remountAll, unmountHiddenTabs } from './navigation';
import { createServiceClient, defaultCustomer } from './serviceClient';
import { connectSessions, type Locale } from './sessions';
import { initialSessions, type Settings } from './settings';
import { createStore } from './store';
import { texts } from './texts';

/** The service's pages rely on these, so they are on for everybody. */
const pageFlags = ['ZPP_CLIENT_EXPRESSION', 'ZPP_PULL_TO_REFRESH', 'ZPP_TILE'];

/** What the files in `miniApps/` build on: the bridge, navigation, sessions, cart and service. */
export const createHostApi = (bridge: MessageBridge, settings: Settings) => {
  const sessions = createStore(initialSessions(settings));
  const sessionActions = connectSessions(bridge, sessions);
  const service = createServiceClient(sessions);
  const navigation = createNavigation();
  const cart = createCart(bridge, sessions, service, () =>
    navigation.showToast(texts[sessions.get().locale].cart.saveFailed),
  );
  connectCart(bridge, cart);
  let cartLoaded = Promise.resolve();

  const subscribeToSessions = () => {
    let previous = sessions.get();
    sessions.subscribe(() => {
      const { user, locale } = previous;
      previous = sessions.get();
      if (previous.user?.userId !== user?.userId || previous.locale !== locale) {
        cartLoaded = cart.reload();
      }
      // Roots read their texts on mount. The visible ones may be mid-flow, such as in a login.
      if (previous.locale !== locale) navigation.shown.update(unmountHiddenTabs);
    });
  };

  return {
    ...navigation,
    settings,
    sessions,
    service,
    cart,

    /** One bridge API, such as 'shoppingapi'. */
    api: (name: string) => connectApi(bridge, name),

    /** The `featureFlags` prop that several roots take. */
    featureFlags: () =>
      [...new Set([...pageFlags, ...(sessions.get().user?.featureFlags ?? [])])].map((name) => ({
        name,
      })),

    /** Restores the session and performs the start-up handshake. Call it once. */
    async start() {
      const credentials = settings.startsSignedOut
        ? undefined
        : (settings.credentials ??
          (await service.openSession(defaultCustomer).catch(() => undefined)));
      await sessionActions.sendInitialSessions(credentials);
      cartLoaded = cart.reload();
      subscribeToSessions();
    },

    /** Signs a demo customer in without the login screens. Resolves once the cart has loaded. */
    async signIn(email: string) {
      await sessionActions.signIn(await service.openSession(email));
      await cartLoaded;
    },

    signOut: sessionActions.signOut,

    async changeLocale(locale: Locale) {
      await sessionActions.setLocale(locale);
      navigation.shown.update(remountAll);
    },
  };
};

export type HostApi = ReturnType<typeof createHostApi>;
