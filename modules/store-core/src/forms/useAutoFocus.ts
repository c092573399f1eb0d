import { type RefObject, useEffect } from 'react';
import { afterInteractions } from './afterInteractions';

/** Focuses the input after mount, once interactions have finished. */
export const useAutoFocus = (input: RefObject<{ focus(): void } | null>): void => {
  useEffect(() => afterInteractions(() => input.current?.focus()), [input]);
};
