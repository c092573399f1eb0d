/** Elsewhere than on Android the HTTP client's own time-out does. */
export const startTimeout = (_milliseconds: number, _end: () => void): (() => void) => {
  return () => undefined;
};
