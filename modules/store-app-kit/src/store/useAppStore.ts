import { useEffect, useRef, useState } from 'react';
import type { AppStore } from './createAppStore';

/**
 * Creates one store per mount. After unmount its running requests and their follow-ups still
 * finish, so that closing a screen does not abort a payment; then its epics stop.
 */
export const useAppStore = <Store extends Pick<AppStore, 'stopWhenIdle'>>(
  create: () => Store,
): Store => {
  const [store] = useState(create);
  const cancelStop = useRef<() => void>(undefined);

  useEffect(() => {
    // Strict Mode and Fast Refresh run the cleanup and then this effect again.
    cancelStop.current?.();
    return () => {
      cancelStop.current = store.stopWhenIdle();
    };
  }, [store]);

  return store;
};
