type Branch = Record<string, unknown>;

/**
 * Builds a nested object from paths such as "transform[0].translateY", like lodash's function of
 * the same name. A worklet, because animated styles call it on the UI thread.
 */
export const zipObjectDeep = (paths: readonly string[], values: readonly unknown[]): Branch => {
  'worklet';
  const result: Branch = {};
  paths.forEach((path, position) => {
    const keys = path.split(/[.[\]]/).filter((key) => key !== '');
    const last = keys.pop();
    // Paths come from the server: prevent prototype pollution.
    const isUnsafeKey = (key: string) =>
      key === '__proto__' || key === 'constructor' || key === 'prototype';
    if (last === undefined || isUnsafeKey(last) || keys.some(isUnsafeKey)) return;

    let branch = result;
    keys.forEach((key, depth) => {
      const next = branch[key];
      if (typeof next === 'object' && next !== null) {
        branch = next as Branch;
      } else {
        const child = /^\d+$/.test(keys[depth + 1] ?? last) ? [] : {};
        branch[key] = child;
        branch = child as Branch;
      }
    });
    branch[last] = values[position];
  });
  return result;
};
