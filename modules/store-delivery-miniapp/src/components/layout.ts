import { getRelativeSizeHelper } from 'lumtor-store-design-system';

/** Content starts this far below the safe area, under the transparent navigation header. */
export const HEADER_HEIGHT = 44;

/** Scales a length of the 375 × 812 design frame to the window. */
export const relativeSize = getRelativeSizeHelper(375, 812);

export const hitSlopOf = (size: number) => ({ bottom: size, left: size, right: size, top: size });
