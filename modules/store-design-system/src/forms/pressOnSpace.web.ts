import type { KeyboardEvent } from 'react';

/** For check boxes and radio buttons: the toolkit's touchables know the key only of buttons. */
export const pressOnSpace = (press?: () => void): object => ({
  onKeyDownCapture(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    // Else the page would scroll.
    event.preventDefault();
    if (!event.repeat) press?.();
  },
});
