/*
 * Connects the bridge to the cart store. Messages on the shopping API are read into changes,
 * applied to the held lines, and answered with a whole cart document on the core API. The handlers
 * are registered as soon as `serveCart` is called, while the service's cart comes in later through
 * `openCart` and replaces what is held.
 */
import type { MessageBridge } from 'lumtor-store-platform';
import { connectApi, type Fields, parseJson } from '../bridge';
import type { Sessions } from '../sessions';
import type { Store } from '../state';
import type { HostCart } from './CartLine';
import { cartDocument, type UpdateType } from './cartDocument';
import {
  type ArticleChange,
  addArticle,
  removeArticle,
  removeLine,
  swapArticle,
} from './changeLines';
import { recallCart } from './recallCart';
import { rememberArticles } from './rememberArticles';

/**
 * Returns `undefined` without an article id or with a count of 0 or less, and the handlers then
 * ignore the message. The count's field name differs between messages, hence `countName`.
 */
const readChange = (fields: Fields, countName: string): ArticleChange | undefined => {
  const articleId = fields.text('sellingUnitId');
  const count = fields.number(countName) ?? 0;
  if (!articleId || count <= 0) return undefined;
  const contexts = parseJson(fields.text('contexts') ?? '');
  return {
    articleId,
    count,
    lineId: fields.text('orderlineId'),
    contexts: Array.isArray(contexts) ? contexts.filter(Boolean) : undefined,
  };
};

/** Keeps the host's cart, and sends it whole after each change. */
export const serveCart = (bridge: MessageBridge, cart: Store<HostCart>) => {
  const core = connectApi(bridge, 'coreapi');
  const shopping = connectApi(bridge, 'shoppingapi');

  // Reads the store at the moment of the call, so the store must be updated before sending.
  const send = (updateType: UpdateType) =>
    core.emit('onCartUpdate', JSON.stringify(cartDocument(cart.get(), updateType)));

  // Keeps the articles and replaces the lines, then sends.
  const change = (next: (lines: HostCart['lines']) => HostCart['lines']) => {
    cart.update((held) => ({ ...held, lines: next(held.lines) }));
    send('OPTIMISTIC_UPDATE');
  };

  shopping.on('addArticle', (fields) => {
    const added = readChange(fields, 'count');
    if (added) change((lines) => addArticle(lines, added));
  });
  shopping.on('removeArticle', (fields) => {
    const removed = readChange(fields, 'count');
    if (removed) change((lines) => removeArticle(lines, removed));
  });
  shopping.on('addAlternativeArticle', (fields) => {
    const added = readChange(fields, 'quantity');
    const unavailableId = fields.text('unavailableSellingUnitId');
    if (added && unavailableId) change((lines) => swapArticle(lines, added, unavailableId));
  });
  shopping.on('removeGroup', (fields) => {
    const lineId = fields.text('orderLineId');
    if (lineId) change((lines) => removeLine(lines, lineId));
  });
  // Fills the article map without sending a cart.
  shopping.on('cacheArticles', (_fields, text) => {
    cart.update((held) => ({ ...held, articles: rememberArticles(held.articles, text) }));
  });

  // The latest recall. If customer A's cart is still loading when B's is requested, `opened`
  // already holds B's promise, so A's result is discarded on arrival.
  let opened: Promise<HostCart> | undefined;
  return {
    /** Each customer has another cart. */
    async openCart(sessions: Sessions) {
      const recalled = recallCart(sessions);
      opened = recalled;
      const found = await recalled;
      // Somebody else may have signed in meanwhile.
      if (opened !== recalled) return;
      cart.update(() => found);
      send('BACKEND_UPDATE');
    },
  };
};
