/*
 * Taps repeatedly on one fixed spot to see what happens when the screen changes under the finger.
 * Each test brings the app to a control, has aimAt measure it once, and then calls the returned
 * function for each tap. Extra taps must count where the customer means them, as on a plus button,
 * and do nothing where they would land on a new control by accident. The interval matters as much
 * as the place: the same taps can be meant at 150 ms and be stray at 300 ms.
 */
import type { Locator, Page } from '@playwright/test';
import { button, launch } from '../steps/phone';
import { addToBasket, payButton, plus, quantity } from '../steps/shop';
import { expect, test } from '../test';

test.use({ viewport: { width: 320, height: 568 } });

/**
 * Returns a function that taps where the control is now, whatever appears there later. The taps carry
 * times of their own, so that a busy machine does not make them look slow.
 */
const aimAt = async (page: Page, target: Locator, interval = 150, fromCentre = 0) => {
  await target.scrollIntoViewIfNeeded();
  // The box is measured in viewport coordinates and not again later, so scrolling has to be
  // finished and the control fully in view.
  await expect(target).toBeInViewport({ ratio: 1 });
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing to tap');
  const point = { x: box.x + box.width / 2 + fromCentre, y: box.y + box.height / 2 };
  // Raw touch events through the DevTools protocol can carry a chosen timestamp. This needs a
  // Chromium browser.
  const devTools = await page.context().newCDPSession(page);
  // The tap that led here is over.
  await page.waitForTimeout(600);
  let timestamp = Date.now() / 1000;
  return async () => {
    // The protocol counts in seconds: an interval of 300 adds 0.3. The page sees taps exactly that
    // far apart, however long the test really takes between them.
    timestamp += interval / 1000;
    const touch = { modifiers: 0, timestamp };
    await devTools.send('Input.dispatchTouchEvent', {
      ...touch,
      type: 'touchStart',
      touchPoints: [point],
    });
    // The end of a touch lists no points, as no finger is left on the screen.
    await devTools.send('Input.dispatchTouchEvent', {
      ...touch,
      type: 'touchEnd',
      touchPoints: [],
    });
  };
};

/**
 * One screen to be impatient on. The members are functions because a page exists only once a test
 * runs.
 */
interface ImpatientTap {
  open: (page: Page) => Promise<unknown>;
  on: (page: Page) => Locator;
  /** What the first tap leads to, and the later ones leave as it is. */
  leadsTo: (page: Page) => Locator;
}

/**
 * The keys complete the test titles, as in "tapping every 150 ms on a tip does not pay it".
 */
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

/**
 * Two screens at three intervals make six tests.
 */
const cases = Object.entries(impatientTaps).flatMap(([name, impatientTap]) =>
  [150, 300, 450].map((interval) => ({ name, interval, ...impatientTap })),
);
for (const { interval, leadsTo, name, on, open } of cases) {
  test(`tapping every ${interval} ms ${name}`, async ({ page }) => {
    await open(page);
    const tapAgain = await aimAt(page, on(page), interval);
    // Taps until the next screen's button is fully in view. The check gets only 1 ms, so that
    // waiting for it does not hold up the next tap; the pause between tries is 50 ms.
    await expect(async () => {
      await tapAgain();
      await expect(leadsTo(page)).toBeInViewport({ ratio: 1, timeout: 1 });
    }).toPass({ intervals: [50] });
    // Two more taps after the new button has appeared. One that got through would send the claim
    // or pay the tip.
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
  // Aimed once, at the closed tile. All five taps go to this spot, although the stepper opens
  // there after the first.
  const tapPlus = await aimAt(page, plus(tile));
  for (let taps = 0; taps < 5; taps++) await tapPlus();
  await expect(quantity(tile)).toHaveText('5');
});

// The side chooses the end of the wide button: 1 is the right, where the plus comes, and -1 the
// left, where the minus comes.
for (const { count, effect, interval, side } of [
  { count: '4', interval: 150, effect: 'count together with the plus that replaces it', side: 1 },
  { count: '1', interval: 300, effect: 'do not press the minus that replaces it', side: -1 },
]) {
  test(`quick taps on "Add" ${effect}`, async ({ page }) => {
    await page.goto('/');
    await page
      .getByTestId('ProductTile.strawberries')
      .first()
      .click({ position: { x: 20, y: 20 } });
    const add = button(page, 'Add');
    await add.waitFor();
    const box = await add.boundingBox();
    // Aims 22 pixels inside that end. With a button 200 wide the offset from the centre is 100 -
    // 22 = 78, to the right or to the left.
    const tapAgain = await aimAt(page, add, interval, side * ((box?.width ?? 0) / 2 - 22));
    await tapAgain();
    await expect(quantity(page.getByTestId('details'))).toHaveText('1');
    // Starts at 1 because one tap is already done. Three more make 4 if they count on the plus, or
    // leave 1 if the minus ignores them.
    for (let taps = 1; taps < 4; taps++) await tapAgain();
    await expect(quantity(page.getByTestId('details'))).toHaveText(count);
  });
}

test('going on with minus removes a product, and opens nothing below it', async ({ page }) => {
  await page.goto('/');
  const tile = page.getByTestId('offers-strawberries');
  await addToBasket(tile, 3);
  const tapMinus = await aimAt(page, tile.getByTestId('ProductTile.DecrementQuantityButton'), 300);
  for (let taps = 0; taps < 3; taps++) await tapMinus();
  await expect(quantity(tile)).toHaveCount(0);
  // The product is at zero and its minus has gone, so these three taps fall on whatever lies there
  // now. They must not open the product's page.
  for (let taps = 0; taps < 3; taps++) await tapMinus();
  await page.waitForTimeout(500);
  await expect(tile).toBeInViewport();
  await expect(quantity(tile)).toHaveCount(0);
});

test('whoever goes on tapping a quantity in the basket is heard', async ({ page }) => {
  await launch(page, 'Basket with everything');
  const row = page.getByTestId('Orderline').filter({ hasText: 'Avocado' });
  const count = row.getByTestId('Orderline.CounterCount');
  await expect(count).toHaveText('3');
  // Aimed at the quantity, not at a button: the stepper opens from here and puts its minus on this
  // spot.
  const tapAgain = await aimAt(page, count, 300);
  await tapAgain();
  // The minus button widens until it lies where the quantity was.
  await expect
    .poll(async () => (await row.getByLabel('One less').boundingBox())?.width)
    .toBeGreaterThanOrEqual(40);
  // This tap falls on the new minus but is still ignored, so the count stays at 3. The one after
  // it is taken as meant, and 3 becomes 2.
  await tapAgain();
  await expect(count).toHaveText('3');
  await tapAgain();
  await expect(count).toHaveText('2');
});

test('two taps on a button that closes a sheet do not press the tab bar', async ({ page }) => {
  await launch(page, 'Top rating');
  const skip = page.getByTestId('PositiveFeedback.SkipButton');
  await skip.waitFor();
  // The sheet closes on the first tap, so the second lands on what was below it. The tab selected
  // at the end shows whether it pressed anything.
  const tapAgain = await aimAt(page, skip);
  await tapAgain();
  await tapAgain();
  await expect(skip).toHaveCount(0);
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Shop');
});
