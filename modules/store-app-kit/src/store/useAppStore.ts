import { useEffect, useRef, useState } from 'react';
import type { AppStore } from './createAppStore';

// @refresh reset: after a change to a reducer or an epic, Fast Refresh remounts the root, since its
// store would keep the old code.

/**
 * Creates one store per mount, and a new one whenever `resetKey` changes. Unless it has
 * `endsWithRoot`, a discarded store's running requests and their follow-ups still finish, so that
 * closing a screen does not abort a payment; then its epics stop.
 */
export const useAppStore = <Store extends Pick<AppStore, 'stopWhenIdle'>>(
  create: () => Store,
  resetKey?: string,
): Store => {
  const [current, setCurrent] = useState(() => ({ resetKey, store: create() }));
  if (current.resetKey !== resetKey) setCurrent({ resetKey, store: create() });
  const { store } = current;
  const pendingStop = useRef<{ store: Store; cancel: () => void }>(undefined);

  useEffect(() => {
    // Strict Mode and Fast Refresh run the cleanup and then this effect again.
    if (pendingStop.current?.store === store) pendingStop.current.cancel();
    return () => {
      pendingStop.current = { store, cancel: store.stopWhenIdle() };
    };
  }, [store]);

  return store;
};
