import { test as base, type Locator, type Page } from '@playwright/test';
import { type RunningService, startService } from 'lumtor-service';
import { webDir } from './exportApp';

export { expect } from '@playwright/test';

/**
 * The app ignores taps that come too soon to be meant for what the tap before has brought under the
 * finger. People look first, but Playwright would be there within milliseconds. So a `click` or `tap`
 * on another element than the last one makes the app forget the taps before it.
 *
 * That leaves out whatever the app wrongly ignores when people go from one control to the next without
 * a pause. `journeys/doubleTap.spec.ts` tests this with real touches. Repeated taps on one element,
 * `dblclick`, `check`, `page.mouse` and `page.touchscreen` are as quick as they look.
 */
const lookBeforeTapping = (page: Page) => {
  const locators: Locator = Object.getPrototypeOf(page.locator('body'));
  for (const name of ['click', 'tap'] as const) {
    const press = locators[name];
    if (press.name === 'pressAfterLooking') continue;
    locators[name] = async function pressAfterLooking(this: Locator, options) {
      const isRepeated = await this.evaluate(
        (element) => {
          const page = document as Document & { latestTarget?: unknown };
          const isLatest = page.latestTarget === element;
          page.latestTarget = element;
          return isLatest;
        },
        undefined,
        { timeout: options?.timeout },
      );
      if (!isRepeated) {
        const endGesture = () => document.dispatchEvent(new PointerEvent('pointercancel'));
        // A frame that is just closing or loading has no taps to forget.
        const frames = this.page().frames();
        await Promise.all(frames.map((frame) => frame.evaluate(endGesture).catch(() => {})));
      }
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
    lookBeforeTapping(page);
    await use(page);
  },
  baseURL: async ({ workerService }, use) => use(workerService.url),
});
