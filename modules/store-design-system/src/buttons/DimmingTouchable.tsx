import type { ComponentProps } from 'react';
import { type Insets, TouchableOpacity } from 'react-native';
import { ariaProps, getAccessibilityProps } from '../accessibility';
import { TouchArea } from './TouchArea';
import { touchableDefaults } from './touchableDefaults';

export interface DimmingTouchableProps
  extends Omit<ComponentProps<typeof TouchableOpacity>, 'hitSlop'> {
  /** How far the touch area reaches beyond the edges. */
  hitSlop?: Insets;
}

/** What every button is made of. */
export const DimmingTouchable = ({ children, hitSlop, ...props }: DimmingTouchableProps) => (
  <TouchableOpacity
    activeOpacity={0.6}
    // The browser's twin would answer 50 milliseconds late.
    delayPressIn={0}
    {...touchableDefaults}
    {...props}
    {...ariaProps({
      ...getAccessibilityProps(props),
      accessibilityRole: props.accessibilityRole ?? touchableDefaults.accessibilityRole,
    })}
    hitSlop={hitSlop}
  >
    {children}
    {hitSlop && <TouchArea reach={hitSlop} />}
  </TouchableOpacity>
);
