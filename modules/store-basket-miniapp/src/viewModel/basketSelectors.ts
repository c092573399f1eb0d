/*
 * Turns the host's cart, the launch properties and the host's message into the rows and checkout
 * state of the basket screen. The builder first looks for a delivery that can still be added to,
 * then collects the rows around the order lines from `getOrderLineItems`. The selector feeds it
 * from the store and memoizes it. The clock and the removal counts in `IdMapper` also shape the
 * result but are no inputs, so a change in them alone does not cause a rebuild.
 */
import { createSelector, lruMemoize } from '@reduxjs/toolkit';
import { isAfterNow } from 'lumtor-store-app-kit';
import { getDecorator, totalBeforeFees } from 'lumtor-store-basket';
import {
  CartUpdateType,
  type Decorator,
  DecoratorType,
  type FeatureFlag,
  isFeatureEnabled,
  type LegacyCart,
  SlotSelectionState,
} from 'lumtor-store-core';
import type { BasketInitData } from '../basket/initDataSlice';
import type { RootState } from '../store';
import {
  type BasketItem,
  BasketItemType,
  type BasketViewModel,
  HeaderSectionType,
  jsonEqual,
} from './BasketViewModel';
import { getOrderLineItems } from './orderLineItems';

export const FOOTER_PAGE_ID = 'basket-footer-section-root';

/**
 * Gives undefined when the selected id is not among the cart's delivery slots.
 */
const getSelectedSlot = ({ deliverySlots, selectedSlot }: LegacyCart) =>
  deliverySlots?.find(({ slotId }) => slotId === selectedSlot?.slotId);

export const isMovReached = (cart: LegacyCart): boolean => {
  const minimum = getSelectedSlot(cart)?.minimumOrderValue;
  // Without a selected slot, or with a minimum that is absent or 0, there is nothing to reach.
  // Fees do not help: 2600 to pay with 150 in fees counts as 2450 and misses a minimum of 2500.
  return !minimum || totalBeforeFees(cart) >= minimum;
};

/** Colours the message up to and including its first amount. */
const applyStyle = (message: string): string =>
  message.replace(/^[a-zA-Z\u00C0-\u00FF\s[]*€?\d*€?/, '#(RED1)$&#(RED1)');

/** The ongoing delivery in the selected slot, as long as it can be added to. */
const getDeliveryToAddTo = (cart: LegacyCart, initData: BasketInitData | undefined) => {
  const slot = getSelectedSlot(cart);
  const delivery = initData?.ongoingDeliveries?.find(({ slotId }) => slotId === slot?.slotId);
  // Compared with the clock at the moment of building, so the same cart can lose its delivery rows
  // in a later build.
  const isOpen = slot?.isAvailable && isAfterNow(slot.cutOffTime);
  // The `deliveryId` can still be undefined here, so code that needs it has to check for it.
  return delivery && isOpen ? { deliveryId: delivery.deliveryId, slot } : undefined;
};

/**
 * Adds up one decorator list per key, where a list without an ordered quantity counts as 0. Lists
 * with 2, 3 and none give 5.
 */
const mapAddToDeliveryHeaderToViewModel = (
  deliveryId: string,
  decoratorOverrides: Record<string, Decorator[]>,
) => ({
  deliveryId,
  totalOrderedItems: Object.values(decoratorOverrides).reduce(
    (total, decorators) =>
      total + (getDecorator(DecoratorType.OrderedQuantity, decorators)?.quantity ?? 0),
    0,
  ),
});

export const buildBasketViewModel = (
  cart: LegacyCart = {},
  initData?: BasketInitData,
  message?: string,
): BasketViewModel => {
  const isEnabled = (flag: FeatureFlag) => isFeatureEnabled(initData?.featureFlags ?? [], flag);
  const delivery = getDeliveryToAddTo(cart, initData);
  const slotState = cart.selectedSlot?.state;
  const checkoutViewModel = {
    isAddToDelivery: delivery !== undefined,
    isSlotSelected:
      slotState === SlotSelectionState.Explicit || slotState === SlotSelectionState.Active,
    checkoutTotalPrice: cart.checkoutTotalPrice ?? 0,
  };
  // A cart without an `items` array gets no rows, not even the footer, and its message is left
  // out. An empty array does not stop here.
  if (!cart.items) return { items: [], checkoutViewModel, isMinimumOrderValueReached: true };

  // Rows appear on screen in the order in which they are pushed.
  const items: BasketItem[] = [];
  // The header shows an id and a count, so it needs both the delivery's id and the overrides. An
  // empty overrides object is enough and counts 0 items.
  if (
    isEnabled('EXPERIMENTAL_ADD_PRODUCT_TO_DELIVERY') &&
    delivery?.deliveryId &&
    cart.decoratorOverrides
  ) {
    items.push({
      id: 'add-to-delivery-header',
      type: BasketItemType.AddToDeliveryHeader,
      data: mapAddToDeliveryHeaderToViewModel(delivery.deliveryId, cart.decoratorOverrides),
    });
  }
  // Needs no feature flag and no delivery id, but is left out when the cart has no lines.
  if (delivery && cart.items.length > 0) {
    items.push({
      id: 'header-section',
      type: BasketItemType.HeaderSection,
      data: { headerSectionType: HeaderSectionType.AddToDelivery },
    });
  }

  items.push(...getOrderLineItems(cart.items, cart.basketSections ?? []));

  // Tested against undefined, so that a total of 0 still gets its section.
  if (cart.checkoutTotalPrice !== undefined) {
    items.push({
      id: 'total-section',
      type: BasketItemType.TotalSection,
      data: {
        toPay: cart.checkoutTotalPrice,
        total: totalBeforeFees(cart),
        totalSavings: cart.totalSavings ?? 0,
        fees: cart.fees,
        depositBreakdown: cart.depositBreakdown,
        displayFreeDeliveryMessage: isEnabled('FREE_DELIVERY_COMMUNICATION'),
        isDisplayVatNoticeFeatureEnabled: isEnabled('DISPLAY_VAT_NOTICE'),
        isNoBagsBackDepositFeatureEnabled: isEnabled('NO_BAGS_BACK_DEPOSIT_COMMS'),
      },
    });
  }
  // Not tied to the total section: without a total the footer is still added, with 0 as its basket
  // total.
  items.push({
    id: 'basket-footer',
    type: BasketItemType.BasketFooter,
    pageId: FOOTER_PAGE_ID,
    basketMts: cart.mts ?? 0,
    basketTotal: checkoutViewModel.checkoutTotalPrice,
  });
  if (isEnabled('BASKET_PAYMENT_METHODS') && initData?.isZeroOrderUser) {
    items.push({ id: 'payment-methods-footer', type: BasketItemType.PaymentMethodsFooter });
  }
  // Unlike the delivery header, this row uses only the slot, so it also appears for a delivery
  // without an id.
  if (isEnabled('ADD_PRODUCT_TO_DELIVERY_CARD') && delivery) {
    items.push({
      id: 'add-to-delivery-footer',
      type: BasketItemType.AddToDeliveryFooter,
      data: delivery.slot,
    });
  }

  // An empty message becomes undefined instead of a pair of colour markers around nothing. The
  // minimum is judged only for an optimistic update; with another update type, or none, it stays
  // undefined.
  return {
    items,
    checkoutViewModel,
    minimumOrderValueError: message ? applyStyle(message) : undefined,
    isMinimumOrderValueReached:
      cart.updateType === CartUpdateType.optimisticUpdate ? isMovReached(cart) : undefined,
  };
};

export const selectBasketInitData = (state: RootState) => state.initDataState.initData;

/** Keeps its previous result for a new cart that changes nothing on screen. */
export const selectBasketViewModel = createSelector(
  [
    (state: RootState) => state.cartState.legacyCart,
    selectBasketInitData,
    (state: RootState) => state.initDataState.minimumOrderValueError,
  ],
  buildBasketViewModel,
  // Not the default `weakMapMemoize`: row ids also depend on `IdMapper`, so old results go stale.
  { memoize: lruMemoize, memoizeOptions: { resultEqualityCheck: jsonEqual } },
);
