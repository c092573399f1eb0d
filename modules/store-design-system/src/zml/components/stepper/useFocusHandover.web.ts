import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import type * as Native from './useFocusHandover';

/**
 * Removing the last unit unmounts the focused minus button. This moves the focus to the plus
 * button, so that keyboard users don't restart at the top of the page.
 */
export const useFocusHandover: typeof Native.useFocusHandover = () => {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const bar = view.current as unknown as HTMLElement;
    return () => {
      const plus = bar.nextElementSibling;
      if (bar.contains(document.activeElement) && plus instanceof HTMLElement) plus.focus();
    };
  }, []);
  return view;
};
