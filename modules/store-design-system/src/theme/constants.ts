import { Platform } from 'react-native';

/** Margins of the back and close buttons in navigation headers. */
export const HEADER_BUTTON_MARGIN_LEFT = Platform.OS === 'android' ? 11 : 12;
export const HEADER_BUTTON_MARGIN_BOTTOM = Platform.OS === 'ios' ? 4 : 0;

/** Milliseconds. */
export const COLLAPSIBLE_ANIMATION_TIMING = 150;
export const COLLAPSIBLE_ANIMATION_AUTOSCROLL_ANDROID_DEBOUNCE = 170;

/** How far an image may be upscaled, as a fraction of its size. */
export const MAX_IMAGE_UPSCALE_PERCENTAGE = 0.25;

/** Between these scroll offsets a header's title fades in. */
export const MIN_SCROLL_OFFSET = 29;
export const MAX_SCROLL_OFFSET = 40;
