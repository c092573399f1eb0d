import { expect, type FrameLocator, type Locator, type Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';

/** The app on its own, or in the developer page's frame. */
export type Phone = Page | FrameLocator;

/** Opens the app like a first start on a phone. An uncaught error fails the test. */
export const startApp = async (page: Page) => {
  page.on('pageerror', (error) => {
    throw error;
  });
  await page.goto('/?signedout');
};

/** Opens one of the host's sample launches. */
export const launch = (page: Page, title: string) =>
  page.goto(`/?launch=${encodeURIComponent(title)}`);

/** Screens stay mounted below the top one, and some share their test ids. */
export const find = (phone: Phone, testId: string | RegExp) =>
  phone.getByTestId(testId).filter({ visible: true }).last();

export const tap = (phone: Phone, testId: string | RegExp) => find(phone, testId).click();

export const fill = (phone: Phone, testId: string, text: string) => find(phone, testId).fill(text);

export const button = (phone: Phone | Locator, name: string | RegExp) =>
  phone.getByRole('button', { name, exact: true });

export const field = (phone: Phone, name: string) => phone.getByRole('textbox', { name });

export const heading = (phone: Phone, name: string | RegExp) =>
  phone.getByRole('heading', { name });

const tabs = ['shop', 'basket', 'profile'] as const;

export const openTab = (phone: Phone, tab: (typeof tabs)[number]) =>
  phone.getByRole('tab').nth(tabs.indexOf(tab)).click();

/** Waits for the screen that has this element or test id, and runs axe-core on it. */
export const expectScreen = async (
  page: Page,
  landmark: Locator | string,
  acceptedContrasts: readonly string[] = [],
) => {
  const element = typeof landmark === 'string' ? find(page, landmark) : landmark;
  await expect(element).toBeInViewport({ ratio: 1 });
  await expectAccessible(page, { acceptedContrasts });
};

/** Lists mount only what is near the screen, so Playwright cannot scroll to a far item by itself. */
export const scrollTo = async (page: Page, target: Locator) => {
  await page.mouse.move(8, 300);
  await expect(async () => {
    if (!(await target.isVisible())) await page.mouse.wheel(0, 250);
    await expect(target).toBeVisible({ timeout: 200 });
  }).toPass({ intervals: [0] });
  await target.scrollIntoViewIfNeeded();
  return target;
};
