import { defineConfig } from '@playwright/test';
import { chromiumLaunchOptions } from './scripts/chromium.mjs';

const { args, ...launchOptions } = chromiumLaunchOptions();

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  globalSetup: './e2e/exportApp.ts',
  fullyParallel: true,
  // Each worker runs a browser and a service.
  workers: '75%',
  // Generous, so that a busy machine slows the tests down without failing them.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  forbidOnly: Boolean(process.env.CI),
  // A test that passes only on retry is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  reporter: process.env.CI ? 'dot' : 'list',
  use: {
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    // A wrong test id then fails well before the test's timeout.
    actionTimeout: 30_000,
    trace: 'on-first-retry',
    launchOptions: {
      ...launchOptions,
      // A test's page lives for seconds. Optimizing its code costs more time than it saves.
      args: [...args, '--js-flags=--no-maglev,--no-turbofan'],
    },
  },
});
