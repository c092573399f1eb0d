import { StyleSheet } from 'react-native';
import { HEADER_BUTTON_MARGIN_BOTTOM, HEADER_BUTTON_MARGIN_LEFT } from '../theme';

/** Of the buttons that stand in navigation headers. */
export const headerButtonStyle = StyleSheet.create({
  button: {
    alignItems: 'center',
    height: 32,
    justifyContent: 'center',
    marginBottom: HEADER_BUTTON_MARGIN_BOTTOM,
    marginLeft: HEADER_BUTTON_MARGIN_LEFT,
    width: 32,
  },
  icon: { height: 24, width: 24 },
});
