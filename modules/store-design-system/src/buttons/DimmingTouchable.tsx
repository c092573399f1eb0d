import type { ComponentProps } from 'react';
import { type Insets, TouchableOpacity } from 'react-native';
import { ariaProps, getAccessibilityProps, nestedControlRef } from '../accessibility';
import { ignoreStrayPress } from '../press';
import { HitSlopArea, touchableDefaults } from './touchTarget';

export interface DimmingTouchableProps
  extends Omit<ComponentProps<typeof TouchableOpacity>, 'hitSlop'> {
  hitSlop?: Insets;
  /** Of a button that another one replaces; see `ignoreStrayPress`. */
  pressKey?: string;
}

/** The base of all buttons: a `TouchableOpacity` with `hitSlop` and ARIA support on web. */
export const DimmingTouchable = ({
  children,
  hitSlop,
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
    onPress={ignoreStrayPress(props.onPress, pressKey)}
  >
    {children}
    {hitSlop && <HitSlopArea hitSlop={hitSlop} />}
  </TouchableOpacity>
);
