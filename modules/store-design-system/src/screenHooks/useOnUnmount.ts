import { useEffect } from 'react';
import { useLatestCallback } from './useLatestCallback';

/** Calls the latest `callback` once, on unmount. It need not be stable. */
export const useOnUnmount = (callback: () => void): void => {
  const latest = useLatestCallback(callback);
  useEffect(() => () => void latest(), [latest]);
};
