import type { GestureResponderEvent } from 'react-native';

/*
 * People double-tap, and tap again when nothing seems to happen. Meanwhile the first tap may have
 * brought something else under the finger: a new screen, a sheet, a row that has moved up. So of taps
 * that follow each other quickly at one point, those on another control than the first are ignored.
 * Whoever goes on tapping is soon heard.
 */

/** In milliseconds, from tap to tap. Longer than a double tap takes. */
const DOUBLE_TAP_TIME = 400;

/** The same after an ignored tap. Nobody taps faster than this with an eye on the screen. */
const RAPID_TAP_TIME = 200;

/** In milliseconds, until people stop tapping when something changes by itself. */
const REACTION_TIME = 500;

/** In points. Less than the distance between the centres of two neighbouring controls. */
const SAME_POINT_RADIUS = 30;

/** `time` is the event's own, which is right even if the JS thread was busy. */
export interface Touch {
  x: number;
  y: number;
  time: number;
  /** Where `x` and `y` count from a corner of the root, those of two roots cannot be compared. */
  root?: unknown;
}

interface Tap extends Touch {
  /** The control that was pressed at this point, by this tap or by the taps before. */
  control?: unknown;
  isIgnored: boolean;
  /** Until when the taps before this one let no other control be pressed. */
  heldUntil: number;
}

let latest: Tap | undefined;

const isAtLatest = ({ root, x, y }: Touch) =>
  latest !== undefined &&
  (root !== latest.root || Math.hypot(x - latest.x, y - latest.y) <= SAME_POINT_RADIUS);

const holdsUntil = ({ heldUntil, isIgnored, time }: Tap) =>
  Math.max(heldUntil, time + (isIgnored ? RAPID_TAP_TIME : DOUBLE_TAP_TIME));

export const touchStarted = (touch: Touch): void => {
  const previous =
    latest && isAtLatest(touch) && touch.time <= holdsUntil(latest) ? latest : undefined;
  latest = {
    ...touch,
    control: previous?.control,
    heldUntil: previous ? holdsUntil(previous) : 0,
    isIgnored: false,
  };
};

/** Also called when a scroll view or a gesture takes over. The next tap is then a new gesture. */
export const touchEnded = (touch?: Touch): void => {
  if (!touch || !isAtLatest(touch)) latest = undefined;
};

const isStrayPress = (event?: GestureResponderEvent, pressKey?: string): boolean => {
  const { detail, pageX } = (event?.nativeEvent ?? {}) as { detail?: number; pageX?: number };
  // A keyboard, a screen reader or a switch sends no position, or a click without taps.
  const isTap = pageX !== undefined && detail !== 0;
  if (!latest || !isTap) return false;
  const control = pressKey ?? event?.currentTarget;
  latest.control ??= control;
  latest.isIgnored = latest.control !== control;
  return latest.isIgnored;
};

type OnPress = (event: GestureResponderEvent) => void;

/**
 * Wraps an `onPress`. The design system's touchables and links do so themselves. A control and the
 * one that replaces it count as one control if they have the same `pressKey`.
 */
export const ignoreStrayPress = (
  onPress: OnPress | null | undefined,
  pressKey?: string,
): OnPress | undefined =>
  onPress
    ? (event) => {
        if (!isStrayPress(event, pressKey)) onPress(event);
      }
    : undefined;

/**
 * Whether a press comes too soon to be meant for what has appeared at `changedAt`, a time of
 * `performance.now()`. Only for changes that no press in this app has caused; `ignoreStrayPress`
 * knows of those.
 */
export const isPressTooSoon = (changedAt: number): boolean =>
  performance.now() - changedAt <= REACTION_TIME;
