import type { Decorator, LegacyCart, LegacyOrderArticle } from 'lumtor-store-core';

/** In the host's order; an article comes as often as there are lines that hold it. */
export const flattenCartOrderLines = ({ items }: LegacyCart): LegacyOrderArticle[] | undefined =>
  // Some hosts send a line without its articles.
  items?.flatMap((line) => line.items ?? []);

/** By article id, in spite of the name; of an article in several lines, those of its last one. */
export const getOrderLineDecoratorsMap = (
  cart: LegacyCart,
): Record<string, Decorator[] | undefined> =>
  Object.fromEntries(
    (flattenCartOrderLines(cart) ?? []).map(({ id, decorators }) => [id, decorators]),
  );
