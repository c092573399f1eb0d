import type { Insets, ViewProps } from 'react-native';

/** Platform defaults for touchables. On phones the caller chooses the role. */
export const touchableDefaults: Pick<ViewProps, 'accessibilityRole' | 'onPointerDown'> = {};

/** Renders nothing on phones, which support `hitSlop` natively. */
export const HitSlopArea = (_props: { hitSlop: Insets }): React.ReactNode => null;
