import type { ViewProps } from 'react-native';

/** Claims touches between the buttons, so that they don't press the tile below. */
export const blockTouchesProps: ViewProps = { onStartShouldSetResponder: () => true };
