// Plain Node.js: runs before anything is installed.
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from './chromium.mjs';
import { root, run } from './run.mjs';

const packagesOf = (file) => {
  const path = join(root, file);
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : {};
};

/** Whether node_modules holds just what the lock file names. */
const isInstalled = () => {
  const installed = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, { version, optional }]) =>
      !path.includes('node_modules/') || optional || installed[path]?.version === version,
  );
};

const fail = (message) => {
  console.error(`\n${message}\n`);
  process.exit(1);
};

if (!isInstalled()) {
  console.log('Installing packages …');
  if (!(await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']))) {
    fail('The packages could not be installed: see above.');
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
    fail('The browser tests need Chromium: install it, or name one in CHROMIUM_PATH.');
  }
}
