import type { GestureResponderEvent } from 'react-native';

/*
 * People double-tap, and tap again when nothing seems to happen. Meanwhile the first tap may have
 * brought something else under the finger: a new screen, a sheet, a row that has moved up. So taps
 * that follow each other quickly at one point press only one control, the one pressed first.
 */

/** In milliseconds. Longer than the pause between the taps of a double tap. */
const MAX_PAUSE = 500;

/** In points. Less than the distance between the centres of two neighbouring controls. */
const SAME_POINT_RADIUS = 30;

/** `time` is the event's own, which is right even if the JS thread was busy. */
export interface Touch {
  x: number;
  y: number;
  time: number;
}

/** The latest tap, with the control that was pressed at this point by it or by the taps before. */
let latest: (Touch & { control?: unknown }) | undefined;

const isAtLatest = ({ x, y }: Touch) =>
  latest !== undefined && Math.hypot(x - latest.x, y - latest.y) <= SAME_POINT_RADIUS;

export const touchStarted = (touch: Touch): void => {
  const continues = isAtLatest(touch) && touch.time - (latest?.time ?? 0) <= MAX_PAUSE;
  latest = { ...touch, control: continues ? latest?.control : undefined };
};

/** Also called when a scroll view or a gesture takes over. The next tap is then a new gesture. */
export const touchEnded = (touch?: Touch): void => {
  if (latest && touch && isAtLatest(touch)) latest.time = touch.time;
  else latest = undefined;
};

const isStrayPress = (event?: GestureResponderEvent): boolean => {
  const { detail, pageX } = (event?.nativeEvent ?? {}) as { detail?: number; pageX?: number };
  // A keyboard, a screen reader or a switch sends no position, or a click without taps.
  const isTap = pageX !== undefined && detail !== 0;
  if (!latest || !isTap) return false;
  latest.control ??= event?.currentTarget;
  return latest.control !== event?.currentTarget;
};

type OnPress = (event: GestureResponderEvent) => void;

/** Wraps an `onPress`. The design system's touchables and links do so themselves. */
export const ignoreStrayPress = (onPress: OnPress | null | undefined): OnPress | undefined =>
  onPress
    ? (event) => {
        if (!isStrayPress(event)) onPress(event);
      }
    : undefined;

/**
 * Whether a press comes too soon after `changedAt` to be meant for what has appeared then. Only for
 * changes that no press in this app has caused; `ignoreStrayPress` knows of those.
 */
export const isPressTooSoon = (changedAt: number): boolean => Date.now() - changedAt <= MAX_PAUSE;
