import { BackHandler } from 'react-native';

/** Calls the handler at each press of the back button until stopped. True consumes the press. */
export const listenToBackPresses = (handler: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};
