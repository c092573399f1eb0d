/** Native screen readers move the focus by themselves. */
export const keepFocus = (): void => {};
