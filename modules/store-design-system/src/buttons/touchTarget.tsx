import type { Insets, ViewProps } from 'react-native';

export const touchableDefaults: Pick<ViewProps, 'onPointerDown'> = {};

/** Renders nothing on phones, which leave the focus on a disabled button. */
export const FocusKeeper = (): React.ReactNode => null;

/** Renders nothing on phones, which support `hitSlop` natively. */
export const HitSlopArea = (_props: { hitSlop: Insets }): React.ReactNode => null;
