/** The pauses, in ms, before each new attempt at a request that nothing else would repeat. */
export const retryDelays = [1000, 2000, 4000, 8000, 15_000, 30_000];

/** Repeats a failed request until it succeeds, is no longer wanted, or the delays are used up. */
export const retry = async <T>(
  request: () => Promise<T>,
  isWanted: () => boolean,
): Promise<T | undefined> => {
  for (const delay of retryDelays) {
    await new Promise((resolve) => setTimeout(resolve, delay));
    if (!isWanted()) return undefined;
    try {
      return await request();
    } catch {
      // Wait for the next attempt.
    }
  }
  return undefined;
};
