import { useMemo, useRef } from 'react';
import { Platform, type ScrollView, TextInput } from 'react-native';

const SPACE_BELOW_INPUT = 16;

const bottomOf = (view: { getBoundingClientRect: () => { bottom: number } }) =>
  view.getBoundingClientRect().bottom;

const scrollToFocusedInput = (scrollView: ScrollView): void => {
  const input = TextInput.State.currentlyFocusedInput();
  const viewport = scrollView.getNativeScrollRef();
  const content = viewport?.firstElementChild;
  if (!input || !viewport || !content?.contains(input)) return;
  // iOS would scroll past the end of the content.
  const end = Math.min(bottomOf(input) + SPACE_BELOW_INPUT, bottomOf(content));
  const hiddenHeight = end - bottomOf(viewport);
  if (hiddenHeight > 0) scrollView.scrollTo({ y: viewport.scrollTop + hiddenHeight });
};

/**
 * Props for a scroll view that the keyboard makes shorter. Android and browsers then scroll to the
 * focused input by themselves. iOS only does so when the input gets the focus, which is earlier.
 */
export const useScrollToFocusedInput = () => {
  const ref = useRef<ScrollView>(null);
  return useMemo(
    () => ({
      ref,
      onLayout: () => {
        if (Platform.OS === 'ios' && ref.current) scrollToFocusedInput(ref.current);
      },
    }),
    [],
  );
};
