// Executes the phone bundles without a phone. README.md explains the options and the checks.
import { fork, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { checkPlatform } from './checkPlatform';
import { type Platform, platforms } from './runtime/device';

const projectRoot = join(__dirname, '..');

const { values: options } = parseArgs({
  options: {
    platform: { type: 'string' },
    root: { type: 'string' },
    'start-up': { type: 'boolean', default: false },
    verbose: { type: 'boolean', default: false },
    'skip-bundle': { type: 'boolean', default: false },
    'scripts-dir': { type: 'string', default: join(projectRoot, '.cache/phone') },
    'max-workers': { type: 'string' },
  },
});
const scriptsDir = resolve(options['scripts-dir']);

const bundle = (targets: Platform[]) => {
  const args = [
    ...['scripts/bundle.mjs', '--scripts-only', '--scripts-dir', scriptsDir],
    ...targets.flatMap((platform) => ['--platform', platform]),
    ...(options['max-workers'] ? ['--max-workers', options['max-workers']] : []),
  ];
  return spawnSync(process.execPath, args, { cwd: projectRoot, stdio: 'inherit' }).status === 0;
};

const checkInChildProcess = async (platform: Platform) => {
  const child = fork(__filename, [
    ...process.argv.slice(2),
    '--skip-bundle',
    '--platform',
    platform,
  ]);
  const [exitCode] = await once(child, 'exit');
  return exitCode === 0;
};

const main = async () => {
  const targets = platforms.filter((platform) => platform === (options.platform ?? platform));
  const [first] = targets;
  if (!first) throw new Error(`--platform must be ${platforms.join(' or ')}`);
  if (!options['skip-bundle'] && !bundle(targets)) return false;
  if (targets.length > 1)
    return (await Promise.all(targets.map(checkInChildProcess))).every(Boolean);
  return checkPlatform(first, {
    scriptsDir,
    filter: options.root ? new RegExp(options.root, 'i') : undefined,
    startUpOnly: options['start-up'],
    verbose: options.verbose,
  });
};

main().then((passed) => {
  process.exitCode = passed ? 0 : 1;
});
