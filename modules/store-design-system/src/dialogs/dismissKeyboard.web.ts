/** In a browser the dialog takes the focus from a field, and gives it back in the end. */
export const dismissKeyboard = (): void => {};
