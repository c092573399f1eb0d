import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { rootTouchProps } from './rootTouchProps';

/** The outermost view of every mounted root. */
export const RootView = (props: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <GestureHandlerRootView {...rootTouchProps} {...props} />
);
