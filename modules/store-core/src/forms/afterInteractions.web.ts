import { InteractionManager } from 'react-native';
import type { afterInteractions as OnPhones } from './afterInteractions';

/** In the browser, focusing an input that still slides in would scroll the sliding screen. */
export const afterInteractions: typeof OnPhones = (task) => {
  const pending = InteractionManager.runAfterInteractions(task);
  return () => pending.cancel();
};
