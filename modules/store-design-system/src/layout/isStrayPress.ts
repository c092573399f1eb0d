/** In milliseconds. Longer than the pause between the taps of a double tap. */
export const STRAY_PRESS_DURATION = 500;

/**
 * Whether a press was probably meant for what was under the finger before the layout changed at
 * `changedAt`, like the second tap of a double tap.
 */
export const isStrayPress = (changedAt: number): boolean =>
  Date.now() - changedAt <= STRAY_PRESS_DURATION;
