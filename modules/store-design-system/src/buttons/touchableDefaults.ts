import type { ViewProps } from 'react-native';

/** Phones read a touchable's label and hint, and leave the role to who knows what it is for. */
export const touchableDefaults: Pick<ViewProps, 'accessibilityRole' | 'onPointerDown'> = {};
