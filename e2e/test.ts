import { test as base } from '@playwright/test';
import { type RunningService, startService } from 'lumtor-service';
import { webDir } from './exportApp';

export { expect } from '@playwright/test';

/** Each worker starts its own service, which also serves the app. It is reset before each test. */
export const test = base.extend<{ service: RunningService }, { workerService: RunningService }>({
  workerService: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright requires a destructuring pattern
    async ({}, use) => {
      const service = await startService({ web: webDir });
      await use(service);
      await service.close();
    },
    { scope: 'worker' },
  ],
  service: [
    async ({ workerService }, use) => {
      workerService.reset();
      await use(workerService);
    },
    { auto: true },
  ],
  baseURL: async ({ workerService }, use) => use(workerService.url),
});
