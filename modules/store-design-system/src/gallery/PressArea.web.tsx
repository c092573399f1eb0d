/*
 * Maps `onPress` to a click on a plain view and shows the pointer cursor only when there is a
 * handler.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PressAreaProps } from './PressArea';

export const PressArea = ({ onPress, style, ...props }: PressAreaProps) => (
  <View
    {...props}
    {...{ onClick: onPress }}
    style={[onPress && (styles.pressable as ViewStyle), style]}
  />
);

const styles = StyleSheet.create({ pressable: { cursor: 'pointer' } });
