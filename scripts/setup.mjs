// Runs before anything is installed, so it may only import Node.js built-ins.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from './chromium.mjs';
import { root, run } from './run.mjs';

const fail = (message) => {
  console.error(`\n${message}\n`);
  process.exit(1);
};

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  fail(`Node.js 20.19 or newer is required; found ${process.versions.node}.`);
}

const readLockedPackages = (file) => {
  const path = join(root, file);
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : undefined;
};

const installedLock = 'node_modules/.package-lock.json';
const installed = readLockedPackages(installedLock);
const hasLockedVersions = Object.entries(readLockedPackages('package-lock.json')).every(
  ([path, { version, optional }]) =>
    !path.includes('node_modules/') || optional || installed?.[path]?.version === version,
);

const modifiedAt = (file) => statSync(join(root, file)).mtimeMs;
/** A new patch changes no version. Every install rewrites the installed lock file. */
const hasNewPatch = () =>
  readdirSync(join(root, 'patches')).some(
    (patch) => modifiedAt(`patches/${patch}`) > modifiedAt(installedLock),
  );

if (!hasLockedVersions || hasNewPatch()) {
  console.log('Installing packages …');
  // `npm install` fetches only what changed: two seconds instead of a minute for `npm ci`.
  const command = installed ? ['install', '--no-save'] : ['ci'];
  if (!(await run('npm', [...command, '--no-audit', '--no-fund', '--loglevel=error']))) {
    fail('Installing the packages failed; see the output above.');
  }
}

const installChromium = async () => {
  const mayInstall = process.platform === 'linux' && process.getuid?.() === 0;
  const debian = { DEBIAN_FRONTEND: 'noninteractive' };
  return (
    (mayInstall &&
      existsSync('/usr/bin/apt-get') &&
      (await run('apt-get', ['update', '-qq'])) &&
      (await run('apt-get', ['install', '-y', '-qq', 'chromium'], debian))) ||
    run('playwright', ['install', 'chromium'])
  );
};

const hasPlaywrightChromium = async () => {
  const { chromium } = await import('@playwright/test');
  return existsSync(chromium.executablePath());
};

if (process.argv.includes('--browser') && !findChromium() && !(await hasPlaywrightChromium())) {
  console.log('Installing Chromium for the browser tests …');
  if (!(await installChromium())) {
    fail('The browser tests need Chromium: install it, or set CHROMIUM_PATH.');
  }
}
