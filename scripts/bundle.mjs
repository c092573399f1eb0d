// Builds what a native host embeds (docs/embedding.md). The JavaScript that the bytecode is
// compiled from stays in --scripts-dir, where the phone check executes it.
import { copyFileSync, mkdirSync, rmSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, relative, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { offlineExpoEnv, root, runBuffered } from './run.mjs';

const bundleNames = { android: 'index.android.bundle', ios: 'main.jsbundle' };

const { values: options } = parseArgs({
  options: {
    platform: { type: 'string', multiple: true, default: Object.keys(bundleNames) },
    'scripts-dir': { type: 'string', default: join(root, '.cache/phone') },
    'scripts-only': { type: 'boolean', default: false },
    'max-workers': { type: 'string' },
  },
});

const packageFile = createRequire(import.meta.url).resolve;

const hermescByOs = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

const runOrExit = async (command, args, env) => {
  const { passed, output } = await runBuffered(command, args, env);
  if (passed) return;
  console.error(output);
  process.exit(1);
};

const createEmptyDir = (dir) => {
  rmSync(dir, { recursive: true, force: true });
  mkdirSync(dir, { recursive: true });
  return dir;
};

/** Not minified, as in React Native's own release builds: Hermes drops local names anyway. */
const bundleScript = (platform, script, assetsDir) =>
  runOrExit(
    'expo',
    [
      ...['export:embed', '--platform', platform, '--entry-file', 'entry/index.ts'],
      ...['--dev', 'false', '--minify', 'false'],
      ...['--bundle-output', script, '--sourcemap-output', `${script}.map`],
      ...(assetsDir ? ['--assets-dest', assetsDir] : []),
      ...(options['max-workers'] ? ['--max-workers', options['max-workers']] : []),
    ],
    offlineExpoEnv,
  );

/** Debug information and function names stay out of the bytecode; the source map has both. */
const compileBytecode = async (script, bundle) => {
  const compilerDir = join(packageFile('hermes-compiler/package.json'), '../hermesc');
  const flags = ['-emit-binary', '-O', '-w', '-output-source-map', '-fstrip-function-names'];
  await runOrExit(join(compilerDir, hermescByOs[process.platform]), [
    ...flags,
    '-out',
    bundle,
    script,
  ]);
  const composeSourceMaps = packageFile('react-native/scripts/compose-source-maps.js');
  const map = `${bundle}.map`;
  await runOrExit('node', [composeSourceMaps, `${script}.map`, map, '-o', map]);
};

/**
 * Android finds a font by its file name, and its italics by the ending `_italic`. iOS goes by the
 * PostScript name, and looks for the italics among the fonts of the same family.
 */
const copyFonts = () => {
  const source = join(packageFile('@expo-google-fonts/inter/package.json'), '..');
  const target = createEmptyDir(join(root, 'dist/fonts'));
  const weights = { Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 };
  for (const [style, weight] of Object.entries(weights)) {
    for (const italic of ['', '_Italic']) {
      const face = `${weight}${style}${italic}`;
      const font = join(source, face, `Inter_${face}.ttf`);
      copyFileSync(font, join(target, `Inter-${style}${italic.toLowerCase()}.ttf`));
    }
  }
  copyFileSync(join(source, 'LICENSE_FONT'), join(target, 'OFL.txt'));
};

const build = async (platform) => {
  const script = resolve(options['scripts-dir'], `${platform}.js`);
  if (options['scripts-only']) return bundleScript(platform, script);

  const outputDir = createEmptyDir(join(root, 'dist', platform));
  const bundle = join(outputDir, bundleNames[platform]);
  await bundleScript(platform, script, platform === 'android' ? join(outputDir, 'res') : outputDir);
  await compileBytecode(script, bundle);
  const megabytes = (statSync(bundle).size / 1e6).toFixed(2);
  console.log(`${relative(root, bundle)}: ${megabytes} MB of bytecode`);
};

console.log('Bundling …');
mkdirSync(options['scripts-dir'], { recursive: true });
// In parallel: the Hermes compiler takes most of the time, and uses one core.
await Promise.all(options.platform.map(build));
if (!options['scripts-only']) copyFonts();
