/** The minimum height of a row. */
export const MINIMUM_HEIGHT_PER_ITEM = 80;

/** The height that lists assume for a row with an alternatives button or a promotion label. */
export const MAX_ORDER_LINE_HEIGHT = 120;
