import { test as base, type Locator, type Page } from '@playwright/test';
import { type RunningService, startService } from 'lumtor-service';
import { webDir } from './exportApp';

export { expect } from '@playwright/test';

/**
 * The app ignores taps that follow another one too quickly to be meant for what it has brought under
 * the finger. Playwright's are all meant, so each `click` and `tap` starts a new gesture.
 * `dblclick`, `page.mouse` and `page.touchscreen` are as quick as they look.
 */
const tapDeliberately = (page: Page) => {
  const locators: Locator = Object.getPrototypeOf(page.locator('body'));
  for (const name of ['click', 'tap'] as const) {
    const press = locators[name];
    if (press.name === 'pressDeliberately') continue;
    locators[name] = async function pressDeliberately(this: Locator, options) {
      const endGesture = () => document.dispatchEvent(new PointerEvent('pointercancel'));
      // A frame that is just closing or loading has no taps to forget.
      const frames = this.page().frames();
      await Promise.all(frames.map((frame) => frame.evaluate(endGesture).catch(() => {})));
      await press.call(this, options);
    };
  }
};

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
  page: async ({ page }, use) => {
    tapDeliberately(page);
    await use(page);
  },
  baseURL: async ({ workerService }, use) => use(workerService.url),
});
