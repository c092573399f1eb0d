/*
 * Sizes for the gallery's layout, scaled by one shared helper, and its zoom limit.
 */
import { getRelativeSizeHelper } from '../theme';

const relativeSize = getRelativeSizeHelper(375, 480);

/** Horizontal margin of the main image. */
export const MAIN_IMAGE_SPACING = relativeSize(40);
export const THUMBNAIL_CONTAINER_SIZE = relativeSize(56);
export const THUMBNAIL_IMAGE_PADDING = relativeSize(4);
export const THUMBNAIL_SPACING = relativeSize(4);
const THUMBNAIL_VERTICAL_PADDING = relativeSize(16);

/**
 * Padding counts above and below: 56 + 2 * 16 = 88 before scaling.
 */
export const THUMBNAIL_LIST_HEIGHT = THUMBNAIL_CONTAINER_SIZE + 2 * THUMBNAIL_VERTICAL_PADDING;
export const MAX_ZOOM = 5;
