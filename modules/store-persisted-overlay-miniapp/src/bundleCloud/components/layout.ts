/*
 * Sizes shared by the card and its parts, in density-independent pixels; the window's width is
 * read once, when the module loads.
 */
import { Dimensions } from 'react-native';

/** The card's maximum width. */
export const CLOUD_WIDTH = Math.max(Dimensions.get('window').width - 64, 256);
export const KEY_VISUAL_ITEM_SIZE = 44;
export const KEY_VISUAL_IMAGE_SIZE = 40;
export const KEY_VISUAL_ITEM_PLUS_ICON_SIZE = 10;
export const SPACING_BETWEEN_KEY_VISUAL_ELEMENTS = 8;
export const MESSAGE_VIEW_HEIGHT = 36;
export const MESSAGE_VIEW_BORDER_RADIUS = 8;
export const MESSAGE_VIEW_PADDING = 8;
