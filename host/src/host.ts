import type { MessageBridge } from 'lumtor-store-platform';
import { emptyCart, serveCart } from './cart';
import { nothingShown, serveScreens } from './screens';
import { serveSessions } from './sessions';
import { firstSessions, type Settings } from './settings';
import { createStore } from './state';

/** The host's state and its duties towards the system; no view takes part in them. */
export const startHost = (bridge: MessageBridge, settings: Settings) => {
  const sessions = createStore(firstSessions(settings));
  const cart = createStore(emptyCart);
  const shown = createStore(nothingShown);
  const { sendCart } = serveCart(bridge, cart);
  const { handOver, ...sessionActions } = serveSessions(bridge, sessions);
  const screenActions = serveScreens(bridge, shown);

  return {
    settings,
    sessions,
    shown,
    ...sessionActions,
    ...screenActions,
    async open() {
      await handOver();
      sendCart();
      const { root } = settings;
      if (root) screenActions.openRoot(root.name, root.properties);
    },
  };
};

export type Host = ReturnType<typeof startHost>;
