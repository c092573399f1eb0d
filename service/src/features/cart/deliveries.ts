import { defineCustomerState } from '../../state';
import { findProduct } from '../products';
import { type CartOwner, clearCart, getCart } from './cart';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

export const minimumOrderValue = 3500;

/** An order that has been placed and can still be added to. */
export interface OngoingDelivery {
  deliveryId: string;
  slotId: string;
  /** By selling unit id. */
  quantities: Record<string, number>;
}

const getDeliveries = defineCustomerState(() => ({ ongoing: [] as OngoingDelivery[], count: 0 }));

export const getOngoingDeliveries = (owner: CartOwner) => getDeliveries(owner).ongoing;

export const findOngoingDelivery = (owner: CartOwner, slotId: string | undefined) =>
  getOngoingDeliveries(owner).find((delivery) => delivery.slotId === slotId);

/** Moves the available articles into the chosen slot's delivery, and empties the cart. */
export function placeOrder(owner: CartOwner): OngoingDelivery {
  const { slotId, units } = getCart(owner);
  if (!slotId) throw new Error('An order needs a delivery slot');
  let delivery = findOngoingDelivery(owner, slotId);
  if (!delivery) {
    const deliveries = getDeliveries(owner);
    deliveries.count += 1;
    const deliveryId = `delivery-${owner.customer.id}-${deliveries.count}`;
    delivery = { deliveryId, slotId, quantities: {} };
    deliveries.ongoing.push(delivery);
  }
  for (const [id, { quantity }] of units) {
    if (findProduct(id)?.unavailable) continue;
    delivery.quantities[id] = (delivery.quantities[id] ?? 0) + quantity;
  }
  clearCart(owner);
  return delivery;
}

/** How far clocks in the customers' countries are ahead of UTC. The three share a time zone. */
const utcOffset = (time: number) =>
  Date.parse(`${new Date(time).toLocaleString('sv', { timeZone: 'Europe/Amsterdam' })}Z`) - time;

/**
 * Tomorrow's and the next day's delivery windows, at the same hours each day (UTC). Each can be
 * ordered for until 23:59 on the day before, in the customer's time zone.
 */
export function deliverySlots(request: CartOwner & { now(): number }) {
  // From 23:59 on, it is too late for the next day.
  const now = request.now() + minute;
  const today = now + utcOffset(now);
  const midnight = today - (today % day);
  return [1, 2].flatMap((daysAhead) => {
    const deadline = midnight + daysAhead * day - minute;
    const cutOffTime = new Date(deadline - utcOffset(deadline)).toISOString();
    return [9, 14, 18].map((start) => {
      const slotId = `slot-${daysAhead}-${start}`;
      const windowStart = midnight + daysAhead * day + start * hour;
      const isOrdered = findOngoingDelivery(request, slotId) !== undefined;
      return {
        slotId,
        windowStart: new Date(windowStart).toISOString(),
        windowEnd: new Date(windowStart + hour).toISOString(),
        cutOffTime,
        isAvailable: start !== 9,
        reserved: slotId === getCart(request).slotId,
        // Adding to an order has no minimum and costs nothing extra.
        minimumOrderValue: isOrdered ? 0 : minimumOrderValue,
        fee: start === 18 && !isOrdered ? 199 : 0,
      };
    });
  });
}
