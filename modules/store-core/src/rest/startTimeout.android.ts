/** Ends a call for which Android's own time-out does not fire; gives the way to stop the timer. */
export const startTimeout = (milliseconds: number, end: () => void): (() => void) => {
  const timer = setTimeout(end, milliseconds);
  return () => clearTimeout(timer);
};
