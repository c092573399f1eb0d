/*
 * Translates the app's shopping events into calls on the cart. Each event has a schema that `on`
 * checks first, so a handler runs with valid data, and an invalid payload is ignored with a
 * warning. Additions, removals and recipe sections all end in `changeArticles`, with the sign of
 * the count giving the direction.
 */
import type { MessageBridge } from 'lumtor-store-platform';
import * as v from 'valibot';
import {
  arrayOf,
  connectApi,
  jsonString,
  maybe,
  maybeNumber,
  maybeString,
  nonEmptyString,
} from '../bridge';
import type { Article } from './cart';
import type { Cart } from './createCart';

const positive = v.pipe(v.number(), v.integer(), v.gtValue(0));

/**
 * A bad `sellingUnitId` rejects the event, whereas a bad line id or context is dropped and the
 * change still goes through.
 */
const articleFields = {
  sellingUnitId: nonEmptyString,
  orderlineId: maybeString,
  contexts: maybe(jsonString(v.array(v.unknown()))),
};
const ArticleEvent = v.object({ ...articleFields, count: positive });
const AlternativeEvent = v.object({
  ...articleFields,
  quantity: positive,
  unavailableSellingUnitId: nonEmptyString,
});
const RecipeSectionEvent = v.object({
  recipeId: nonEmptyString,
  articlesInfo: jsonString(
    arrayOf(v.object({ sellingUnitId: nonEmptyString, quantity: v.optional(positive, 1) })),
  ),
});

/**
 * The count is passed separately because its field and sign differ by event. Empty entries such as
 * null are filtered out of the contexts.
 */
const toChange = (event: Omit<v.InferOutput<typeof ArticleEvent>, 'count'>, count: number) => ({
  articleId: event.sellingUnitId,
  count,
  lineId: event.orderlineId,
  contexts: event.contexts?.filter(Boolean),
});

const CachedArticle = v.object({
  id: nonEmptyString,
  name: maybeString,
  display_price: maybeNumber,
  price: maybeNumber,
  deposit: maybeNumber,
  unit_quantity: maybeString,
  image_id: maybeString,
  image_ids: maybe(v.array(v.string())),
});

const toArticle = (cached: v.InferOutput<typeof CachedArticle>): Article => {
  // `??` keeps a display price of 0 and falls back to `price` when it is missing.
  const price = cached.display_price ?? cached.price ?? 0;
  return {
    id: cached.id,
    name: cached.name ?? cached.id,
    price,
    regularPrice: price,
    deposit: cached.deposit ?? 0,
    imageIds: cached.image_ids ?? [cached.image_id ?? cached.id],
    decorators: [{ type: 'UNIT_QUANTITY', unitQuantityText: cached.unit_quantity ?? '' }],
    sellingUnitContextsForMutations: [],
  };
};

/** The shopping API's events that concern the cart. Pages and the basket both send them. */
export const connectCart = (bridge: MessageBridge, cart: Cart) => {
  const { on } = connectApi(bridge, 'shoppingapi');
  on('addArticle', ArticleEvent, (event) => cart.changeArticles(toChange(event, event.count)));
  // A count of 2 becomes -2, which the cart sends to the service as a REMOVE of 2.
  on('removeArticle', ArticleEvent, (event) => cart.changeArticles(toChange(event, -event.count)));
  on('addAlternativeArticle', AlternativeEvent, (event) =>
    cart.replaceArticle(event.unavailableSellingUnitId, toChange(event, event.quantity)),
  );
  on('addRecipeSection', RecipeSectionEvent, ({ articlesInfo, recipeId }) =>
    cart.changeArticles(
      ...articlesInfo.map(({ quantity, sellingUnitId }) => ({
        articleId: sellingUnitId,
        count: quantity,
        contexts: [{ type: 'RECIPE', recipe_id: recipeId }],
      })),
    ),
  );
  // A row that merges several unavailable lines sends their ids joined by "_".
  on('removeGroup', v.object({ orderLineId: nonEmptyString }), ({ orderLineId }) =>
    cart.removeLines(orderLineId.split('_')),
  );
  on('onSetSelectedSlot', v.object({ slotId: nonEmptyString }), ({ slotId }) =>
    cart.selectSlot(slotId),
  );
  // Refreshes from other sources pass the schema but leave the cart alone.
  on('onRefresh', v.object({ source: maybeString }), ({ source }) => {
    if (source === 'CART') cart.reload();
  });
  // The payload is a JSON string. Malformed articles in it are dropped one by one, so the rest are
  // still cached.
  on('cacheArticles', jsonString(arrayOf(CachedArticle)), (articles) =>
    cart.cacheArticles(articles.map(toArticle)),
  );
};
