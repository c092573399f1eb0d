let isAutomatic = false;

/** Runs an action that no customer started. Only such actions can repeat without end. */
export const runAutomatically = (run: () => void): void => {
  const wasAutomatic = isAutomatic;
  isAutomatic = true;
  try {
    run();
  } finally {
    isAutomatic = wasAutomatic;
  }
};

export const isRunningAutomatically = (): boolean => isAutomatic;
