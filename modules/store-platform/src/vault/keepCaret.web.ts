import type { TextInput } from 'react-native';

/**
 * A browser moves the caret to the end when React replaces the text. This replaces it first, and
 * leaves the caret behind the same number of digits.
 */
export const keepCaret = (input: TextInput | null, formatted: string): void => {
  const element = input as unknown as HTMLInputElement | null;
  if (!element) return;
  const { selectionStart, value } = element;
  if (selectionStart === null || selectionStart === value.length) return;

  const digitCount = value.slice(0, selectionStart).replace(/\D/g, '').length;
  const caret = formatted.match(`^(\\D*\\d){0,${digitCount}}`)?.[0].length ?? 0;
  element.value = formatted;
  element.setSelectionRange(caret, caret);
};
