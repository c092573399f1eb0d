/*
 * Turns a cart into the basket's analytics record, and holds the names used for its structured
 * events. The functions read nothing but their arguments, so a record shows the cart as it was
 * when the caller passed it in.
 */
import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import { flattenCartOrderLines } from 'lumtor-store-basket';
import {
  getOrderArticleQuantity,
  isOrderArticleAvailable,
  type LegacyCart,
} from 'lumtor-store-core';

export enum ScreenName {
  /** Empty, because the basket sends no screen view. */
  Basket = '',
}

export const StructuredEventCategory = 'GENERIC';

export enum StructuredEventAction {
  ShowMessage = 'SHOW_MESSAGE',
  ViewTile = 'view_tile',
}

export enum StructuredEventLabel {
  MovLabel = 'MOV is not reached',
  ViewTileLabel = 'unavailable order line',
}

/** In cents. */
const DEFAULT_MINIMUM_ORDER_VALUE = 3500;

export const getScreenContext = (): AnalyticsRecord => ({
  schema: SchemaUrl.Screen,
  data: { name: 'basket' },
});

/** Unlike `isMovReached`, this compares the checkout total, and ignores the selected slot. */
export const getBasketContext = (cart: LegacyCart = {}): AnalyticsRecord => {
  const slots = cart.deliverySlots ?? [];
  // A reserved slot's minimum comes first, then that of the first available slot, then the
  // default. `??` keeps a minimum of 0. Without slots, a checkout total of 3400 is below 3500 and
  // not reached, while exactly 3500 is.
  const minimumOrderValue =
    slots.find(({ reserved }) => reserved)?.minimumOrderValue ??
    slots.find(({ isAvailable }) => isAvailable)?.minimumOrderValue ??
    DEFAULT_MINIMUM_ORDER_VALUE;
  const basketValue = cart.checkoutTotalPrice ?? 0;
  return {
    schema: SchemaUrl.Basket,
    data: {
      item_list: (flattenCartOrderLines(cart) ?? []).map((article) => ({
        product_id: article.id,
        quantity: getOrderArticleQuantity(article),
        is_available: isOrderArticleAvailable(article),
      })),
      discount_value: cart.totalSavings ?? 0,
      deposit_value: cart.totalDeposit ?? 0,
      basket_value: basketValue,
      mov_value: minimumOrderValue,
      is_mov_reached: basketValue >= minimumOrderValue,
    },
  };
};
