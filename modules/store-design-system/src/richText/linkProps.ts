import type { TextProps } from 'react-native';
import { ignoreStrayPress } from '../press';

/** The role lets screen readers select an inline link on its own. */
export const linkProps = (onPress: () => void): TextProps => ({
  accessibilityRole: 'link',
  onPress: ignoreStrayPress(onPress),
});
