import type { TextProps } from 'react-native';

/** With the role, screen readers offer a link within a text by itself. */
export const linkProps = (onPress: () => void): TextProps => ({
  accessibilityRole: 'link',
  onPress,
});
