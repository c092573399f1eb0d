/** How a server page is presented. */
export const PagePresentationType = {
  BottomSheet: 'BOTTOM_SHEET',
  FullScreen: 'FULL_SCREEN',
} as const;
export type PagePresentationType = (typeof PagePresentationType)[keyof typeof PagePresentationType];

/** The `type` of a page component. */
export const PresentationalComponentType = {
  ZML: 'ZML',
  BLOCK: 'BLOCK',
} as const;
export type PresentationalComponentType =
  (typeof PresentationalComponentType)[keyof typeof PresentationalComponentType];

/** Keys of the global page state that the app fills in and page expressions can read. */
export const ReservedGlobalStateKeys = {
  CART: 'cart',
  USER: 'user',
  NETWORK: 'network',
  MARKET: 'market',
  DEVICE: 'device',
} as const;
export type ReservedGlobalStateKeys =
  (typeof ReservedGlobalStateKeys)[keyof typeof ReservedGlobalStateKeys];
