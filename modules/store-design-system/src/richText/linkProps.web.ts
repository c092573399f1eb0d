import type { KeyboardEvent } from 'react';
import type { TextProps } from 'react-native';
import { ignoreStrayPress } from '../press';

/** react-native-web makes the link focusable, but does not handle Enter. */
export const linkProps = (onPress: () => void): TextProps => {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') onPress();
  };
  return { accessibilityRole: 'link', onPress: ignoreStrayPress(onPress), ...{ onKeyDown } };
};
