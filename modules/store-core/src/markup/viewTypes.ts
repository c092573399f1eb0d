/** How the root of a document is presented. */
export const ZMLPresentationBehaviorType = {
  BottomSheet: 'BOTTOM_SHEET',
  FullSize: 'FULL_SIZE',
} as const;
export type ZMLPresentationBehaviorType =
  (typeof ZMLPresentationBehaviorType)[keyof typeof ZMLPresentationBehaviorType];

export const ZMLImageResizeMode = {
  Contain: 'CONTAIN',
  Cover: 'COVER',
} as const;
export type ZMLImageResizeMode = (typeof ZMLImageResizeMode)[keyof typeof ZMLImageResizeMode];

export const ZMLUnavailabilityPresentationStyle = {
  SellingUnitDetailPage: 'SELLING_UNIT_DETAIL_PAGE',
  SellingUnitRegularTile: 'SELLING_UNIT_REGULAR_TILE',
  SellingUnitWideTile: 'SELLING_UNIT_WIDE_TILE',
  SellingUnitMiniTile: 'SELLING_UNIT_MINI_TILE',
} as const;
export type ZMLUnavailabilityPresentationStyle =
  (typeof ZMLUnavailabilityPresentationStyle)[keyof typeof ZMLUnavailabilityPresentationStyle];
