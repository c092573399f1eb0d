/*
 * Turns two service responses into a `HostCart`. The cart response is validated first and becomes
 * the lines; the product response, requested only when there is at least one line, becomes the
 * article map that the lines refer to by `articleId`. The two steps fail differently: a rejected
 * cart request rejects the whole load, while a rejected product request counts as an empty list.
 */
import * as v from 'valibot';
import { arrayOf, maybe, maybeNumber, maybeString, nonEmptyString } from '../bridge';
import type { ServiceClient } from '../serviceClient';
import { type Article, type CartLine, emptyCart, type HostCart } from './cart';

/**
 * A quantity that is not a number is read as 0, so it does not reject the whole cart.
 */
const SellingUnit = v.object({
  quantity: v.fallback(v.number(), 0),
  availabilityStatus: maybe(
    v.object({
      type: v.string(),
      label: maybeString,
      deeplink: maybeString,
      reason: maybeString,
      replacements: arrayOf(v.object({ sellingUnitId: nonEmptyString, imageId: maybeString })),
    }),
  ),
});

const Cart = v.object({ sellingUnits: v.record(v.string(), SellingUnit) });

const Product = v.object({
  id: nonEmptyString,
  name: maybeString,
  price: maybeNumber,
  deposit: maybeNumber,
  unitQuantity: maybeString,
  imageId: maybeString,
});

/**
 * The record key is the article id, so `milk` gives the line id `line-milk`, and loading again
 * gives the same id. A status of another type than `UNAVAILABLE` is dropped.
 */
const toLine = (
  articleId: string,
  { quantity, availabilityStatus: status }: v.InferOutput<typeof SellingUnit>,
): CartLine => ({
  id: `line-${articleId}`,
  articleId,
  quantity,
  contexts: [],
  unavailable:
    status?.type === 'UNAVAILABLE'
      ? {
          type: status.type,
          explanation: { shortExplanation: status.label },
          deeplink: status.deeplink,
          reason: status.reason,
          replacements: status.replacements.map(({ sellingUnitId: id, imageId }) => ({
            id,
            imageId,
          })),
        }
      : undefined,
});

/**
 * The id stands in for a missing name or image id, and a missing price counts as 0.
 */
const toArticle = (product: v.InferOutput<typeof Product>): Article => ({
  id: product.id,
  name: product.name ?? product.id,
  price: product.price ?? 0,
  deposit: product.deposit,
  unitText: product.unitQuantity,
  imageIds: [product.imageId ?? product.id],
});

/** Loads the signed-in customer's cart from the service. */
export const fetchCart = async (service: Pick<ServiceClient, 'request'>): Promise<HostCart> => {
  const { sellingUnits } = v.parse(Cart, await service.request('GET', 'cart'));
  const lines = Object.entries(sellingUnits).map(([id, unit]) => toLine(id, unit));
  if (lines.length === 0) return emptyCart;
  // Without the product list the lines still have the right quantities.
  const response = await service.request('GET', 'products').catch(() => []);
  const articles = v.parse(arrayOf(Product), response).map(toArticle);
  // A line's article can be absent from this map. If an id occurs twice, the last product wins.
  return { lines, articles: new Map(articles.map((article) => [article.id, article])) };
};
