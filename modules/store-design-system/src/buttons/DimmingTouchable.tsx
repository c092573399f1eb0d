/*
 * Wraps `TouchableOpacity` so that presses go through `ignoreStrayPress`. Opacity, delay, ref and
 * platform defaults stand before the caller's props and can be overridden; ARIA props and the
 * wrapped `onPress` stand after them and can't.
 */
import type { ComponentProps } from 'react';
import { type Insets, TouchableOpacity } from 'react-native';
import { ariaProps, getAccessibilityProps, nestedControlRef } from '../accessibility';
import { ignoreStrayPress, type PressOptions } from '../press';
import { HitSlopArea, touchableDefaults } from './touchTarget';

export interface DimmingTouchableProps
  extends Omit<ComponentProps<typeof TouchableOpacity>, 'hitSlop'>,
    PressOptions {
  /**
   * Insets only, not the single number `TouchableOpacity` also takes, because `HitSlopArea` reads
   * the edges one by one.
   */
  hitSlop?: Insets;
}

/** The base of all buttons: a `TouchableOpacity` with `hitSlop` and ARIA support on web. */
export const DimmingTouchable = ({
  children,
  hitSlop,
  needsPause,
  pressKey,
  ...props
}: DimmingTouchableProps) => (
  <TouchableOpacity
    activeOpacity={0.6}
    // react-native-web defaults to 50 ms.
    delayPressIn={0}
    ref={nestedControlRef}
    {...touchableDefaults}
    {...props}
    {...ariaProps({
      ...getAccessibilityProps(props),
      accessibilityRole: props.accessibilityRole ?? 'button',
    })}
    hitSlop={hitSlop}
    onPress={ignoreStrayPress(props.onPress, { needsPause, pressKey })}
  >
    {children}
    {hitSlop && <HitSlopArea hitSlop={hitSlop} />}
  </TouchableOpacity>
);
