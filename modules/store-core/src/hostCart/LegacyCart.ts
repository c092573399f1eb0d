import type { SellingUnitContext } from '../markup';
import type { DecoratorType } from './decorators';

/** The cart in the host's format. Any field may be omitted. */
export interface LegacyCart {
  items?: LegacyOrderLine[];
  /** Keyed by article id. Holds the total quantities in the basket and in an open order. */
  decoratorOverrides?: Record<string, Decorator[]>;
  /** All amounts are in cents. */
  checkoutTotalPrice?: number;
  totalSavings?: number;
  totalDeposit?: number;
  depositBreakdown?: LegacyDeposit[];
  fees?: LegacyFee[];
  /** Opaque; sent back to the server unchanged. */
  mts?: number;
  deliverySlots?: LegacyDeliverySlot[];
  selectedSlot?: { slotId: string; state: SlotSelectionState };
  selectedDeliverySlot?: unknown;
  decorators?: Record<string, Decorator[]>;
  basketSections?: BasketSection[];
  promoProgress?: PromoProgress;
  updateType?: CartUpdateType;
}

export interface LegacyOrderLine {
  id: string;
  displayPrice: number;
  decorators?: Decorator[];
  /** One article, or several for a bundle. */
  items: LegacyOrderArticle[];
}

export interface LegacyOrderArticle {
  /** The selling unit's id. */
  id: string;
  name?: string;
  imageIds?: string[];
  decorators?: Decorator[];
  /** Where the article was added from; sent with every quantity change. */
  sellingUnitContextsForMutations?: SellingUnitContext[];
  analyticsContexts?: Record<string, unknown>[];
}

interface DecoratorFields {
  QUANTITY: { quantity?: number };
  ORDERED_QUANTITY: { quantity?: number };
  PRICE: { displayPrice?: number };
  PRICE_STYLE: { priceColor?: string };
  PROMO: { text?: string };
  UNIT_QUANTITY: { unitQuantityText?: string };
  SPLIT_COUNT_LABEL: { label?: string };
  BASKET_GROUP: { id: string };
  UNAVAILABLE: {
    explanation?: { shortExplanation?: string };
    replacements?: { id?: unknown; imageId?: unknown }[];
    deeplink?: string;
    reason: string;
  };
}

/** An annotation on an order line or article, discriminated by `type`. */
export type Decorator = {
  [Type in DecoratorType]: { type: Type } & (Type extends keyof DecoratorFields
    ? DecoratorFields[Type]
    : unknown);
}[DecoratorType];

export interface LegacyDeposit {
  type: DepositType;
  /** Per item. */
  value: number;
  count: number;
}

export interface LegacyFee {
  name: string;
  amount: number;
  type?: string;
  /** Links to an explanation of the fee. */
  deeplink?: string;
}

export interface LegacyDeliverySlot {
  slotId: string;
  windowStart: string;
  /** The order deadline for this slot. */
  cutOffTime: string;
  isAvailable: boolean;
  reserved: boolean;
  minimumOrderValue?: number;
}

interface LegacyButton {
  text: string;
  deeplink: string;
}

export interface BasketSection {
  title?: string;
  groups: BasketSectionGroup[];
}

/** Contains the order lines whose "BASKET_GROUP" decorator has this group's id. */
export interface BasketSectionGroup {
  id: string;
  title?: string;
  subtitle?: string;
  preTitle?: string;
  imageId?: string;
  button?: LegacyButton;
  analyticsContexts?: Record<string, unknown>[];
}

export interface PromoProgress {
  promotionId: string | number;
  type?: PromoType;
  label?: string;
  description?: string;
  /** The number of products needed to complete the promotion. */
  total: number;
  /** The articles that already count towards it, in order. */
  productIds?: string[];
  bundleProducts?: { id: string; imageId: string }[];
  completedSavings?: number;
  lastProductContext?: { type: LastProductContextType; recipeId?: string };
  button?: LegacyButton;
}

export const CartUpdateType = {
  /** The host made the change; the server has not confirmed it yet. */
  optimisticUpdate: 'OPTIMISTIC_UPDATE',
  backendUpdate: 'BACKEND_UPDATE',
} as const;
export type CartUpdateType = (typeof CartUpdateType)[keyof typeof CartUpdateType];

export const DepositType = {
  Bag: 'BAG',
  /** Bottles. */
  Default: 'DEFAULT',
  /** A client-side placeholder for unknown types; the host never sends it. */
  Unsupported: 'UNSUPPORTED',
} as const;
export type DepositType = (typeof DepositType)[keyof typeof DepositType] | (string & {});

export const SlotSelectionState = {
  Active: 'ACTIVE',
  Explicit: 'EXPLICIT',
} as const;
/** In any other state, the slot is only a suggestion. */
export type SlotSelectionState =
  (typeof SlotSelectionState)[keyof typeof SlotSelectionState] | (string & {});

export const PromoType = { Bundle: 'BUNDLE' } as const;
/** Any other type is a promotion based on the number of products. */
export type PromoType = (typeof PromoType)[keyof typeof PromoType] | (string & {});

export const LastProductContextType = { Recipe: 'RECIPE' } as const;
export type LastProductContextType =
  (typeof LastProductContextType)[keyof typeof LastProductContextType] | (string & {});
