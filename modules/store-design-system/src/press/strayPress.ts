import type { GestureResponderEvent } from 'react-native';

/*
 * People double-tap, and tap again when nothing seems to happen. Meanwhile the first tap may have
 * brought something else under the finger: a new screen, a sheet, a row that has moved up. So taps that
 * follow each other at one point belong to the control that was pressed first. Another control ignores
 * them until the finger pauses, or until it has been there long enough to be meant.
 */

/** In milliseconds, like all times here. Taps with a longer pause between them are unrelated. */
const PAUSE = 500;

/** Longer than a double tap takes. A control that has been there for less is not meant. */
const DOUBLE_TAP_TIME = 400;

/** Whoever taps faster than this does not look at what appears. */
const RAPID_TAP_TIME = 200;

/** In points. Less than the distance between the centres of two neighbouring controls. */
const SAME_POINT_RADIUS = 30;

/** `time` is the event's own, which is right even if the JS thread was busy. */
export interface Touch {
  x: number;
  y: number;
  time: number;
  /** Set if `x` and `y` are relative to the root. Positions in two roots cannot be compared. */
  root?: unknown;
}

interface Tap extends Touch {
  /** The control that the taps at this point belong to, and how often they have pressed it. */
  control?: unknown;
  presses: number;
  /** The tap before. */
  previousTime: number;
  /** The latest tap before this one that was not ignored. It may have changed what is on the screen. */
  previousHeardTime: number;
  isIgnored: boolean;
}

let latest: Tap | undefined;

const isAtLatest = ({ root, x, y }: Touch) =>
  latest !== undefined &&
  (root !== latest.root || Math.hypot(x - latest.x, y - latest.y) <= SAME_POINT_RADIUS);

export const touchStarted = (touch: Touch): void => {
  const previous =
    latest && isAtLatest(touch) && touch.time - latest.time <= PAUSE ? latest : undefined;
  latest = {
    ...touch,
    previousHeardTime: (previous?.isIgnored ? previous.previousHeardTime : previous?.time) ?? 0,
    control: previous?.control,
    isIgnored: false,
    presses: previous?.presses ?? 0,
    previousTime: previous?.time ?? 0,
  };
};

/** Also called when a scroll view or a gesture takes over. The next tap is then a new gesture. */
export const touchEnded = (touch?: Touch): void => {
  if (!touch || !isAtLatest(touch)) latest = undefined;
};

export interface PressOptions {
  /** A control and the one that replaces it count as one control if they have the same key. */
  pressKey?: string;
  /** For what an impatient tap must not do, such as pay: taps from another control need a pause. */
  needsPause?: boolean;
}

/**
 * Whether a tap is meant for another control than the taps before it. After repeated presses it is not:
 * whoever removes a product with its minus goes on tapping when the minus has gone.
 */
const isMeantForOther = ({ presses, previousHeardTime, previousTime, time }: Tap) =>
  presses < 2 && time - previousHeardTime > DOUBLE_TAP_TIME && time - previousTime > RAPID_TAP_TIME;

const isStrayPress = (
  event: GestureResponderEvent | undefined,
  { needsPause = false, pressKey }: PressOptions,
): boolean => {
  const { detail, pageX } = (event?.nativeEvent ?? {}) as { detail?: number; pageX?: number };
  // A keyboard, a screen reader or a switch sends no position, or a click without taps.
  const isTap = pageX !== undefined && detail !== 0;
  if (!latest || !isTap) return false;

  const control = pressKey ?? event?.currentTarget;
  if (latest.control !== undefined && latest.control !== control) {
    latest.isIgnored = needsPause || !isMeantForOther(latest);
    if (latest.isIgnored) return true;
    latest.presses = 0;
  }
  latest.control = control;
  latest.presses += 1;
  return false;
};

type OnPress = (event: GestureResponderEvent) => void;

/** Wraps an `onPress`. The design system's touchables and links do so themselves. */
export const ignoreStrayPress = (
  onPress: OnPress | null | undefined,
  options: PressOptions = {},
): OnPress | undefined =>
  onPress
    ? (event) => {
        if (!isStrayPress(event, options)) onPress(event);
      }
    : undefined;

/**
 * Whether a press comes too soon to be meant for what has appeared at `changedAt`, a time of
 * `performance.now()`. Only for changes that no press in this app has caused; `ignoreStrayPress`
 * knows of those.
 */
export const isPressTooSoon = (changedAt: number): boolean =>
  performance.now() - changedAt <= PAUSE;
