import { defineConfig } from '@playwright/test';
import { chromiumLaunchOptions } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  globalSetup: './e2e/exportApp.ts',
  fullyParallel: true,
  // The tests wait for animations more than they compute.
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  // A test that passes only on retry is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  reporter: process.env.CI ? 'dot' : 'list',
  use: {
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    trace: 'on-first-retry',
    launchOptions: chromiumLaunchOptions(),
  },
});
