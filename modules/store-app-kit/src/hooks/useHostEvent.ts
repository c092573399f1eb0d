import { useLatestCallback } from 'lumtor-store-design-system';
import { bridge, type ListenerHandle } from 'lumtor-store-platform';
import { useEffect } from 'react';

/**
 * Listens to a bridge event while the component is mounted. The listener may change on every render.
 *
 * @example useHostEvent(ProfileApi.events().addOnResetStackEventListener, resetStack);
 */
export const useHostEvent = <Payload>(
  addListener: (listener: (payload: Payload) => void) => ListenerHandle,
  listener: (payload: Payload) => void,
): void => {
  const latestListener = useLatestCallback(listener);

  useEffect(() => {
    const handle = addListener(latestListener);
    return () => bridge.stopListening(handle);
  }, [addListener, latestListener]);
};
