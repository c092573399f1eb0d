import type { AnalyticsRecord } from 'lumtor-store-app-kit';
import type { SellingUnitContext } from 'lumtor-store-core';

export enum ArticleIssueRefundReason {
  ProductAbsent = 'PRODUCT_ABSENT',
  ProductAgeRequirementNotMet = 'PRODUCT_AGE_REQUIREMENT_NOT_MET',
  ProductDamaged = 'PRODUCT_DAMAGED',
  ProductLowQuality = 'PRODUCT_LOW_QUALITY',
  ProductNotProcessed = 'PRODUCT_NOT_PROCESSED',
  ProductNotRequested = 'PRODUCT_NOT_REQUESTED',
  ProductNotShipped = 'PRODUCT_NOT_SHIPPED',
  ProductPricePromiseBroken = 'PRODUCT_PRICE_PROMISE_BROKEN',
  ProductSubstituted = 'PRODUCT_SUBSTITUTED',
}

/** One article, shown as one row. Prices are in cents. */
export interface OrderlineViewModel {
  articleId: string;
  orderLineId: string;
  imageId?: string;
  title: string;
  /** Rich text; "" for none. */
  subtitle: string;
  price?: number;
  priceColor?: string;
  /** The price before a promotion. */
  originalPrice?: number;
  quantity: number;
  promotionLabel?: string;
  splitCountLabel?: string;
  isQuantityMutable: boolean;
  isUnavailable: boolean;
  hasAlternatives: boolean;
  alternativesPageDeeplink?: string;
  /** The price is a refund. */
  isPriceNegative?: boolean;
  articleIssueReason?: ArticleIssueRefundReason;
  /** Sent to the host with every quantity change. */
  contexts?: SellingUnitContext[];
  analyticsContexts: AnalyticsRecord[];
}

export interface BundleOrderlineViewModel {
  bundleOrderlineId: string;
  orderLineViewModels: OrderlineViewModel[];
}

export interface SubstitutionOrderlineViewModel {
  substitutionOrderlineId: string;
  /** The refunded article, then its substitutes. */
  orderLineViewModels: OrderlineViewModel[];
}

export const isOrderlineViewModel = (item: object): item is OrderlineViewModel =>
  'articleId' in item && 'orderLineId' in item;

export const isBundleOrderlineViewModel = (item: object): item is BundleOrderlineViewModel =>
  'bundleOrderlineId' in item;

export const isSubstitutionOrderlineViewModel = (
  item: object,
): item is SubstitutionOrderlineViewModel => 'substitutionOrderlineId' in item;
