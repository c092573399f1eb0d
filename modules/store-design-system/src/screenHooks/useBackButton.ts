import { useLayoutEffect } from 'react';
import { isInFront, useRootOrder } from './RootOrder';
import { listenToBackPresses } from './screenEvents';
import { useLatestCallback } from './useLatestCallback';

/** Returns true to consume the press. On the web, it may be one of the Escape key. */
export type BackPressHandler = (isEscapeKey: boolean) => boolean;

/**
 * The handler is skipped while another root is in front. It subscribes only once, so a re-render
 * does not move it ahead of a dialog that opened later.
 */
export const useBackButton = (handler: BackPressHandler): void => {
  const root = useRootOrder();
  const handlePress = useLatestCallback(
    (isEscapeKey: boolean) => isInFront(root) && handler(isEscapeKey),
  );
  // A layout effect, since Escape may be pressed as soon as a sheet has taken the focus.
  useLayoutEffect(() => listenToBackPresses(handlePress), [handlePress]);
};
