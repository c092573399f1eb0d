import * as v from 'valibot';
import { arrayOf, arrayOrEmpty, maybe, parseOrThrow, recordOf } from '../schema';
import { isRecord } from '../utils';
import type { LegacyCart } from './LegacyCart';

const maybeNumber = maybe(v.number());
const numberOrZero = v.fallback(v.number(), 0);
const objects = maybe(arrayOf(v.looseObject({})));

const Decorators = arrayOf(
  v.looseObject({ type: v.string(), quantity: maybeNumber, replacements: objects }),
);

const Article = v.looseObject({
  id: v.string(),
  imageIds: maybe(arrayOf(v.string())),
  decorators: maybe(Decorators),
  sellingUnitContextsForMutations: objects,
  analyticsContexts: objects,
});

export const OrderLineSchema = v.looseObject({
  displayPrice: numberOrZero,
  decorators: maybe(Decorators),
  items: arrayOrEmpty(Article),
});

/** Checks what the app iterates over or calculates with; display-only fields pass through. */
const LegacyCartSchema = v.pipe(
  // `looseObject` alone accepts an array, which would empty the cart.
  v.custom<Record<string, unknown>>(isRecord, 'must be an object'),
  v.looseObject({
    items: maybe(arrayOf(OrderLineSchema)),
    decorators: maybe(recordOf(Decorators)),
    decoratorOverrides: maybe(recordOf(Decorators)),
    checkoutTotalPrice: maybeNumber,
    totalSavings: maybeNumber,
    totalDeposit: maybeNumber,
    depositBreakdown: maybe(arrayOf(v.looseObject({ value: v.number(), count: v.number() }))),
    fees: maybe(arrayOf(v.looseObject({ amount: v.number() }))),
    deliverySlots: maybe(arrayOf(v.looseObject({ slotId: v.string() }))),
    selectedSlot: maybe(v.looseObject({})),
    basketSections: maybe(arrayOf(v.looseObject({ groups: arrayOrEmpty(v.looseObject({})) }))),
    promoProgress: maybe(
      v.looseObject({ productIds: maybe(arrayOf(v.string())), bundleProducts: objects }),
    ),
  }),
);

/** Throws unless the string is a JSON object. */
export const parseLegacyCart = (json: string): LegacyCart =>
  parseOrThrow(LegacyCartSchema, JSON.parse(json), 'cart') as LegacyCart;
