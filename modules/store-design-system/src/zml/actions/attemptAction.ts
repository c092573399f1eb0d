/**
 * Runs what nobody catches: an exception in a press, a timer or an answer ends a release build, and
 * a document may hold an action that lacks what it needs.
 */
export const attemptAction = (run: () => void): void => {
  try {
    run();
  } catch (reason) {
    console.error('An action failed:', reason);
  }
};
