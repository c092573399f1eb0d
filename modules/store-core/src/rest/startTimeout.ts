/** A no-op: axios' own `timeout` is reliable on iOS and the web. */
export const startTimeout = (_milliseconds: number, _onTimeout: () => void): (() => void) => {
  return () => undefined;
};
