/**
 * Runs the task once the screen's entry has been worked off; the answer cancels it. On phones the
 * toolkit no longer tracks interactions: its manager, now deprecated, does just this.
 */
export const afterInteractions = (task: () => void): (() => void) => {
  const pending = setImmediate(task);
  return () => clearImmediate(pending);
};
