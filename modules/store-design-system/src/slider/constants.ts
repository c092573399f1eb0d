/** How far the touch area of a thumb reaches beyond it. */
export const TOUCH_SLOP = 10;
/** A thumb moves once the finger has left this range, so that lists still scroll under it. */
export const ACTIVE_OFFSET_X: [left: number, right: number] = [-5, 5];
export const DEFAULT_DISABLED_OPACITY = 0.5;
/** Of the spring that brings a thumb to its step, in milliseconds. */
export const ANIMATION_DURATION = 200;
/** Below 1, the thumb swings past its step. */
export const ANIMATION_DAMPING_RATIO = 0.5;
