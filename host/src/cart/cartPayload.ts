/*
 * Builds the cart message for the app from the host's own lines and its remembered articles. Lines
 * hold just ids and quantities, so prices, names and deposits are looked up per line, and the
 * totals are computed here. Savings, fees and slots are sent as zero or empty.
 */
import type { Article, CartLine, Decorator, HostCart } from './cart';

/** An optimistic update has not been confirmed by the service yet. */
export type UpdateType = 'OPTIMISTIC_UPDATE' | 'BACKEND_UPDATE';

const quantityDecorator = (quantity: number): Decorator => ({ type: 'QUANTITY', quantity });

const orderLine = ({ id, quantity, contexts, unavailable }: CartLine, article: Article) => ({
  id,
  displayPrice: article.price * quantity,
  decorators: [],
  items: [
    {
      id: article.id,
      name: article.name,
      imageIds: article.imageIds,
      decorators: [
        quantityDecorator(quantity),
        ...(article.unitText
          ? [{ type: 'UNIT_QUANTITY', unitQuantityText: article.unitText }]
          : []),
        ...(unavailable ? [unavailable] : []),
      ],
      sellingUnitContextsForMutations: contexts,
      analyticsContexts: [],
    },
  ],
});

/** The payload of `onCartUpdate`. */
export const toCartPayload = ({ lines, articles }: HostCart, updateType: UpdateType) => {
  // A line whose article is not remembered still appears, with its id as name and image and a
  // price of 0.
  const articleOf = ({ articleId: id }: CartLine): Article =>
    articles.get(id) ?? { id, name: id, price: 0, imageIds: [id] };
  // Lines with a zero or missing deposit add no entry.
  const deposits = lines.flatMap((line) => {
    const { deposit: value } = articleOf(line);
    return value ? { type: 'DEFAULT', value, count: line.quantity } : [];
  });
  const totalDeposit = deposits.reduce((total, { value, count }) => total + value * count, 0);
  // Overrides are keyed by article, not by line: an article in two lines with 2 and 1 units gets a
  // single override of 3.
  const quantities = new Map<string, number>();
  for (const { articleId, quantity } of lines) {
    quantities.set(articleId, (quantities.get(articleId) ?? 0) + quantity);
  }
  return {
    items: lines.map((line) => orderLine(line, articleOf(line))),
    decoratorOverrides: Object.fromEntries(
      [...quantities].map(([id, quantity]) => [id, [quantityDecorator(quantity)]]),
    ),
    checkoutTotalPrice: lines.reduce(
      (total, line) => total + line.quantity * articleOf(line).price,
      totalDeposit,
    ),
    totalSavings: 0,
    totalDeposit,
    depositBreakdown: deposits,
    fees: [],
    deliverySlots: [],
    decorators: {},
    basketSections: [],
    updateType,
  };
};
