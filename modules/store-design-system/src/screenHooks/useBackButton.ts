import { useEffect } from 'react';
import { isInFront, useRootOrder } from './RootOrder';
import { listenToBackPresses } from './screenEvents';
import { useLatestCallback } from './useLatestCallback';

/**
 * The handler returns true to consume the press. It is skipped while another root is in front, and
 * subscribes only once, so a re-render does not move it ahead of a dialog that opened later.
 */
export const useBackButton = (handler: () => boolean): void => {
  const root = useRootOrder();
  const handlePress = useLatestCallback(() => isInFront(root) && handler());
  useEffect(() => listenToBackPresses(handlePress), [handlePress]);
};
