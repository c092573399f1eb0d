import type { MessageBridge } from 'lumtor-store-platform';
import * as v from 'valibot';
import { connectApi } from '../bridge';
import { retryDelays } from '../retry';
import type { ServiceClient } from '../serviceClient';
import type { Sessions } from '../sessions';
import { createStore, type Store } from '../store';
import { type Article, emptyCart, HostCart, quantityOf } from './cart';
import { type ArticleChange, changeArticle, removeLines, selectSlot } from './optimisticChanges';
import type { CartSeed } from './seeds';

const toOperation = ({ articleId, count, contexts }: ArticleChange) => ({
  type: count > 0 ? 'ADD' : 'REMOVE',
  selling_unit_id: articleId,
  quantity: Math.abs(count),
  contexts,
});

/** The requests of one customer. They run in order, and each responds with the whole cart. */
const createQueue = (customerId: string | undefined) => ({
  customerId,
  tail: Promise.resolve(),
  length: 0,
  confirmed: emptyCart,
  isOptimistic: false,
  /** A reload is waiting for the requests before it. */
  hasUnsentReload: false,
  /** The service's cart has been loaded since the app was last sent one. */
  isReloaded: false,
  /** The last confirmed cart that the app was sent. */
  published: undefined as HostCart | undefined,
});

/**
 * The host's cart. The app gets each change at once as an optimistic update, and the service's cart
 * when no more requests are pending.
 */
export const createCart = (
  bridge: MessageBridge,
  sessions: Store<Sessions>,
  service: ServiceClient,
  onSaveError: () => void,
) => {
  const core = connectApi(bridge, 'coreapi');
  const cart = createStore(emptyCart);
  const cachedArticles = new Map<string, Article>();
  let queue = createQueue(undefined);
  let retry: ReturnType<typeof setTimeout> | undefined;
  let checkoutHandler: (() => void) | undefined;

  const publish = (next: HostCart, updateType?: 'OPTIMISTIC_UPDATE' | 'BACKEND_UPDATE') => {
    cart.update(() => next);
    core.emit('onCartUpdate', JSON.stringify({ ...next, updateType }));
  };

  const publishConfirmed = () => {
    const { confirmed, isOptimistic, isReloaded, published } = queue;
    const isUnchanged = JSON.stringify(confirmed) === JSON.stringify(published);
    queue.published = confirmed;
    queue.isOptimistic = false;
    queue.isReloaded = false;
    if (isUnchanged && !isOptimistic) {
      // The app may hold an older SET_CART. Without an update type, the promotion cloud stays as it
      // is. After a failed reload, the cart could be older than the app's.
      if (isReloaded) publish(confirmed);
      return;
    }
    // Any cart with `promoProgress` opens the promotion cloud, which only a change should do.
    const isChange = published?.mts !== undefined && published.mts !== confirmed.mts;
    publish(isChange ? confirmed : { ...confirmed, promoProgress: undefined }, 'BACKEND_UPDATE');
  };

  const enqueue = (request: () => Promise<unknown>, onError?: () => void) => {
    const own = queue;
    own.length += 1;
    own.tail = own.tail.then(async () => {
      if (own !== queue) return;
      try {
        own.confirmed = v.parse(HostCart, await request());
        if (own === queue) clearTimeout(retry);
      } catch {
        if (own === queue) onError?.();
      }
      own.length -= 1;
      if (own === queue && own.length === 0) publishConfirmed();
    });
    return own.tail;
  };

  const whenSaved = async () => {
    while (queue.length > 0) await queue.tail;
  };

  /** Nothing else would correct a stale cart before its next change, so a failure is retried. */
  const load = ([delay, ...laterDelays]: readonly number[]) => {
    // Its response will include every change up to its request.
    if (queue.hasUnsentReload) return;
    queue.hasUnsentReload = true;
    enqueue(
      async () => {
        queue.hasUnsentReload = false;
        const { token } = sessions.get().network;
        const loaded = token ? await service.request('GET', 'cart/details') : emptyCart;
        queue.isReloaded = true;
        return loaded;
      },
      () => {
        clearTimeout(retry);
        if (delay !== undefined) retry = setTimeout(() => load(laterDelays), delay);
      },
    );
  };

  /**
   * Resolves once the app has the service's cart, or the first attempt has failed. Without a
   * session, the cart is an empty one.
   */
  const reload = () => {
    clearTimeout(retry);
    const { user } = sessions.get();
    if (user?.userId !== queue.customerId) {
      queue = createQueue(user?.userId);
      cart.update(() => emptyCart);
    }
    load(retryDelays);
    return whenSaved();
  };

  const save = (optimistic: HostCart, path: string, body: object) => {
    queue.isOptimistic = true;
    publish(optimistic, 'OPTIMISTIC_UPDATE');
    enqueue(
      () => service.request('POST', path, body),
      () => {
        onSaveError();
        // The change may have been applied although its response was lost.
        reload();
      },
    );
  };

  const changeArticles = (...changes: ArticleChange[]) =>
    save(
      changes.reduce(
        (next, change) => changeArticle(next, change, cachedArticles.get(change.articleId)),
        cart.get(),
      ),
      'cart/modify',
      { operations: changes.map(toOperation) },
    );

  return {
    get: cart.get,
    subscribe: cart.subscribe,
    reload,
    whenSaved,
    changeArticles,

    /** Replaces all units of an unavailable article. */
    replaceArticle(unavailableId: string, alternative: ArticleChange) {
      const removals = cart
        .get()
        .items.flatMap(({ id: lineId, items }) =>
          items
            .filter(({ id }) => id === unavailableId)
            .map((article) => ({ articleId: article.id, count: -quantityOf(article), lineId })),
        );
      changeArticles(...removals, alternative);
    },

    removeLines: (lineIds: string[]) =>
      save(removeLines(cart.get(), lineIds), 'cart/remove-lines', { line_ids: lineIds }),

    selectSlot: (slotId: string) =>
      save(selectSlot(cart.get(), slotId), 'cart/slot', { slot_id: slotId }),

    /** Lets an article that is not in the cart yet appear before the service responds. */
    cacheArticles(articles: readonly Article[]) {
      for (const article of articles) cachedArticles.set(article.id, article);
    },

    /** Replaces the customer's cart at the local service, for a sample launch. */
    async seed(seed: CartSeed) {
      await whenSaved();
      await service.control('POST', 'cart', { customer_id: sessions.get().user?.userId, ...seed });
      await reload();
    },

    /** Sets what the checkout button does once the cart is saved and reaches the minimum. */
    onCheckout(handler: () => void) {
      checkoutHandler = handler;
    },
    startCheckout: () => checkoutHandler?.(),
  };
};

export type Cart = ReturnType<typeof createCart>;
