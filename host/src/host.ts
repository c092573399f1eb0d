import type { MessageBridge } from 'lumtor-store-platform';
import { emptyCart, serveCart } from './cart';
import { nothingShown, serveScreens } from './screens';
import { recallCustomer, serveSessions } from './sessions';
import { firstSessions, type Settings } from './settings';
import { createStore } from './state';

/** The host's state and its duties towards the system; no view takes part in them. */
export const startHost = (bridge: MessageBridge, settings: Settings) => {
  const sessions = createStore(firstSessions(settings));
  const cart = createStore(emptyCart);
  const shown = createStore(nothingShown);
  const { sendCart } = serveCart(bridge, cart);
  const { handOver, keepSignedIn, ...sessionActions } = serveSessions(bridge, sessions);
  const screenActions = serveScreens(bridge, shown);

  return {
    settings,
    sessions,
    shown,
    ...sessionActions,
    ...screenActions,
    async open() {
      const customer = settings.startsSignedOut
        ? undefined
        : (settings.user ?? (await recallCustomer(settings.service)));
      if (customer) keepSignedIn(customer);
      await handOver();
      sendCart();
      const { root } = settings;
      if (root) screenActions.openRoot(root.name, root.properties);
    },
  };
};

export type Host = ReturnType<typeof startHost>;
