import type { TextStyle } from 'react-native';

/** The outline of the focus stays. There is no room for the text, or a selection would show it. */
export const unseenField: TextStyle = {
  backgroundColor: 'transparent',
  borderRadius: 4,
  outlineOffset: 4,
  paddingLeft: '100%',
};
