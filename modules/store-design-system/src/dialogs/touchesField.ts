import type { GestureResponderEvent } from 'react-native';

/** Whether a touch is meant for a text field. On phones a field takes such touches itself. */
export const touchesField = (_event: GestureResponderEvent): boolean => false;
