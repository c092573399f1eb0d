import type { ViewProps } from 'react-native';

export const touchableDefaults: Pick<ViewProps, 'accessibilityRole' | 'onPointerDown'> = {
  // Without a role the browser presents no control, and the space bar doesn't press it.
  accessibilityRole: 'button',
  // A touchable around this one must not feel its presses.
  onPointerDown: (event) => event.stopPropagation(),
};
