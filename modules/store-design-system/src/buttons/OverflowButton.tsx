/*
 * Fixes IconButton to the overflow icon and its texts. One 40 by 40 style serves icon and button,
 * so no space is left between them.
 */
import { StyleSheet } from 'react-native';
import { IconButton, type IconButtonProps } from './IconButton';

export const OverflowButton = ({ style, ...props }: IconButtonProps) => (
  <IconButton
    {...props}
    hint="Generic.Action.More.ACCESSIBILITY.HINT"
    iconKey="overflow"
    iconStyle={styles.size}
    label="Generic.Action.More.ACCESSIBILITY.LABEL"
    style={[styles.size, style]}
    testID="Generic.Action.More"
  />
);

const styles = StyleSheet.create({ size: { height: 40, width: 40 } });
