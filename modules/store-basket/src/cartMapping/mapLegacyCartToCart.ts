/*
 * Turns the host's cart into the `Cart` that `CartRepository` takes. The order lines decide which
 * selling units exist, so an override for an article outside them is dropped. For each article id,
 * the quantity then comes from the overrides, the availability from the decorators in the lines,
 * and the contexts from a map of their own. The subtotal is calculated, while the checkout total
 * is passed on as it is, even if undefined.
 */
import {
  type AvailabilityStatus,
  AvailabilityStatusType,
  type Cart,
  type Decorator,
  DecoratorType,
  type LegacyCart,
} from 'lumtor-store-core';
import { getArticleQuantityInBasket, getShoppingDecorator } from './decorators';
import { getOrderLineDecoratorsMap, getSellingUnitContextsMap } from './orderLines';
import { totalBeforeFees } from './totals';

/**
 * A missing decorator means available. Missing texts become empty strings, and replacements
 * lacking a string id or image are left out.
 */
const availabilityFrom = (decorators: readonly Decorator[]): AvailabilityStatus => {
  const unavailable = getShoppingDecorator(DecoratorType.Unavailable, decorators);
  if (!unavailable) return { type: AvailabilityStatusType.Available };
  const { explanation, deeplink, reason, replacements } = unavailable;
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

/** Ignores inherited properties, in case an id is "constructor" or similar. */
const getOwn = <Entry>(entries: Record<string, Entry>, id: string): Entry | undefined =>
  Object.hasOwn(entries, id) ? entries[id] : undefined;

/** Converts the host's cart for `CartRepository`. It has no `generatedAt`, so it is never stale. */
export const mapLegacyCartToCart = (
  legacyCart: LegacyCart,
  hasCamelCaseContexts: boolean,
): Cart => {
  const overrides = legacyCart.decoratorOverrides ?? {};
  const contextsById = getSellingUnitContextsMap(legacyCart, hasCamelCaseContexts);
  const sellingUnits = Object.entries(getOrderLineDecoratorsMap(legacyCart)).map(
    ([id, decorators]) => {
      // Undefined for an article without contexts; the spread below then adds no `contexts` key at
      // all.
      const contexts = getOwn(contextsById, id);
      const unit = {
        quantity: getArticleQuantityInBasket(getOwn(overrides, id) ?? []),
        availabilityStatus: availabilityFrom(decorators ?? []),
        ...(contexts && { contexts }),
      };
      return [id, unit] as const;
    },
  );
  return {
    sellingUnits: Object.fromEntries(sellingUnits),
    sellingUnitsTotalPrice: totalBeforeFees(legacyCart),
    checkoutTotalPrice: legacyCart.checkoutTotalPrice,
  };
};
