/**
 * A backup for axios' `timeout`, which does not always fire with React Native's networking on
 * Android. Returns a cancel function.
 */
export const startTimeout = (milliseconds: number, onTimeout: () => void): (() => void) => {
  const timer = setTimeout(onTimeout, milliseconds);
  return () => clearTimeout(timer);
};
