/*
 * Adds pull-to-refresh to the scroll view it wraps, using touch events. A touch that starts at the
 * top records its origin, each move turns the way down into the indicator's distance, and letting
 * go at the full distance calls `onRefresh`. After that, `refreshing` decides whether the
 * indicator stays.
 */
import { type TouchEvent, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { Color, colorWithOpacity } from '../theme';

const INDICATOR_SIZE = 40;
/** How far the indicator must have moved. It follows the finger at half its speed. */
const TRIGGER_DISTANCE = 56;

/**
 * Checks every element from the touched one up to the wrapper, so a nested list that is scrolled
 * down prevents the pull too.
 */
const isAtTop = ({ currentTarget, target }: TouchEvent) => {
  let element = target as Element | null;
  while (element && element !== currentTarget) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
};

/** react-native-web's does nothing. The scroll view passes itself in as `children`. */
export const RefreshControl = ({
  children,
  onRefresh,
  progressViewOffset = 0,
  refreshing,
}: RefreshControlProps) => {
  // Undefined while the touch cannot pull.
  const origin = useRef<{ x: number; y: number }>(undefined);
  // Same value as `shownDistance`, but `release` can read it without waiting for a render.
  const pulled = useRef(0);
  const [shownDistance, setShownDistance] = useState(0);

  const pullTo = (distance: number) => {
    pulled.current = distance;
    setShownDistance(distance);
  };
  const start = (event: TouchEvent) => {
    const touch = event.touches[0];
    origin.current = touch && isAtTop(event) ? { x: touch.clientX, y: touch.clientY } : undefined;
  };
  const cancel = () => {
    origin.current = undefined;
    pullTo(0);
  };
  const move = ({ touches }: TouchEvent) => {
    const touch = touches[0];
    if (!touch || !origin.current) return;
    // 30 px down shows the indicator at 15. From 112 px on, it stays at 56 and a release
    // refreshes.
    const down = touch.clientY - origin.current.y;
    const sideways = Math.abs(touch.clientX - origin.current.x);
    // Holds for any upward move as well, as `sideways` is never negative. Clearing the origin ends
    // the pull until the next touch.
    if (down < sideways) cancel();
    else pullTo(Math.min(down / 2, TRIGGER_DISTANCE));
  };
  const release = () => {
    // Has to come before `cancel`, which resets the distance.
    if (pulled.current >= TRIGGER_DISTANCE) onRefresh?.();
    cancel();
  };

  // While refreshing, the indicator rests at 56 - 40 = 16 below `progressViewOffset`.
  const distance = refreshing ? TRIGGER_DISTANCE : shownDistance;
  return (
    <div
      onTouchCancel={cancel}
      onTouchEnd={release}
      onTouchMove={move}
      onTouchStart={start}
      style={container}
    >
      {children}
      {distance > 0 && (
        <View
          aria-hidden
          style={[
            styles.indicator,
            {
              opacity: distance / TRIGGER_DISTANCE,
              top: progressViewOffset + distance - INDICATOR_SIZE,
            },
          ]}
          testID="RefreshControl.Indicator"
        >
          <ActivityIndicator color={Color.Grey4} />
        </View>
      )}
    </div>
  );
};

const container = {
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  minHeight: 0,
  position: 'relative',
} as const;

const styles = StyleSheet.create({
  indicator: {
    alignSelf: 'center',
    backgroundColor: Color.White,
    borderRadius: INDICATOR_SIZE / 2,
    boxShadow: `0 1px 4px ${colorWithOpacity(Color.Black, 0.25)}`,
    height: INDICATOR_SIZE,
    justifyContent: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    width: INDICATOR_SIZE,
  },
});
