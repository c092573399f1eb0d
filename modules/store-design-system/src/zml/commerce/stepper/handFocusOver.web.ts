import type { Ref } from 'react';
import type { View } from 'react-native';

/**
 * The last minus takes its button away. The focus goes on to the plus beside the bar, or whoever
 * uses the keyboard would start again at the top of the page.
 */
export const handFocusOver: Ref<View> = (view) => () => {
  const bar = view as unknown as HTMLElement;
  const plus = bar.nextElementSibling;
  if (bar.contains(document.activeElement) && plus instanceof HTMLElement) plus.focus();
};
