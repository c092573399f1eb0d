// What the native host application embeds: one script as Hermes bytecode, and its assets.
import { mkdirSync, rmSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { quietExpo, root, runAside } from './run.mjs';

const scripts = { ios: 'main.jsbundle', android: 'index.android.bundle' };

const bundle = async ([platform, script]) => {
  const folder = join(root, 'dist', platform);
  const file = join(folder, script);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const { passed, output } = await runAside(
    'expo',
    [
      ...['export:embed', '--platform', platform, '--entry-file', 'entry/index.ts'],
      ...['--dev', 'false', '--minify', 'true', '--bytecode'],
      ...['--bundle-output', file, '--assets-dest', folder],
    ],
    quietExpo,
  );
  if (!passed) {
    console.error(output);
    process.exit(1);
  }
  console.log(`${relative(root, file)}  ${(statSync(file).size / 1e6).toFixed(1)} MB`);
};

console.log('Bundling …');
// Side by side: the bytecode takes most of the time, and its compiler one processor.
await Promise.all(Object.entries(scripts).map(bundle));
