import type { KeyboardEvent } from 'react';
import type { TextProps } from 'react-native';

/** The role brings the keyboard's focus to the link, but not the Enter key. */
export const linkProps = (onPress: () => void): TextProps => {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') onPress();
  };
  return { accessibilityRole: 'link', onPress, ...{ onKeyDown } };
};
