/** The kinds of notes that order lines and articles carry. */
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
export type DecoratorType = (typeof DecoratorType)[keyof typeof DecoratorType];
