import type { SellingUnitContext } from '../markup';
import type { DecoratorType } from './decorators';

/** The host's cart, as it sends it; it leaves out what it has nothing to say about. */
export interface LegacyCart {
  items?: LegacyOrderLine[];
  /** By article id; tell how many of it are in the basket and in an ongoing order. */
  decoratorOverrides?: Record<string, Decorator[]>;
  /** All amounts are in cents. */
  checkoutTotalPrice?: number;
  totalSavings?: number;
  totalDeposit?: number;
  depositBreakdown?: LegacyDeposit[];
  fees?: LegacyFee[];
  /** Goes back to the server as it came. */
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
  /** One article, or those of a bundle. */
  items: LegacyOrderArticle[];
}

export interface LegacyOrderArticle {
  /** The selling unit's id. */
  id: string;
  name?: string;
  imageIds?: string[];
  decorators?: Decorator[];
  /** Where the article was added; goes along with every change of it. */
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

/** A note on an order line or an article, with the fields of its kind. */
export type Decorator = {
  [Type in DecoratorType]: { type: Type } & (Type extends keyof DecoratorFields
    ? DecoratorFields[Type]
    : unknown);
}[DecoratorType];

export interface LegacyDeposit {
  type: DepositType;
  /** For one item. */
  value: number;
  count: number;
}

export interface LegacyFee {
  name: string;
  amount: number;
  type?: string;
  /** Explains the fee. */
  deeplink?: string;
}

export interface LegacyDeliverySlot {
  slotId: string;
  windowStart: string;
  /** The last moment to order for the slot. */
  cutOffTime: string;
  isAvailable: boolean;
  reserved: boolean;
  minimumOrderValue?: number;
}

export interface LegacyButton {
  text: string;
  deeplink: string;
}

export interface BasketSection {
  title?: string;
  groups: BasketSectionGroup[];
}

/** Shows the order lines whose "BASKET_GROUP" decorator names it. */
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
  /** How many products complete the promotion. */
  total: number;
  /** Of the articles that count already, in order. */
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
  /** Stands for every other kind; no deposit carries it. */
  Unsupported: 'UNSUPPORTED',
} as const;
export type DepositType = (typeof DepositType)[keyof typeof DepositType] | (string & {});

export const SlotSelectionState = {
  Active: 'ACTIVE',
  Explicit: 'EXPLICIT',
} as const;
/** A slot in any other state is only a proposal. */
export type SlotSelectionState =
  (typeof SlotSelectionState)[keyof typeof SlotSelectionState] | (string & {});

export const PromoType = { Bundle: 'BUNDLE' } as const;
/** Any other promotion counts products. */
export type PromoType = (typeof PromoType)[keyof typeof PromoType] | (string & {});

export const LastProductContextType = { Recipe: 'RECIPE' } as const;
export type LastProductContextType =
  (typeof LastProductContextType)[keyof typeof LastProductContextType] | (string & {});
