import { useLatestCallback, useRootOrder } from 'lumtor-store-design-system';

/**
 * Wraps the callback that asks the host to close the surrounding root. Android can take more than a
 * second to unmount it, and meanwhile the back presses are for the root below.
 */
export const useCloseRoot = <Args extends unknown[]>(onClose: (...args: Args) => void) => {
  const { disappear } = useRootOrder();
  return useLatestCallback((...args: Args) => {
    disappear();
    onClose(...args);
  });
};
