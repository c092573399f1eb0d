import { type RefObject, useEffect } from 'react';
import { afterInteractions } from './afterInteractions';

/** Puts the cursor into the input once the screen has arrived. */
export const useAutoFocus = (input: RefObject<{ focus(): void } | null>): void => {
  useEffect(() => afterInteractions(() => input.current?.focus()), [input]);
};
