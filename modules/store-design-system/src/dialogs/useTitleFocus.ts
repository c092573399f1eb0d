import { useEffect } from 'react';
import type { Text } from 'react-native';
import { useAccessibilitySettings } from '../accessibility';
import { useAccessibilityFocus } from '../screenHooks';

/** A reference for the title that a screen reader begins with. */
export const useTitleFocus = () => {
  const [title, focus] = useAccessibilityFocus<Text>();
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  useEffect(() => {
    if (isScreenReaderEnabled) return focus();
  }, [isScreenReaderEnabled, focus]);
  return title;
};
