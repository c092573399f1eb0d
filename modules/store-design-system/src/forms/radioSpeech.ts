/** Callers describe the option on the row that holds its radio button. */
export const radioSpeech = (_status: string, _press: () => void): object => ({});
