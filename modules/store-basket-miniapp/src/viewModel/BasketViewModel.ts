/*
 * Describes what the basket screen draws: an ordered list of typed rows, the checkout state and
 * the minimum order value result. A row's `type` decides which fields it carries, so a switch on
 * it narrows the row without casts. Results are compared as JSON, so a field added here has to
 * survive `JSON.stringify`; a function, for one, would be dropped and its change go unnoticed.
 */
import type { AnalyticsRecord } from 'lumtor-store-app-kit';
import type { BundleOrderlineViewModel, OrderlineViewModel } from 'lumtor-store-basket';
import type { LegacyDeliverySlot, LegacyDeposit, LegacyFee } from 'lumtor-store-core';

export enum BasketItemType {
  AddToDeliveryFooter = 'ADD_TO_DELIVERY_FOOTER',
  AddToDeliveryHeader = 'ADD_TO_DELIVERY_HEADER',
  BasketFooter = 'BASKET_FOOTER',
  BundleOrderline = 'BUNDLE_ORDER_LINE',
  GroupHeader = 'GROUP_HEADER',
  HeaderSection = 'HEADER_SECTION',
  HeaderTitle = 'HEADER_TITLE',
  Orderline = 'ORDERLINE',
  PaymentMethodsFooter = 'PAYMENT_METHODS_FOOTER',
  TotalSection = 'TOTAL_SECTION',
  UnavailabilitySectionHeader = 'UNAVAILABILITY_SECTION_HEADER',
}

export enum HeaderSectionType {
  AddToDelivery = 'ADD_TO_DELIVERY',
  Order = 'ORDER',
}

export type DeliverySlot = LegacyDeliverySlot;

export interface GroupHeaderViewModel {
  title?: string;
  subtitle?: string;
  preTitle?: string;
  /**
   * Gives the header its title height even when there is no title.
   */
  imageId?: string;
  buttonTitle?: string;
  buttonDeeplink?: string;
  analyticsContexts: AnalyticsRecord[];
}

/** Amounts are in cents. */
export interface TotalSectionViewModel {
  /**
   * Fees and deposit are included: 1000 to pay with a fee of 199 and a deposit of 50 leaves a
   * `total` of 751.
   */
  toPay: number;
  /** Without fees and deposit. */
  total: number;
  /**
   * Zero when the cart reports none, and the row then reserves no height for it.
   */
  totalSavings: number;
  fees?: LegacyFee[];
  depositBreakdown?: LegacyDeposit[];
  displayFreeDeliveryMessage: boolean;
  isDisplayVatNoticeFeatureEnabled: boolean;
  isNoBagsBackDepositFeatureEnabled: boolean;
}

/** A row of the list. `id` is its key. */
export type BasketItem = { id: string } & (
  | { type: BasketItemType.AddToDeliveryFooter; data: DeliverySlot }
  | {
      type: BasketItemType.AddToDeliveryHeader;
      /**
       * `totalOrderedItems` adds up the ordered quantities in the cart's decorator overrides, not
       * the rows in the list.
       */
      data: { deliveryId: string; totalOrderedItems: number };
    }
  | { type: BasketItemType.BasketFooter; pageId: string; basketMts: number; basketTotal: number }
  | { type: BasketItemType.BundleOrderline; data: BundleOrderlineViewModel }
  | { type: BasketItemType.GroupHeader; data: GroupHeaderViewModel }
  | { type: BasketItemType.HeaderSection; data: { headerSectionType: HeaderSectionType } }
  | { type: BasketItemType.HeaderTitle; title: string }
  | { type: BasketItemType.Orderline; data: OrderlineViewModel }
  | { type: BasketItemType.PaymentMethodsFooter }
  | { type: BasketItemType.TotalSection; data: TotalSectionViewModel }
  | { type: BasketItemType.UnavailabilitySectionHeader }
);

export interface CheckoutViewModel {
  /**
   * Follows from the selected slot and the ongoing deliveries, whatever the feature flags say.
   */
  isAddToDelivery: boolean;
  /**
   * True only for an explicit or active selection; having a slot id is not enough.
   */
  isSlotSelected: boolean;
  /**
   * Also 0 while the cart has no total, so 0 does not mean that a total is known.
   */
  checkoutTotalPrice: number;
}

export interface BasketViewModel {
  /**
   * In display order. Empty only for a cart without an `items` array; otherwise it has at least
   * the basket footer.
   */
  items: BasketItem[];
  checkoutViewModel: CheckoutViewModel;
  /** Rich text. */
  minimumOrderValueError?: string;
  /** Undefined for a cart that the server has confirmed. */
  isMinimumOrderValueReached?: boolean;
}

/** View models are plain JSON, built with a fixed key order. */
export const jsonEqual = (a: unknown, b: unknown): boolean =>
  a === b || JSON.stringify(a) === JSON.stringify(b);
