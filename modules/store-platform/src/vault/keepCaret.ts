import type { TextInput } from 'react-native';

/** Native inputs keep their caret when their text is replaced. */
export const keepCaret = (_input: TextInput | null, _formatted: string): void => {};
