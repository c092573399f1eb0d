import type { ZMLActionDependencies } from '../ZMLActionDependencies';

/** A host that does nothing but write down what it was asked, in order. */
export const recordingHost = () => {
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
