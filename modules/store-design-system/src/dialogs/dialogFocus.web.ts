import { useLayoutEffect } from 'react';
import type { GestureResponderEvent, Text } from 'react-native';
import { useAccessibilityFocus } from '../screenHooks';

/** Browsers do not expose whether a screen reader is on, so the title is always focused. */
export const useTitleFocus = () => {
  const [title, focus] = useAccessibilityFocus<Text>();
  useLayoutEffect(focus, [focus]);
  return title;
};

/** A browser would take the focus away from the input. */
export const dismissKeyboard = (): void => {};

export const isControlEvent = ({ target }: GestureResponderEvent): boolean =>
  target instanceof Element && target.closest('input, textarea, [role="button"]') !== null;
