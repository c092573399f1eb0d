// The import rules that Biome cannot express. Usage: node scripts/checkImports.mjs [project root]
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve, sep } from 'node:path';
import { parse } from '@babel/parser';

const root = resolve(process.argv[2] ?? '.');

/** Product code imports only packages of a lower rank. */
const ranks = [
  /^store-platform$/,
  /^store-core$/,
  /^store-design-system$/,
  /^store-app-kit$/,
  /^store-(basket|profile|gifts)$/,
  /^store-page-platform$/,
  /^store-.+-miniapp$/,
];
const rankOf = (name) => ranks.findIndex((pattern) => pattern.test(name));

const sourceFolders = ['modules', 'host', 'service', 'entry', 'playground', 'e2e', 'phone-check'];
const platformSuffix = /\.(web|android|ios)(?=\.tsx?$)/;
const isTestCode = (file) =>
  /\.(test|bench)\.tsx?$|\/testing\/|^modules\/store-testing\//.test(file);

/** The workspace package that holds a file, without its "lumtor-" prefix. */
const packageOf = (file) =>
  /^(?:modules\/([^/]+)|(host|service))(?:\/|$)/.exec(file)?.slice(1).join('');

const fromRoot = (path) => relative(root, path).split(sep).join('/');

const listSources = (folder) =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return entry.name === 'node_modules' ? [] : listSources(path);
    return /(?<!\.d)\.tsx?$/.test(entry.name) ? [fromRoot(path)] : [];
  });

const parseFile = (file) =>
  parse(readFileSync(join(root, file), 'utf8'), {
    sourceType: 'module',
    createImportExpressions: true,
    plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'],
  }).program;

/** Every specifier of `import`, `export … from`, `import()` and `require()`. */
const findImports = (node, found = []) => {
  const specifier = node.callee?.name === 'require' ? node.arguments[0] : node.source;
  if (specifier?.type === 'StringLiteral') found.push(specifier);
  for (const child of Object.values(node).flat()) {
    if (typeof child?.type === 'string') findImports(child, found);
  }
  return found;
};

const hasEntryPoint = (name, subpath) => {
  const manifest = [join(root, 'modules', name), join(root, name)]
    .map((folder) => join(folder, 'package.json'))
    .find(existsSync);
  return Boolean(manifest && JSON.parse(readFileSync(manifest, 'utf8')).exports?.[`.${subpath}`]);
};

const mayImport = (file, target) => {
  const own = packageOf(file);
  if (own === 'service') return false;
  if (isTestCode(file)) return !(own?.startsWith('store-') && target.endsWith('-miniapp'));
  if (own === 'host') return target === 'store-platform';
  if (own) return rankOf(target) >= 0 && rankOf(target) < rankOf(own);
  // The browser's entry also starts the stand-in host.
  if (file.startsWith('entry/'))
    return rankOf(target) >= 0 || (target === 'host' && file.includes('.web.'));
  return true;
};

const checkImport = (file, specifier) => {
  if (specifier.startsWith('.')) {
    const target = fromRoot(resolve(root, dirname(file), specifier));
    if (packageOf(target) !== packageOf(file))
      return 'crosses a package boundary by a relative path';
    if (file.startsWith('entry/') && target.startsWith('e2e/')) return 'imports from the tests';
    return undefined;
  }
  const [, target, subpath] = /^lumtor-([^/]+)(.*)$/.exec(specifier) ?? [];
  if (!target) return undefined;
  if (subpath && !hasEntryPoint(target, subpath)) return "bypasses the package's index";
  return mayImport(file, target) ? undefined : 'is not allowed by the ranks in ARCHITECTURE.md';
};

/** Runtime exports only: TypeScript takes the types from the file without a platform suffix. */
const findExports = (program) =>
  program.body.flatMap(({ type, exportKind, declaration, specifiers }) => {
    if (type === 'ExportDefaultDeclaration') return ['default'];
    if (type !== 'ExportNamedDeclaration' || exportKind === 'type') return [];
    if (declaration) return (declaration.declarations ?? [declaration]).map(({ id }) => id.name);
    return specifiers.filter((one) => one.exportKind !== 'type').map((one) => one.exported.name);
  });

const checkTwin = (file, program) => {
  const base = file.replace(platformSuffix, '').replace(/x$/, '');
  const sibling = [base, `${base}x`].find((path) => existsSync(join(root, path)));
  if (!sibling) return [];
  const exported = findExports(program);
  return findExports(parseFile(sibling))
    .filter((name) => !exported.includes(name))
    .map((name) => `${file}: does not export ${name}, which ${sibling} does`);
};

const checkFile = (file) => {
  const program = parseFile(file);
  const importProblems = findImports(program).flatMap(({ value, loc }) => {
    const problem = checkImport(file, value);
    return problem ? [`${file}:${loc.start.line}: '${value}' ${problem}`] : [];
  });
  return [...importProblems, ...(platformSuffix.test(file) ? checkTwin(file, program) : [])];
};

const problems = sourceFolders
  .map((folder) => join(root, folder))
  .filter(existsSync)
  .flatMap(listSources)
  .flatMap(checkFile);

for (const problem of problems) console.error(problem);
if (problems.length > 0) process.exitCode = 1;
