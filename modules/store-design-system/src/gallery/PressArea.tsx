import type { PropsWithChildren } from 'react';
import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import { Pressable } from 'react-native-gesture-handler';

export interface PressAreaProps extends PropsWithChildren, AccessibilityProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Of the gesture system, since a sheet around it would swallow the presses of others. */
export const PressArea = (props: PressAreaProps) => <Pressable {...props} />;
