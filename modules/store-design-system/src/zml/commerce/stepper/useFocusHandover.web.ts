import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import type { useFocusHandover as OnPhones } from './useFocusHandover';

/**
 * The last minus takes its button away. The focus goes on to the plus beside the bar, or whoever
 * uses the keyboard would start again at the top of the page.
 */
export const useFocusHandover: typeof OnPhones = () => {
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
