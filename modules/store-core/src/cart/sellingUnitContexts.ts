import { compareStructural } from 'mobx';
import type { CartSellingUnit, SellingUnitContext, SellingUnitContextEntry } from '../markup';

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

/** Books units that were added or removed on the contexts in which that happened. */
export const getSellingUnitUpdatedContextDetails = (
  quantityChange: number,
  details: SellingUnitContext[] | undefined,
  { contexts }: Pick<CartSellingUnit, 'contexts'>,
): SellingUnitContextEntry[] | undefined => {
  if (quantityChange === 0 || !details?.length) return contexts;

  const sought = sortByContextType(details);
  let found = false;
  const updated = (contexts ?? []).flatMap((entry) => {
    if (!compareStructural(sortByContextType(entry.details), sought)) return entry;
    found = true;
    const quantity = entry.quantity + quantityChange;
    return quantity > 0 ? { ...entry, quantity } : [];
  });
  return found ? updated : [...updated, { quantity: quantityChange, details }];
};
