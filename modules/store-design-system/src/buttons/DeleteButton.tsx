/*
 * Fixes IconButton to a trash icon whose texts and test id win over the caller's props.
 */
import { StyleSheet } from 'react-native';
import { IconButton, type IconButtonProps } from './IconButton';

export const DeleteButton = ({ style, ...props }: IconButtonProps) => (
  <IconButton
    {...props}
    hint="Generic.Action.Delete.Value.ACCESSIBILITY.HINT"
    iconKey="trash"
    iconStyle={styles.icon}
    label="Generic.Action.Delete.Value.ACCESSIBILITY.LABEL"
    style={[styles.button, style]}
    testID="Generic.Action.Delete"
  />
);

/**
 * The 16-wide icon, centred in 36, leaves (36 - 16) / 2 = 10 on each side.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', height: 36, justifyContent: 'center', width: 36 },
  icon: { height: 16, width: 16 },
});
