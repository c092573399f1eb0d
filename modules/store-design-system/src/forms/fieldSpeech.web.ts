import type { AccessibilityProps } from 'react-native';
import { ariaProps } from '../accessibility';
import type { fieldSpeech as OnPhones } from './fieldSpeech';

/** In the browser a field says that it is invalid, and its messages are read with it. */
export const fieldSpeech: typeof OnPhones = (spoken, isInvalid, messagesId) => {
  const props: AccessibilityProps & { 'aria-describedby'?: string } = ariaProps(spoken);
  const descriptions = [props['aria-describedby'], messagesId].filter(Boolean);
  return {
    ...props,
    'aria-describedby': descriptions.length > 0 ? descriptions.join(' ') : undefined,
    'aria-invalid': isInvalid,
  };
};
