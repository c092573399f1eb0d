import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Returns a stable function that calls the `callback` of the latest render. Call it from effects
 * and event handlers, not during render.
 *
 * Use this instead of `useEffectEvent`: inside `memo`, `forwardRef` and MobX's `observer`, React
 * 19.2 keeps calling the first render's callback. Can go once React fixes that.
 */
export const useLatestCallback = <Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
): ((...args: Args) => Result) => {
  const latest = useRef(callback);
  // Insertion effects run before all layout effects, including those of children.
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args) => latest.current(...args), []);
};
