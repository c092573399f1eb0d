import { useId, useMemo, useRef } from 'react';
import { type HostInstance, Platform, type ScrollView, TextInput } from 'react-native';
import { keyboardScrollRef } from '../accessibility';

const SPACE_BELOW_INPUT = 16;
const MESSAGE_ID = 'inputMessage';

/**
 * The `nativeID` for a message below an input, so that scrolling to the input includes it. The
 * message must be the last child of a view that contains the input.
 */
export const useInputMessageId = (): string => MESSAGE_ID + useId();

const findMessage = (input: HostInstance) => {
  for (let view = input.parentElement; view; view = view.parentElement) {
    if (view.lastElementChild?.id.startsWith(MESSAGE_ID)) return view.lastElementChild;
  }
};

const getFocusedInput = () =>
  Platform.OS === 'web'
    ? // react-native-web only has this older function, and returns the element.
      (TextInput.State.currentlyFocusedField() as unknown as HostInstance | null)
    : TextInput.State.currentlyFocusedInput();

const scrollToFocusedInput = (scrollView: ScrollView | null, onlyWithMessage: boolean): void => {
  const input = getFocusedInput();
  const viewport = scrollView?.getNativeScrollRef();
  const content = viewport?.firstElementChild;
  if (!input || !viewport || !content?.contains(input)) return;
  const message = findMessage(input);
  if (onlyWithMessage && !message) return;

  const { bottom, top } = input.getBoundingClientRect();
  const visible = viewport.getBoundingClientRect();
  const end = Math.min(
    message?.getBoundingClientRect().bottom ?? bottom + SPACE_BELOW_INPUT,
    // iOS would scroll past the end of the content.
    content.getBoundingClientRect().bottom,
  );
  // The input itself stays in view, however far below it the message is.
  const distance = Math.min(end - visible.bottom, top - visible.top);
  if (distance > 0) scrollView?.scrollTo({ y: viewport.scrollTop + distance });
};

/**
 * Props for a scroll view with inputs. It scrolls to the focused input when the keyboard makes it
 * shorter, and to the message of an input when either the message or the focus arrives.
 */
export const useScrollToFocusedInput = () => {
  const scrollView = useRef<ScrollView>(null);
  return useMemo(
    () => ({
      ref: (view: ScrollView | null) => {
        scrollView.current = view;
        keyboardScrollRef?.(view);
      },
      onContentSizeChange: () => scrollToFocusedInput(scrollView.current, true),
      // Bubbles up from the inputs.
      onFocus: () => scrollToFocusedInput(scrollView.current, true),
      // Android and browsers scroll to the input by themselves, but not to its message. iOS only
      // does so when the input gets the focus, which is earlier.
      onLayout: () => scrollToFocusedInput(scrollView.current, Platform.OS !== 'ios'),
    }),
    [],
  );
};
