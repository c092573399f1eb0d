import type { ViewProps } from 'react-native';

/** Keeps a touch between the buttons from opening the tile below. */
export const keepTouches: ViewProps = { onStartShouldSetResponder: () => true };
