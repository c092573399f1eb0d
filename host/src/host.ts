import type { MessageBridge } from 'lumtor-store-platform';
import { emptyCart, serveCart } from './cart';
import { forgetHiddenTabs, mountAnew, nothingShown, serveScreens } from './screens';
import { type Locale, recallCustomer, type Sessions, serveSessions } from './sessions';
import { firstSessions, type Settings } from './settings';
import { createStore } from './state';

/** The host's state and its duties towards the system; no view takes part in them. */
export const startHost = (bridge: MessageBridge, settings: Settings) => {
  const sessions = createStore(firstSessions(settings));
  const cart = createStore(emptyCart);
  const shown = createStore(nothingShown);
  const { openCart } = serveCart(bridge, cart);
  const { changeLocale, handOver, keepSignedIn, signOut } = serveSessions(bridge, sessions);
  const screenActions = serveScreens(bridge, shown);

  const followSessions = () => {
    let last: Sessions = sessions.get();
    sessions.subscribe(() => {
      const now = sessions.get();
      const { locale, user } = last;
      last = now;
      if (now.user?.userId !== user?.userId) openCart(now);
      if (now.locale !== locale) shown.update(forgetHiddenTabs);
    });
  };

  return {
    settings,
    sessions,
    shown,
    signOut,
    ...screenActions,
    async changeLocale(locale: Locale) {
      await changeLocale(locale);
      shown.update(mountAnew);
    },
    async open() {
      const customer = settings.startsSignedOut
        ? undefined
        : (settings.user ?? (await recallCustomer(settings.service)));
      if (customer) keepSignedIn(customer);
      await handOver();
      openCart(sessions.get());
      followSessions();
      const { root } = settings;
      if (root) screenActions.openRoot(root.name, root.properties);
    },
  };
};

export type Host = ReturnType<typeof startHost>;
