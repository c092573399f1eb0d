import type { ZMLActionDependencies } from '../types';

/** Action dependencies that record each call as `[name, ...args]`. */
export const createRecordingHost = () => {
  const calls: unknown[][] = [];
  const dependencies = new Proxy({} as ZMLActionDependencies, {
    get:
      (_target, name) =>
      (...args: unknown[]) => {
        calls.push([name, ...args]);
        return 'ignored';
      },
  });
  return { calls, dependencies };
};
