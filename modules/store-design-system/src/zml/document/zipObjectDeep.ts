type Branch = Record<string, unknown>;

/**
 * Builds a nested record: the path "transform[0].translateY" leads to an entry of a list. Animations
 * call it on the UI side too.
 */
export const zipObjectDeep = (paths: readonly string[], values: readonly unknown[]): Branch => {
  'worklet';
  const result: Branch = {};
  paths.forEach((path, position) => {
    const steps = path.split(/[.[\]]/).filter((step) => step !== '');
    const last = steps.pop();
    // Documents write the paths, and these steps lead to what all records of the app share.
    const leadsOut = (step: string) =>
      step === '__proto__' || step === 'constructor' || step === 'prototype';
    if (last === undefined || leadsOut(last) || steps.some(leadsOut)) return;

    let branch = result;
    steps.forEach((step, depth) => {
      const next = branch[step];
      if (typeof next === 'object' && next !== null) {
        branch = next as Branch;
      } else {
        const grown = /^\d+$/.test(steps[depth + 1] ?? last) ? [] : {};
        branch[step] = grown;
        branch = grown as Branch;
      }
    });
    branch[last] = values[position];
  });
  return result;
};
