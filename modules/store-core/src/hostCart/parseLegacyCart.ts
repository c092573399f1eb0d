/*
 * Converts the host's JSON text into a `LegacyCart` and tolerates bad parts. `JSON.parse` runs
 * first, then the schema, which is built from the small schemas for decorators, articles, order
 * lines and groups. A bad optional field becomes undefined and a bad list entry is dropped, so
 * only text that is not a JSON object makes the whole cart fail.
 */
import * as v from 'valibot';
import { arrayOf, arrayOrEmpty, maybe, maybeString, parseOrThrow, recordOf } from '../schema';
import { isRecord } from '../utils';
import type { LegacyCart } from './LegacyCart';

const maybeNumber = maybe(v.number());
/**
 * For amounts that must be a number: a `displayPrice` of "119" or a missing one becomes 0 and the
 * order line stays, where `maybeNumber` would give undefined.
 */
const numberOrZero = v.fallback(v.number(), 0);
/**
 * Checks only that the entries are objects; their contents pass through unchecked.
 */
const objects = maybe(arrayOf(v.looseObject({})));

/**
 * `type` may be any string and not just a `DecoratorType`, so a kind that this code does not know,
 * such as 'NEW_KIND', is kept.
 */
const Decorators = arrayOf(
  v.looseObject({
    type: v.string(),
    quantity: maybeNumber,
    text: maybeString,
    label: maybeString,
    unitQuantityText: maybeString,
    explanation: maybe(v.looseObject({ shortExplanation: maybeString })),
    replacements: objects,
  }),
);

/**
 * `id` is the one required field: an article without a string `id` is dropped from its line.
 */
const Article = v.looseObject({
  id: v.string(),
  name: maybeString,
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

/**
 * A button without a string `text` is removed, and its group stays.
 */
const Group = v.looseObject({
  title: maybeString,
  subtitle: maybeString,
  preTitle: maybeString,
  button: maybe(v.looseObject({ text: v.string() })),
});

/** Checks what the app renders, iterates over or calculates with; other fields pass through. */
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
    fees: maybe(arrayOf(v.looseObject({ name: maybeString, amount: v.number() }))),
    deliverySlots: maybe(arrayOf(v.looseObject({ slotId: v.string() }))),
    selectedSlot: maybe(v.looseObject({})),
    basketSections: maybe(
      arrayOf(v.looseObject({ title: maybeString, groups: arrayOrEmpty(Group) })),
    ),
    promoProgress: maybe(
      v.looseObject({
        label: maybeString,
        description: maybeString,
        productIds: maybe(arrayOf(v.string())),
        bundleProducts: objects,
        button: maybe(v.looseObject({ text: v.string() })),
      }),
    ),
  }),
);

/** Throws unless the string is a JSON object. */
export const parseLegacyCart = (json: string): LegacyCart =>
  parseOrThrow(LegacyCartSchema, JSON.parse(json), 'cart') as LegacyCart;
