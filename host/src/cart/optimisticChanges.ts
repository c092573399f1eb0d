// Estimates, shown until the service responds. Only the service knows multi-buys, bags and fees.
import { type Article, type HostCart, type OrderLine, quantityOf, sum } from './cart';

/**
 * A `PRICE` decorator holds the reduced price of a line; without one, the line costs its display
 * price.
 */
const priceOf = ({ decorators, displayPrice }: OrderLine) =>
  decorators.find(({ type }) => type === 'PRICE')?.displayPrice ?? displayPrice;

/**
 * Drops the old `QUANTITY` decorator before adding the new one, so there is at most one. A
 * quantity of 0 just removes it.
 */
const withQuantity = (decorators: Article['decorators'], quantity: number) => [
  ...(quantity > 0 ? [{ type: 'QUANTITY', quantity }] : []),
  ...decorators.filter(({ type }) => type !== 'QUANTITY'),
];

/** Replaces the lines, and derives quantities, bottle deposits and totals from them. */
const withLines = (cart: HostCart, items: OrderLine[]): HostCart => {
  // Quantities are cleared from the existing overrides first. An article that has left the cart
  // thus loses its count, and the loop below starts counting from nothing.
  const decoratorOverrides = Object.fromEntries(
    Object.entries(cart.decoratorOverrides).map(([id, list]) => [id, withQuantity(list, 0)]),
  );
  const bottles = new Map<number, number>();
  // An article can be in several lines, so its override collects the sum: 2 in one line and 3 in
  // another end as 5. The running total is kept in the override itself and read back for the next
  // line.
  for (const article of items.flatMap((line) => line.items)) {
    const { id, deposit } = article;
    const decorators = decoratorOverrides[id] ?? [];
    const quantity = quantityOf(article);
    decoratorOverrides[id] = withQuantity(decorators, quantityOf({ decorators }) + quantity);
    // Bottles are grouped by deposit value, not by article: 2 and 4 pieces with a deposit of 15
    // become one entry, 15 with count 6.
    if (deposit > 0) bottles.set(deposit, (bottles.get(deposit) ?? 0) + quantity);
  }

  const isEmpty = items.length === 0;
  const fees = isEmpty ? [] : cart.fees;
  // The `DEFAULT` rows are rebuilt from the bottles, so the old ones must go or they would count
  // twice. Rows of other types are kept until the cart is empty.
  const depositBreakdown = [
    ...cart.depositBreakdown.filter(({ type }) => type !== 'DEFAULT' && !isEmpty),
    ...[...bottles].map(([value, count]) => ({ type: 'DEFAULT', value, count })),
  ];
  const totalDeposit = sum(depositBreakdown, ({ value, count }) => value * count);
  // A line with display price 500 and a `PRICE` of 400 adds 100 to the savings and 400 to the
  // checkout total. Deposits and fees come on top of the line prices.
  return {
    ...cart,
    items,
    decoratorOverrides,
    fees,
    depositBreakdown,
    totalDeposit,
    totalSavings: sum(items, (line) => line.displayPrice - priceOf(line)),
    checkoutTotalPrice: sum(items, priceOf) + totalDeposit + sum(fees, ({ amount }) => amount),
  };
};

/**
 * `article` must be the very object held in `line.items`, because it is replaced by identity.
 */
const changeLine = (line: OrderLine, article: Article, requested: number): OrderLine => {
  // Removes no more than the line holds: -5 on a quantity of 2 becomes -2. The quantity is then 0,
  // and the filter on `quantityOf` drops the article.
  const change = Math.max(requested, -quantityOf(article));
  const decorators = withQuantity(article.decorators, quantityOf(article) + change);
  // Both prices move by the change, not from scratch. With a regular price of 300 and a price of
  // 250, adding one turns 600 and 500 into 900 and 750, and the `PRICE` decorator becomes 750. It
  // is left out once the two are equal.
  const displayPrice = Math.max(line.displayPrice + change * article.regularPrice, 0);
  const price = Math.max(priceOf(line) + change * article.price, 0);
  return {
    ...line,
    displayPrice,
    decorators: [
      ...line.decorators.filter(({ type }) => type !== 'PRICE'),
      ...(price < displayPrice ? [{ type: 'PRICE', displayPrice: price }] : []),
    ],
    items: line.items
      .map((other) => (other === article ? { ...article, decorators } : other))
      .filter(quantityOf),
  };
};

export interface ArticleChange {
  articleId: string;
  /** Negative for a removal. */
  count: number;
  lineId?: string;
  /** Where the customer found the article, with snake_case keys. */
  contexts?: readonly unknown[];
}

/** Without a matching `lineId`, the article's first line changes. `cached` starts a new line. */
export const changeArticle = (
  cart: HostCart,
  { articleId, count, lineId }: ArticleChange,
  cached?: Article,
): HostCart => {
  const articleIn = (line: OrderLine) => line.items.find(({ id }) => id === articleId);
  const lines = [...cart.items];
  // The new line starts at price 0, and `changeLine` then adds the price of the requested count.
  if (cached && !lines.some(articleIn)) {
    lines.push({ id: `line-${articleId}`, displayPrice: 0, decorators: [], items: [cached] });
  }
  const candidates = lines.filter(articleIn);
  const line = candidates.find(({ id }) => id === lineId) ?? candidates[0];
  const article = line && articleIn(line);
  // An unknown article returns the same cart object, with its totals untouched.
  if (!article) return cart;
  return withLines(
    cart,
    lines
      .map((other) => (other === line ? changeLine(line, article, count) : other))
      .filter(({ items }) => items.length > 0),
  );
};

/**
 * Ids that match no line are ignored. `withLines` recalculates the totals in either case.
 */
export const removeLines = (cart: HostCart, lineIds: readonly string[]): HostCart =>
  withLines(
    cart,
    cart.items.filter(({ id }) => !lineIds.includes(id)),
  );

export const selectSlot = (cart: HostCart, slotId: string): HostCart => ({
  ...cart,
  selectedSlot: { slotId, state: 'EXPLICIT' },
});
