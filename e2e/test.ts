import { test as base } from '@playwright/test';
import { type RunningService, startService } from 'lumtor-service';

export { expect } from '@playwright/test';

/** Each worker has a service of its own, which also serves the app; each test finds it fresh. */
export const test = base.extend<{ service: RunningService }, { workerService: RunningService }>({
  workerService: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the parameter's form
    async ({}, use) => {
      const service = await startService({ web: 'dist/web' });
      await use(service);
      await service.close();
    },
    { scope: 'worker' },
  ],
  service: async ({ workerService }, use) => {
    workerService.reset();
    await use(workerService);
  },
  baseURL: async ({ workerService }, use) => use(workerService.url),
});
