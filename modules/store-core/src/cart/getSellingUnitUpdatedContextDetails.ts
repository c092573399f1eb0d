/*
 * Moves the quantity of the entry whose details match those of the change, or appends an entry if
 * none does.
 */
import { compareStructural } from 'mobx';
import type { CartSellingUnit, SellingUnitContext, SellingUnitContextEntry } from '../markup';
import { sortByContextType } from './sortByContextType';

/** Books units that were added or removed on the contexts in which that happened. */
export const getSellingUnitUpdatedContextDetails = (
  quantityChange: number,
  details: SellingUnitContext[] | undefined,
  { contexts }: Pick<CartSellingUnit, 'contexts'>,
): SellingUnitContextEntry[] | undefined => {
  if (quantityChange === 0 || !details?.length) return contexts;

  // Both sides are sorted, because `compareStructural` respects the order of arrays.
  const sought = sortByContextType(details);
  let found = false;
  const updated = (contexts ?? []).flatMap((entry) => {
    if (!compareStructural(sortByContextType(entry.details), sought)) return entry;
    found = true;
    const quantity = entry.quantity + quantityChange;
    return quantity > 0 ? { ...entry, quantity } : [];
  });
  // An unmatched removal of 1 is thus recorded as an entry of -1.
  return found ? updated : [...updated, { quantity: quantityChange, details }];
};
