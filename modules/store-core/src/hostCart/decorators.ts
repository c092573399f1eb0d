/** The types of annotation on order lines and articles. */
export const DecoratorType = {
  ArticleDeliveryIssues: 'ARTICLE_DELIVERY_ISSUES',
  BasePrice: 'BASE_PRICE',
  BasketGroup: 'BASKET_GROUP',
  Immutable: 'IMMUTABLE',
  Label: 'LABEL',
  OrderedQuantity: 'ORDERED_QUANTITY',
  PackagingReuseType: 'PACKAGING_REUSE_TYPE',
  Price: 'PRICE',
  PricePresentation: 'PRICE_PRESENTATION',
  PriceStyle: 'PRICE_STYLE',
  Promo: 'PROMO',
  PromoPreview: 'PROMO_PREVIEW',
  Quantity: 'QUANTITY',
  SplitCountLabel: 'SPLIT_COUNT_LABEL',
  TitleStyle: 'TITLE_STYLE',
  Unavailable: 'UNAVAILABLE',
  UnitQuantity: 'UNIT_QUANTITY',
} as const;
/**
 * The union of the values, such as 'BASE_PRICE', and not of the keys. It shares the constant's
 * name, so one import serves both as value and as type.
 */
export type DecoratorType = (typeof DecoratorType)[keyof typeof DecoratorType];

/**
 * Includes `Available`, so a reason taken from this list does not by itself mean that something is
 * unavailable. `isOrderArticleAvailable` looks at the decorator's type and ignores the reason.
 */
export const UnavailabilityReason = {
  Available: 'AVAILABLE',
  OutOfAssortment: 'OUT_OF_ASSORTMENT',
  OutOfSeason: 'OUT_OF_SEASON',
  OutOfStock: 'OUT_OF_STOCK',
  TemporarilyUnavailable: 'TEMPORARILY_UNAVAILABLE',
  Unknown: 'UNKNOWN',
} as const;
export type UnavailabilityReason = (typeof UnavailabilityReason)[keyof typeof UnavailabilityReason];

export const SeasonalityReason = {
  Holiday: 'HOLIDAY',
  Regular: 'REGULAR',
} as const;
/**
 * Resolves to 'HOLIDAY' | 'REGULAR'.
 */
export type SeasonalityReason = (typeof SeasonalityReason)[keyof typeof SeasonalityReason];
