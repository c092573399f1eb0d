import type { MessageBridge } from 'lumtor-store-platform';
import { connectApi } from '../bridge';
import type { ServiceClient } from '../serviceClient';
import type { Sessions } from '../sessions';
import { createStore, type Store } from '../store';
import { type Article, emptyCart, type HostCart } from './cart';
import { toCartPayload, type UpdateType } from './cartPayload';
import { fetchCart } from './fetchCart';

/** The host's cart. Every change sends the whole cart to the app. */
export const createCart = (
  bridge: MessageBridge,
  sessions: Store<Sessions>,
  service: ServiceClient,
) => {
  const core = connectApi(bridge, 'coreapi');
  const cart = createStore(emptyCart);
  let latestLoad: Promise<HostCart> | undefined;

  const send = (updateType: UpdateType) =>
    core.emit('onCartUpdate', JSON.stringify(toCartPayload(cart.get(), updateType)));

  return {
    get: cart.get,
    subscribe: cart.subscribe,

    /** Applies an optimistic change. */
    updateLines(reducer: (lines: HostCart['lines']) => HostCart['lines']) {
      cart.update((state) => ({ ...state, lines: reducer(state.lines) }));
      send('OPTIMISTIC_UPDATE');
    },

    cacheArticles(articles: readonly Article[]) {
      const entries = articles.map((article) => [article.id, article] as const);
      cart.update((state) => ({ ...state, articles: new Map([...state.articles, ...entries]) }));
    },

    /** Replaces the cart with the service's. It is empty when signed out or if loading fails. */
    async reload() {
      const load = sessions.get().network.token
        ? fetchCart(service).catch(() => emptyCart)
        : Promise.resolve(emptyCart);
      latestLoad = load;
      const loaded = await load;
      // The latest load wins: the customer may have changed in the meantime.
      if (latestLoad !== load) return;
      cart.update(() => loaded);
      send('BACKEND_UPDATE');
    },
  };
};
