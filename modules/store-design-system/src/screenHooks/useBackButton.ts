import { useEffect } from 'react';
import { listenToBackPresses } from './screenEvents';
import { useLatestCallback } from './useLatestCallback';

/**
 * The handler returns true to consume the press. It subscribes only once, so a re-render does not
 * move it ahead of a dialog that opened later.
 */
export const useBackButton = (handler: () => boolean): void => {
  const handlePress = useLatestCallback(handler);
  useEffect(() => listenToBackPresses(handlePress), [handlePress]);
};
