import type { HostInstance } from 'react-native';

/** Readers follow the page's own focus, which must not leave a field that is being typed into. */
export const focusReader = (view: HostInstance): undefined => {
  const element = view as unknown as HTMLElement;
  if (document.activeElement?.matches('input, textarea')) return;
  if (element.tabIndex < 0) element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
};
