import type { Locator, Page } from '@playwright/test';
import { button, launch } from '../steps/phone';
import { payButton, plus, quantity } from '../steps/shop';
import { expect, test } from '../test';

test.use({ viewport: { width: 320, height: 568 } });

/**
 * Returns a function that taps where the control is now, whatever appears there later. The taps carry
 * times of their own, 150 ms apart, so that a busy machine does not make them look slow.
 */
const aimAt = async (page: Page, target: Locator) => {
  await target.scrollIntoViewIfNeeded();
  await expect(target).toBeInViewport({ ratio: 1 });
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing to tap');
  const point = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const devTools = await page.context().newCDPSession(page);
  // The tap that led here is over.
  await page.waitForTimeout(600);
  let timestamp = Date.now() / 1000;
  return async () => {
    timestamp += 0.15;
    const touch = { modifiers: 0, timestamp };
    await devTools.send('Input.dispatchTouchEvent', {
      ...touch,
      type: 'touchStart',
      touchPoints: [point],
    });
    await devTools.send('Input.dispatchTouchEvent', {
      ...touch,
      type: 'touchEnd',
      touchPoints: [],
    });
  };
};

interface ImpatientTap {
  open: (page: Page) => Promise<unknown>;
  on: (page: Page) => Locator;
  /** What the first tap leads to, and the later ones leave as it is. */
  leadsTo: (page: Page) => Locator;
}

const impatientTaps: Record<string, ImpatientTap> = {
  'on the missing articles sends no claim': {
    async open(page) {
      await launch(page, 'Missing article');
      await page.getByTestId('ArticleSelection.Row.milk').last().getByText('Semi').click();
      await page.getByTestId('QuantitySelection.Button.2').click();
    },
    on: (page) => button(page, 'Next'),
    leadsTo: (page) => button(page, 'Send'),
  },
  'on a tip does not pay it': {
    async open(page) {
      await launch(page, 'Tip the driver');
      await button(page, '€2').click();
    },
    on: (page) => button(page, 'Send'),
    leadsTo: (page) => payButton(page),
  },
};

for (const [name, { leadsTo, on, open }] of Object.entries(impatientTaps)) {
  test(`tapping again and again ${name}`, async ({ page }) => {
    await open(page);
    const tapAgain = await aimAt(page, on(page));
    await expect(async () => {
      await tapAgain();
      await expect(leadsTo(page)).toBeInViewport({ ratio: 1, timeout: 1 });
    }).toPass({ intervals: [50] });
    await tapAgain();
    await tapAgain();
    // Long enough for the next screen, if a tap had opened it.
    await page.waitForTimeout(500);
    await expect(leadsTo(page)).toBeInViewport({ ratio: 1 });
  });
}

test('five quick taps on plus are five, while the stepper opens under the finger', async ({
  page,
}) => {
  await page.goto('/');
  const tile = page.getByTestId('offers-strawberries');
  const tapPlus = await aimAt(page, plus(tile));
  for (let taps = 0; taps < 5; taps++) await tapPlus();
  await expect(quantity(tile)).toHaveText('5');
});
