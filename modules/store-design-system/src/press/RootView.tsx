import type { ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { rootTouchProps } from './rootTouchProps';

/** The outermost view of every mounted root. */
export const RootView = (props: ViewProps) => (
  <GestureHandlerRootView {...rootTouchProps} {...props} />
);
