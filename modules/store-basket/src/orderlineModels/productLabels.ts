// The backend's vocabulary for product labels.

export enum LabelDecoratorTypes {
  BrandTier = 'BRAND_TIER',
  BundlesButton = 'BUNDLES_BUTTON',
  /**
   * The value has a PRODUCT_ prefix that the member name lacks, as with Size and Status.
   */
  Characteristics = 'PRODUCT_CHARACTERISTICS',
  Promo = 'PROMO',
  Size = 'PRODUCT_SIZE',
  Status = 'PRODUCT_STATUSES',
}

export enum TierType {
  BBQ = 'BBQ',
  Budget = 'BUDGET',
  Deli = 'DELI',
  Sustainable = 'SUSTAINABLE',
}

export enum CharacteristicType {
  AnimalWelfare = 'ANIMAL_WELFARE',
  /**
   * Has no counterpart in LabelViewType, unlike the other characteristics.
   */
  AwardWinning = 'AWARD_WINNING',
  Baby = 'BABY',
  Frozen = 'FROZEN',
  Organic = 'ORGANIC',
  Oven = 'OVEN',
  WineRating = 'WINE_RATING',
  WWF = 'WWF',
}

export enum LabelViewType {
  /**
   * Lacks the CHARACTERISTICS_ prefix of the other characteristics, so a view type cannot be
   * derived by joining that prefix to the characteristic's value.
   */
  Baby = 'BABY',
  /**
   * The tier entries are BRAND_TIER_ plus the value in TierType, so DELI corresponds to
   * BRAND_TIER_DELI. A new tier needs an entry in both enums to keep this up.
   */
  BrandTierBBQ = 'BRAND_TIER_BBQ',
  BrandTierBudget = 'BRAND_TIER_BUDGET',
  BrandTierDeli = 'BRAND_TIER_DELI',
  BrandTierSustainable = 'BRAND_TIER_SUSTAINABLE',
  Bundles = 'BUNDLES',
  CharacteristicsAnimalWelfare = 'CHARACTERISTICS_ANIMAL_WELFARE',
  CharacteristicsFrozen = 'CHARACTERISTICS_FROZEN',
  CharacteristicsOrganic = 'CHARACTERISTICS_ORGANIC',
  CharacteristicsOven = 'CHARACTERISTICS_OVEN',
  CharacteristicsWineRating = 'CHARACTERISTICS_WINE_RATING',
  CharacteristicsWWF = 'CHARACTERISTICS_WWF',
  OrderedQuantity = 'ORDERED_QUANTITY',
  Promo = 'PROMO',
  StatusBadge = 'STATUS_BADGE',
  StatusChristmas = 'STATUS_CHRISTMAS',
  StatusEaster = 'STATUS_EASTER',
  StatusFlag = 'STATUS_FLAG',
}
