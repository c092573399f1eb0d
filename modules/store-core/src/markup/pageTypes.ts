/** How a server page is presented. */
export const PagePresentationType = {
  BottomSheet: 'BOTTOM_SHEET',
  FullScreen: 'FULL_SCREEN',
} as const;
export type PagePresentationType = (typeof PagePresentationType)[keyof typeof PagePresentationType];

/** The kind of a component of a page document. */
export const PresentationalComponentType = {
  ZML: 'ZML',
  BLOCK: 'BLOCK',
} as const;
export type PresentationalComponentType =
  (typeof PresentationalComponentType)[keyof typeof PresentationalComponentType];

/** The keys of a page's global state that the system fills itself; page expressions read them. */
export const ReservedGlobalStateKeys = {
  CART: 'cart',
  USER: 'user',
  NETWORK: 'network',
  MARKET: 'market',
  DEVICE: 'device',
} as const;
export type ReservedGlobalStateKeys =
  (typeof ReservedGlobalStateKeys)[keyof typeof ReservedGlobalStateKeys];
