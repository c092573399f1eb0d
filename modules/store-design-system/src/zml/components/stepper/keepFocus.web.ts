import type * as Native from './keepFocus';

/**
 * Call it before a press that can replace the pressed button, as a stepper replaces "Add". If both
 * are in one toolbar, the new button gets the focus, so that keyboard users don't restart at the top.
 */
export const keepFocus: typeof Native.keepFocus = () => {
  const toolbar = document.activeElement?.closest('[role=toolbar]');
  if (!toolbar) return;
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    [...toolbar.querySelectorAll<HTMLElement>('[role=button]')].at(-1)?.focus();
  });
};
