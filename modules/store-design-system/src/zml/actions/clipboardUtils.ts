/*
 * Starts the copy without waiting and reports a rejection instead of returning it.
 */
import { setStringAsync } from 'expo-clipboard';
import { reportError } from 'lumtor-store-core';

export const clipboardUtils = {
  copy(text: string): void {
    setStringAsync(text).catch((error) => reportError(error, 'Failed to copy to the clipboard'));
  },
};
