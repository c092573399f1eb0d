import type { HostInstance } from 'react-native';
import type { BackPressHandler } from './useBackButton';

const handlers: BackPressHandler[] = [];

/** Like `BackHandler`: the newest handler runs first, until one returns true. */
const handlePress = (event: Event, isEscapeKey: boolean) => {
  if ([...handlers].reverse().some((handler) => handler(isEscapeKey))) event.preventDefault();
};

const handleKey = (event: KeyboardEvent) => {
  // During IME composition, Escape only cancels the composition.
  if (event.key === 'Escape' && !event.isComposing) handlePress(event, true);
};

// A host dispatches this for the browser's back button.
const handleBackButton = (event: Event) => handlePress(event, false);

/** On web, the Escape key acts as a back button too. */
export const listenToBackPresses = (handler: BackPressHandler): (() => void) => {
  if (handlers.length === 0) {
    // Capture phase, since react-native-web's `TextInput` stops key events from bubbling.
    document.addEventListener('keydown', handleKey, true);
    document.addEventListener('hardwareBackPress', handleBackButton);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length > 0) return;
    document.removeEventListener('keydown', handleKey, true);
    document.removeEventListener('hardwareBackPress', handleBackButton);
  };
};

/** Screen readers follow the DOM focus. Never takes it from an input that is being edited. */
export const setAccessibilityFocus = (view: HostInstance): undefined => {
  const element = view as unknown as HTMLElement;
  if (document.activeElement?.matches('input, textarea')) return;
  if (element.tabIndex < 0) element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
};
