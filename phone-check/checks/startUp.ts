import type { Phone } from '../runtime/Phone';

const moduleBudget = 600;

const forbiddenAtStartUp = {
  Reanimated: /node_modules\/react-native-reanimated\//,
  'A screen': /^modules\/.*Screen(Container)?\.tsx$/,
};

const packageOf = (file: string) =>
  /^.*node_modules\/((?:@[^/]+\/)?[^/]+)|^modules\/([^/]+)/.exec(file)?.slice(1).join('') ??
  'entry';

/** "rxjs 224, react-native 120, …" */
export const countModulesByPackage = ({ evaluatedModules }: Phone): string => {
  const counts = new Map<string, number>();
  for (const name of [...evaluatedModules.keys()].map(packageOf)) {
    counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .map((entry) => entry.join(' '))
    .join(', ');
};

/** Call it after the hand-over, and before any root is mounted. */
export const findStartUpFaults = (phone: Phone): string[] => {
  const { evaluatedModules } = phone;
  const requireChain = (file?: string): string[] =>
    file ? [file, ...requireChain(evaluatedModules.get(file))] : [];

  const faults = Object.entries(forbiddenAtStartUp).flatMap(([name, pattern]) => {
    const file = [...evaluatedModules.keys()].find((candidate) => pattern.test(candidate));
    const chain = requireChain(file).join('\n    required by ');
    return file ? [`${name} is evaluated at start-up: ${chain}`] : [];
  });
  if (evaluatedModules.size >= moduleBudget) {
    const counts = countModulesByPackage(phone);
    faults.push(`Start-up must evaluate fewer than ${moduleBudget} modules: ${counts}`);
  }
  return faults;
};
