import * as v from 'valibot';
import { type AvailabilityStatus, AvailabilityStatusType, type Cart } from '../markup';
import { maybe, parseOrThrow, recordOf } from '../schema';
import { isRecord } from '../utils';

const maybeNumber = maybe(v.number());

const SellingUnit = v.looseObject({
  quantity: v.number(),
  availabilityStatus: v.fallback(v.custom<AvailabilityStatus>(isRecord), {
    type: AvailabilityStatusType.Available,
  }),
});

/** The server may omit what is empty. Missing totals would turn later ones into NaN. */
const CartSchema = v.pipe(
  v.looseObject({
    sellingUnits: v.fallback(recordOf(SellingUnit), () => ({})),
    sellingUnitsTotalPrice: maybeNumber,
    checkoutTotalPrice: maybeNumber,
    generatedAt: maybeNumber,
  }),
  v.transform((cart) => ({
    ...cart,
    sellingUnitsTotalPrice: cart.sellingUnitsTotalPrice ?? cart.checkoutTotalPrice ?? 0,
  })),
);

/** Parses the cart of a SET_CART action. */
export const parseCart = (cart: unknown): Cart => parseOrThrow(CartSchema, cart, 'cart');
