import { spawn } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Keeps the Expo CLI off the network. */
export const offlineExpoEnv = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const isWindows = process.platform === 'win32';

const children = new Set();
process.on('exit', () => {
  for (const { pid, inBackground } of children) {
    try {
      // A negative pid signals the whole process group.
      process.kill(inBackground && !isWindows ? -pid : pid);
    } catch {
      // It has already exited.
    }
  }
});
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

/**
 * Spawns a command from node_modules/.bin or the PATH, and kills it when this script exits.
 * Not through npx, which does not forward signals.
 */
const spawnChild = (command, args, env, inBackground) => {
  const PATH = [join(root, 'node_modules', '.bin'), process.env.PATH].join(delimiter);
  const child = spawn(command, args, {
    cwd: root,
    detached: inBackground && !isWindows,
    env: { ...process.env, PATH, ...env },
    shell: isWindows,
    stdio: inBackground ? ['ignore', 'pipe', 'pipe'] : 'inherit',
  });
  const entry = { pid: child.pid, inBackground };
  child.on('spawn', () => children.add(entry));
  child.on('exit', () => children.delete(entry));
  return child;
};

const succeeds = (child) =>
  new Promise((resolve) => {
    child.on('error', (error) => {
      console.error(error.message);
      resolve(false);
    });
    child.on('close', (code) => resolve(code === 0));
  });

/** Runs a command with inherited stdio. Resolves to whether it exited with 0. */
export const run = (command, args, env) => succeeds(spawnChild(command, args, env, false));

/** Like `run`, but streams stdout and stderr to `onOutput`. */
export const runInBackground = (command, args, env, onOutput) => {
  const child = spawnChild(command, args, env, true);
  for (const stream of [child.stdout, child.stderr])
    stream.setEncoding('utf8').on('data', onOutput);
  return succeeds(child);
};

/** Like `run`, but collects the output. Resolves to `{ passed, output }`. */
export const runBuffered = async (command, args, env) => {
  let output = '';
  const passed = await runInBackground(command, args, env, (chunk) => {
    output += chunk;
  });
  return { passed, output };
};
