import { reportError } from 'lumtor-store-core';

/**
 * Reports instead of throwing. Documents can contain malformed actions, and an uncaught error in a
 * press handler, timer or subscription crashes a release build.
 */
export const attemptAction = (run: () => void): void => {
  try {
    run();
  } catch (error) {
    reportError(error, 'ZML action failed');
  }
};
