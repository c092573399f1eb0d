import { type RefObject, useCallback, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { focusReader } from './focusReader';

/**
 * A reference for a view, and an operation that moves the screen reader's focus there. The
 * operation serves as an effect as it is: it gives back what cancels it.
 */
export const useAccessibilityFocus = <View extends HostInstance>(): [
  view: RefObject<View | null>,
  focus: () => (() => void) | undefined,
] => {
  const view = useRef<View>(null);
  const focus = useCallback(() => (view.current ? focusReader(view.current) : undefined), []);
  return [view, focus];
};
