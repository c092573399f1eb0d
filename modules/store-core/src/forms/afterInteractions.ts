/**
 * Defers the task and returns a cancel function. Uses `setImmediate` directly, because that is all
 * React Native's deprecated `InteractionManager` still does.
 */
export const afterInteractions = (task: () => void): (() => void) => {
  const pending = setImmediate(task);
  return () => clearImmediate(pending);
};
