import { useEffect, useEffectEvent } from 'react';
import { listenToBackPresses } from './backPresses';

/**
 * The handler returns true when it has consumed the press, and false to let it pass on. A view
 * that is drawn again with another handler keeps its place, behind the dialog that opened over it.
 */
export const useBackButton = (handler: () => boolean): void => {
  const handlePress = useEffectEvent(handler);
  useEffect(() => listenToBackPresses(() => handlePress()), []);
};
