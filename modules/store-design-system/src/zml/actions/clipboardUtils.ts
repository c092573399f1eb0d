import { setStringAsync } from 'expo-clipboard';

export const clipboardUtils = {
  copy(text: string): void {
    setStringAsync(text).catch((reason) => console.warn('The text was not copied:', reason));
  },
};
