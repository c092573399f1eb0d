import { compareStructural } from 'mobx';
import type { CartSellingUnit, SellingUnitContext, SellingUnitContextEntry } from '../markup';

/** The JSON breaks ties between contexts of the same type. */
const sortKey = (context: SellingUnitContext) => `${context.type} ${JSON.stringify(context)}`;

/** Sorts contexts into a canonical order, so that lists can be compared structurally. */
export const sortByContextType = (
  contexts: readonly SellingUnitContext[],
): readonly SellingUnitContext[] => {
  if (contexts.length < 2) return contexts;
  return contexts
    .map((context) => ({ context, order: sortKey(context) }))
    .sort((a, b) => (a.order < b.order ? -1 : Number(a.order > b.order)))
    .map(({ context }) => context);
};

/** Applies a quantity change to the unit's context entry that matches `details`, or adds one. */
export const getSellingUnitUpdatedContextDetails = (
  quantityChange: number,
  details: SellingUnitContext[] | undefined,
  { contexts }: Pick<CartSellingUnit, 'contexts'>,
): SellingUnitContextEntry[] | undefined => {
  if (quantityChange === 0 || !details?.length) return contexts;

  const sortedDetails = sortByContextType(details);
  let found = false;
  const updated = (contexts ?? []).flatMap((entry) => {
    if (!compareStructural(sortByContextType(entry.details), sortedDetails)) return entry;
    found = true;
    const quantity = entry.quantity + quantityChange;
    return quantity > 0 ? { ...entry, quantity } : [];
  });
  return found ? updated : [...updated, { quantity: quantityChange, details }];
};
