import { spawn } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Expo asks nobody and reports nothing. */
export const quietExpo = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const children = new Set();
process.on('exit', () => {
  for (const child of children) child.kill();
});
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

/**
 * Starts a program of the machine or of the installed packages, which ends with this script at the
 * latest. Not by npx: a signal would end npx, and leave the program.
 */
export const start = (command, args, { env, ...options } = {}) => {
  const PATH = [join(root, 'node_modules', '.bin'), process.env.PATH].join(delimiter);
  const child = spawn(command, args, {
    cwd: root,
    shell: process.platform === 'win32',
    ...options,
    env: { ...process.env, PATH, ...env },
  });
  children.add(child);
  child.on('exit', () => children.delete(child));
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
export const run = (command, args, env) => passed(start(command, args, { env, stdio: 'inherit' }));

/** Runs a command beside others; what it said is for whoever waits for it. */
export const runAside = async (command, args, env) => {
  const child = start(command, args, { env, stdio: ['ignore', 'pipe', 'pipe'] });
  const said = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part) => said.push(part));
  const hasPassed = await passed(child);
  return { passed: hasPassed, output: Buffer.concat(said).toString() };
};
