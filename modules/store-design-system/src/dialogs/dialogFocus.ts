import { useEffect } from 'react';
import { type GestureResponderEvent, Keyboard, type Text } from 'react-native';
import { useAccessibilitySettings } from '../accessibility';
import { useAccessibilityFocus } from '../screenHooks';

/** Returns a ref for the title, which gets the screen reader's focus on mount. */
export const useTitleFocus = () => {
  const [title, focus] = useAccessibilityFocus<Text>();
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  useEffect(() => {
    if (isScreenReaderEnabled) return focus();
  }, [isScreenReaderEnabled, focus]);
  return title;
};

export const dismissKeyboard = (): void => Keyboard.dismiss();

/** Always false on phones, where inputs and touchables claim the responder themselves. */
export const isControlEvent = (_event: GestureResponderEvent): boolean => false;
