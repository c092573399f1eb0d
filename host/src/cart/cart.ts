/*
 * Defines the service's cart as valibot schemas, derives the TypeScript types from them, and
 * computes amounts and slots from a parsed cart. Most objects are loose, so fields that the host
 * doesn't know survive parsing and still reach the app when the cart is sent on. A known field of
 * the wrong type fails the whole cart.
 */
import * as v from 'valibot';
import { dateString } from '../bridge';

const Decorator = v.looseObject({
  type: v.string(),
  quantity: v.optional(v.number()),
  displayPrice: v.optional(v.number()),
});

const Article = v.looseObject({
  id: v.string(),
  price: v.number(),
  regularPrice: v.number(),
  deposit: v.number(),
  decorators: v.array(Decorator),
  sellingUnitContextsForMutations: v.array(v.unknown()),
});

const OrderLine = v.looseObject({
  id: v.string(),
  displayPrice: v.number(),
  decorators: v.array(Decorator),
  items: v.array(Article),
});

/**
 * Both window ends must be parseable dates, since formatting an invalid one throws. One bad slot
 * is enough to reject the cart.
 */
const DeliverySlot = v.looseObject({
  slotId: v.string(),
  windowStart: dateString,
  windowEnd: dateString,
  isAvailable: v.boolean(),
  minimumOrderValue: v.number(),
  fee: v.number(),
});

/** What the host reads of the service's cart; the rest passes through. Amounts are in cents. */
export const HostCart = v.looseObject({
  items: v.array(OrderLine),
  decoratorOverrides: v.record(v.string(), v.array(Decorator)),
  checkoutTotalPrice: v.number(),
  totalSavings: v.number(),
  totalDeposit: v.number(),
  depositBreakdown: v.array(v.object({ type: v.string(), value: v.number(), count: v.number() })),
  fees: v.array(v.looseObject({ amount: v.number() })),
  mts: v.optional(v.number()),
  deliverySlots: v.array(DeliverySlot),
  selectedSlot: v.optional(v.object({ slotId: v.string(), state: v.string() })),
  ongoingDeliveries: v.array(v.object({ deliveryId: v.string(), slotId: v.string() })),
  isZeroOrderUser: v.boolean(),
});

/**
 * Each type shares its name with its schema; an import brings both, the schema as a value and the
 * type for annotations.
 */
export type HostCart = v.InferOutput<typeof HostCart>;
export type OrderLine = v.InferOutput<typeof OrderLine>;
export type Article = v.InferOutput<typeof Article>;
export type DeliverySlot = v.InferOutput<typeof DeliverySlot>;

/**
 * Without a `selectedSlot`, `chosenSlot` gives undefined and `minimumOrderValue` gives 0.
 */
export const emptyCart: HostCart = {
  items: [],
  decoratorOverrides: {},
  checkoutTotalPrice: 0,
  totalSavings: 0,
  totalDeposit: 0,
  depositBreakdown: [],
  fees: [],
  deliverySlots: [],
  ongoingDeliveries: [],
  isZeroOrderUser: false,
};

export const sum = <T>(items: readonly T[], value: (item: T) => number) =>
  items.reduce((total, item) => total + value(item), 0);

/**
 * The quantity lives in a decorator, not in a field of its own. An article without a QUANTITY
 * decorator counts as 0.
 */
export const quantityOf = ({ decorators }: Pick<Article, 'decorators'>) =>
  decorators.find(({ type }) => type === 'QUANTITY')?.quantity ?? 0;

/**
 * The value of the goods alone: a total of 4000 with 100 deposit and 300 in fees gives 3600.
 */
export const subtotal = ({ checkoutTotalPrice, totalDeposit, fees }: HostCart) =>
  checkoutTotalPrice - totalDeposit - sum(fees, ({ amount }) => amount);

/** Undefined while the selected slot is only one that the service suggests. */
export const chosenSlot = ({ deliverySlots, selectedSlot }: HostCart) =>
  selectedSlot?.state === 'IMPLICIT'
    ? undefined
    : deliverySlots.find(({ slotId }) => slotId === selectedSlot?.slotId);

/** Of the chosen slot, or of the one that the service suggests. */
export const minimumOrderValue = ({ deliverySlots, selectedSlot }: HostCart) =>
  deliverySlots.find(({ slotId }) => slotId === selectedSlot?.slotId)?.minimumOrderValue ?? 0;
