// What the native host application embeds: one script as Hermes bytecode, and its assets.
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { quietExpo, root, run } from './run.mjs';

const scripts = { ios: 'main.jsbundle', android: 'index.android.bundle' };

for (const [platform, script] of Object.entries(scripts)) {
  const folder = join(root, 'dist', platform);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const bundled = run(
    'npx',
    [
      ...['expo', 'export:embed', '--platform', platform, '--entry-file', 'entry/index.ts'],
      ...['--dev', 'false', '--minify', 'true', '--bytecode'],
      ...['--bundle-output', join(folder, script), '--assets-dest', folder],
    ],
    quietExpo,
  );
  if (!bundled) process.exit(1);
}
