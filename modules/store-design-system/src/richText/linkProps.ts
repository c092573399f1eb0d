import type { TextProps } from 'react-native';

/** The role lets screen readers select an inline link on its own. */
export const linkProps = (onPress: () => void): TextProps => ({
  accessibilityRole: 'link',
  onPress,
});
