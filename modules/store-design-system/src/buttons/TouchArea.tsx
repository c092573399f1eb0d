import type { Insets } from 'react-native';

/** Phones widen the touchable itself. */
export const TouchArea = (_props: { reach: Insets }): React.ReactNode => null;
