import type { GestureResponderEvent } from 'react-native';

export const touchesField = ({ target }: GestureResponderEvent): boolean =>
  target instanceof Element && target.closest('input, textarea') !== null;
