import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect } from 'react';

export const useOnUnmount = (callback: () => void): void => {
  const latest = useLatestCallback(callback);
  useEffect(() => () => void latest(), [latest]);
};
