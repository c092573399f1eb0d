import {
  convertKeysToCamelCase,
  type Decorator,
  getOrderArticleQuantity,
  type LegacyCart,
  type LegacyOrderArticle,
  type SellingUnitContextEntry,
} from 'lumtor-store-core';

/** The articles of all order lines, in order. An article in several lines appears once per line. */
export const flattenCartOrderLines = ({ items }: LegacyCart): LegacyOrderArticle[] | undefined =>
  // Some hosts omit a line's `items`.
  items?.flatMap((line) => line.items ?? []);

/** Keyed by article id, despite the name. For an article in several lines, the last one wins. */
export const getOrderLineDecoratorsMap = (
  cart: LegacyCart,
): Record<string, Decorator[] | undefined> =>
  Object.fromEntries(
    (flattenCartOrderLines(cart) ?? []).map(({ id, decorators }) => [id, decorators]),
  );

/** Maps each article id to its contexts, with one entry and quantity per order line. */
export const getSellingUnitContextsMap = (
  cart: LegacyCart,
  hasCamelCaseKeys: boolean,
): Record<string, SellingUnitContextEntry[]> => {
  const entries = new Map<string, SellingUnitContextEntry[]>();
  for (const article of flattenCartOrderLines(cart) ?? []) {
    const contexts = article.sellingUnitContextsForMutations;
    if (!contexts?.length) continue;
    const entry = {
      quantity: getOrderArticleQuantity(article),
      details: hasCamelCaseKeys ? convertKeysToCamelCase(contexts) : contexts,
    };
    entries.set(article.id, [...(entries.get(article.id) ?? []), entry]);
  }
  return Object.fromEntries(entries);
};
