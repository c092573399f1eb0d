import { spawn } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Expo asks nobody and reports nothing. */
export const quietExpo = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const isWindows = process.platform === 'win32';

const running = new Set();
process.on('exit', () => {
  for (const { pid, isAside } of running) {
    try {
      // A negative number means all that the program has started, too.
      process.kill(isAside && !isWindows ? -pid : pid);
    } catch {
      // It has ended by itself.
    }
  }
});
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

/**
 * Starts a program of the machine or of the installed packages; it ends with this script at the
 * latest. Not by npx: a signal would end npx, and leave the program.
 */
const start = (command, args, env, isAside) => {
  const PATH = [join(root, 'node_modules', '.bin'), process.env.PATH].join(delimiter);
  const child = spawn(command, args, {
    cwd: root,
    detached: isAside && !isWindows,
    env: { ...process.env, PATH, ...env },
    shell: isWindows,
    stdio: isAside ? ['ignore', 'pipe', 'pipe'] : 'inherit',
  });
  const entry = { pid: child.pid, isAside };
  child.on('spawn', () => running.add(entry));
  child.on('exit', () => running.delete(entry));
  return child;
};

/** Gives whether the program went well. */
const passed = (child) =>
  new Promise((resolve) => {
    child.on('error', (error) => {
      console.error(error.message);
      resolve(false);
    });
    child.on('close', (code) => resolve(code === 0));
  });

/** Runs a command where everybody can see it. */
export const run = (command, args, env) => passed(start(command, args, env, false));

/** Runs a command beside others, and hands on what it says. */
export const startAside = (command, args, env, onText) => {
  const child = start(command, args, env, true);
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', onText);
  return passed(child);
};

/** The same for a command that ends: what it said is for whoever waits for it. */
export const runAside = async (command, args, env) => {
  let output = '';
  const hasPassed = await startAside(command, args, env, (text) => {
    output += text;
  });
  return { passed: hasPassed, output };
};
