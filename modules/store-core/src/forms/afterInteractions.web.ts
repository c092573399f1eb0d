import { InteractionManager } from 'react-native';
import type { afterInteractions as nativeAfterInteractions } from './afterInteractions';

/**
 * react-native-web still tracks interactions, and we must wait for them: focusing an input during a
 * screen transition makes the browser scroll the moving screen.
 */
export const afterInteractions: typeof nativeAfterInteractions = (task) => {
  const pending = InteractionManager.runAfterInteractions(task);
  return () => pending.cancel();
};
