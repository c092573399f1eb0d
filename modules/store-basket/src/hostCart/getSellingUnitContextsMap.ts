/*
 * Collects, per article id, one entry for each of the cart's articles that has contexts, in the
 * order of the flattened lines.
 */
import {
  convertKeysToCamelCase,
  getOrderArticleQuantity,
  type LegacyCart,
  type SellingUnitContextEntry,
} from 'lumtor-store-core';
import { flattenCartOrderLines } from './articles';

/** By article id: the places where it was added, with the count of each order line. */
export const getSellingUnitContextsMap = (
  cart: LegacyCart,
  hasCamelCaseKeys: boolean,
): Record<string, SellingUnitContextEntry[]> => {
  // A Map finds nothing inherited under an id such as "constructor", which a plain object would.
  const entries = new Map<string, SellingUnitContextEntry[]>();
  for (const article of flattenCartOrderLines(cart) ?? []) {
    const contexts = article.sellingUnitContextsForMutations;
    // Such articles get no key at all, not an empty array.
    if (!contexts?.length) continue;
    const entry = {
      quantity: getOrderArticleQuantity(article),
      details: hasCamelCaseKeys ? convertKeysToCamelCase(contexts) : contexts,
    };
    // Quantities aren't summed: lines with 2 and 1 of an article give two entries, 2 and then 1.
    entries.set(article.id, [...(entries.get(article.id) ?? []), entry]);
  }
  return Object.fromEntries(entries);
};
