/*
 * Small builders for the carts that tests feed to the view model, with the article id doubling as
 * its name.
 */
import type { Decorator, LegacyCart, LegacyOrderArticle, LegacyOrderLine } from 'lumtor-store-core';

export const unavailable: Decorator = {
  type: 'UNAVAILABLE',
  reason: 'OUT_OF_STOCK',
  replacements: [{ id: 'other' }],
  deeplink: 'alternatives/link',
};

export const article = (
  id: string,
  quantity = 1,
  ...decorators: Decorator[]
): LegacyOrderArticle => ({
  id,
  name: id,
  decorators: [{ type: 'QUANTITY', quantity }, ...decorators],
});

/**
 * Two or more articles make the line a bundle. Without a group it carries no decorators.
 */
export const line = (id: string, items: LegacyOrderArticle[], group?: string): LegacyOrderLine => ({
  id,
  displayPrice: 100,
  decorators: group ? [{ type: 'BASKET_GROUP', id: group }] : [],
  items,
});

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/**
 * A negative argument puts the cut-off in the past, which closes the slot for adding to a
 * delivery. The minimum is in cents, so 2500 is 25 euros.
 */
export const selectedSlot = (cutOffInHours = 1): LegacyCart => ({
  selectedSlot: { slotId: 'slot', state: 'EXPLICIT' },
  deliverySlots: [
    {
      slotId: 'slot',
      cutOffTime: inHours(cutOffInHours),
      windowStart: inHours(48),
      isAvailable: true,
      reserved: true,
      minimumOrderValue: 2500,
    },
  ],
});
