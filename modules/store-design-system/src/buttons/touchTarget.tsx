import type { Insets, ViewProps } from 'react-native';

export const touchableDefaults: Pick<ViewProps, 'onPointerDown'> = {};

/** Renders nothing on phones, which support `hitSlop` natively. */
export const HitSlopArea = (_props: { hitSlop: Insets }): React.ReactNode => null;
