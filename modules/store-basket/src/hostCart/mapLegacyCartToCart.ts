/*
 * Turns the host's cart into the shape of the cart store: a unit with quantity, availability and
 * contexts per article id, and two totals. The ids come from the order lines alone. Overrides and
 * contexts are only looked up by them, so an override for an article in no line is left out.
 */
import {
  type AvailabilityStatus,
  AvailabilityStatusType,
  type Cart,
  type Decorator,
  DecoratorType,
  type LegacyCart,
} from 'lumtor-store-core';
import { getOrderLineDecoratorsMap } from './articles';
import { getArticleQuantityInBasket, getShoppingDecorator } from './decorators';
import { getSellingUnitContextsMap } from './getSellingUnitContextsMap';
import { totalBeforeFees } from './totals';

const availabilityFrom = (decorators: readonly Decorator[]): AvailabilityStatus => {
  const unavailable = getShoppingDecorator(DecoratorType.Unavailable, decorators);
  if (!unavailable) return { type: AvailabilityStatusType.Available };
  const { explanation, deeplink, reason, replacements } = unavailable;
  // A replacement needs both ids as strings; for others `flatMap` gets an empty array and so drops
  // them.
  return {
    type: AvailabilityStatusType.Unavailable,
    label: explanation?.shortExplanation ?? '',
    deeplink: deeplink ?? '',
    reason,
    replacements: (replacements ?? []).flatMap(({ id, imageId }) =>
      typeof id === 'string' && typeof imageId === 'string' ? { sellingUnitId: id, imageId } : [],
    ),
  };
};

/** An id such as "constructor" must not find what every object inherits. */
const ownEntry = <Entry>(entries: Record<string, Entry>, id: string): Entry | undefined =>
  Object.hasOwn(entries, id) ? entries[id] : undefined;

/** The host's cart as the cart store keeps it; without a stamp, so that it always counts as new. */
export const mapLegacyCartToCart = (
  legacyCart: LegacyCart,
  hasCamelCaseContexts: boolean,
): Cart => {
  const overrides = legacyCart.decoratorOverrides ?? {};
  const contextsById = getSellingUnitContextsMap(legacyCart, hasCamelCaseContexts);
  const sellingUnits = Object.entries(getOrderLineDecoratorsMap(legacyCart)).map(
    ([id, decorators]) => {
      const contexts = ownEntry(contextsById, id);
      // The quantity is read from the override's decorators, the availability from the order
      // line's. Without contexts the key is absent, not undefined.
      const unit = {
        quantity: getArticleQuantityInBasket(ownEntry(overrides, id) ?? []),
        availabilityStatus: availabilityFrom(decorators ?? []),
        ...(contexts && { contexts }),
      };
      return [id, unit] as const;
    },
  );
  // A checkout total of 2500 with fees of 300 and two deposits of 25 leaves 2150 for the units.
  // The checkout total itself is passed on as it came, even when undefined.
  return {
    sellingUnits: Object.fromEntries(sellingUnits),
    sellingUnitsTotalPrice: totalBeforeFees(legacyCart),
    checkoutTotalPrice: legacyCart.checkoutTotalPrice,
  };
};
