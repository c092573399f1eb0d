import type { SellingUnitContext } from '../markup';

/** Whole records follow their type, so that several contexts of one type have an order too. */
const orderOf = (context: SellingUnitContext) => `${context.type} ${JSON.stringify(context)}`;

/** Makes lists comparable that hold the same contexts in different orders. */
export const sortByContextType = (
  contexts: readonly SellingUnitContext[],
): readonly SellingUnitContext[] => {
  if (contexts.length < 2) return contexts;
  return contexts
    .map((context) => ({ context, order: orderOf(context) }))
    .sort((a, b) => (a.order < b.order ? -1 : Number(a.order > b.order)))
    .map(({ context }) => context);
};
