import { type RefObject, useCallback, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { setAccessibilityFocus } from './screenEvents';

/**
 * Returns a ref and a function that moves the screen reader's focus to that view. The function
 * returns its cleanup, so it can be passed to `useEffect` directly.
 */
export const useAccessibilityFocus = <View extends HostInstance>(): [
  view: RefObject<View | null>,
  focus: () => (() => void) | undefined,
] => {
  const view = useRef<View>(null);
  const focus = useCallback(
    () => (view.current ? setAccessibilityFocus(view.current) : undefined),
    [],
  );
  return [view, focus];
};
