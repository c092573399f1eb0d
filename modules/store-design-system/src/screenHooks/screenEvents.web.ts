import type { HostInstance } from 'react-native';

const handlers: (() => boolean)[] = [];

const handleKey = (event: KeyboardEvent) => {
  // During IME composition, Escape only cancels the composition.
  if (event.key !== 'Escape' || event.isComposing) return;
  // Like `BackHandler`: the newest handler runs first, until one returns true.
  if ([...handlers].reverse().some((handler) => handler())) event.preventDefault();
};

/** On web the Escape key acts as the back button; the browser's own leaves the page. */
export const listenToBackPresses = (handler: () => boolean): (() => void) => {
  // Capture phase, since react-native-web's `TextInput` stops key events from bubbling.
  if (handlers.length === 0) document.addEventListener('keydown', handleKey, true);
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length === 0) document.removeEventListener('keydown', handleKey, true);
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
