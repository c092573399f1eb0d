/** Phones' keyboards press whatever has the focus. */
export const pressOnSpace = (_press?: () => void): object => ({});
