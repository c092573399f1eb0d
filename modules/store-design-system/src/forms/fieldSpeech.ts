import type { AccessibilityProps } from 'react-native';

/** Phones read a field's messages out as they appear. */
export const fieldSpeech = (
  spoken: AccessibilityProps,
  _isInvalid: boolean,
  _messagesId?: string,
): object => spoken;
