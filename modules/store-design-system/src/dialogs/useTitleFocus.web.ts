import { useLayoutEffect } from 'react';
import type { Text } from 'react-native';
import { useAccessibilityFocus } from '../screenHooks';

/** A browser never tells whether a screen reader runs, so the title always gets the focus. */
export const useTitleFocus = () => {
  const [title, focus] = useAccessibilityFocus<Text>();
  useLayoutEffect(focus, [focus]);
  return title;
};
