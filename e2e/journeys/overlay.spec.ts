/*
 * Checks what floats above the pages: the bundle cloud, with its progress, drag and dismissal, and
 * the product image that flies to the basket. The cloud tests start through `openCloud`, which
 * waits until the card has come to rest, so that later positions can be compared with a known one.
 * The flight test takes over the page's clock and moves the animation on by hand, measuring its
 * distance to the basket on the way.
 */
import type { Locator, Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { expect, test } from '../test';

const cloud = (page: Page) => page.getByTestId('BundleCloud');
/**
 * The element with the product's id does not contain the button; both sit under the same parent,
 * hence the step up with `..` before searching down again.
 */
const plus = (page: Page, id: string) =>
  page
    .getByTestId(`ProductTile.${id}`)
    .first()
    .locator('..')
    .getByTestId('ProductTile.IncrementQuantityButton');

const openCloud = async (page: Page, launch: string) => {
  await page.goto(`/?locale=en&launch=${encodeURIComponent(launch)}`);
  // The card slides into place, so its position is polled until it rests 50 pixels from the top.
  // Dragging or measuring earlier would start from a moving target.
  await expect.poll(async () => (await cloud(page).boundingBox())?.y).toBe(50);
};

const drag = async (page: Page, target: Locator, dy: number) => {
  const { x = 0, y = 0 } = (await target.boundingBox()) ?? {};
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  // The path is split into eight moves, so that the page sees a gradual drag: a `dy` of -30
  // becomes steps of 3.75 pixels upwards.
  await page.mouse.move(x + 10, y + 10 + dy, { steps: 8 });
  await page.mouse.up();
};

test('the cloud follows a bundle from its page to the savings, then leaves', async ({ page }) => {
  await openCloud(page, 'Bundle in progress');
  await expect(page.getByTestId('BundleCloud.ActiveProduct')).toHaveCount(2);
  await page.getByRole('button', { name: 'View the offer' }).click();

  // The page under the overlay takes touches.
  const stepper = plus(page, 'tomato-sauce');
  await stepper.click();
  await expect(page.getByTestId('BundleCloud.ActiveProduct')).toHaveCount(3);
  await expect(page.getByTestId('BundleCloud.CompletionLabel')).toHaveText(/You saved €\s1!/);
  const card = await cloud(page).boundingBox();
  // The product's button must start below the card's lower edge, which is its top plus its height.
  // Missing boxes count as 0 on the card's side, but fail the check on the button's side.
  expect((await stepper.boundingBox())?.y).toBeGreaterThan((card?.y ?? 0) + (card?.height ?? 0));
  await expect(page.getByTestId('Host.Badge')).toHaveText('€3.37');
  // The completed cloud leaves without any action, after staying for a while, so this wait is
  // given more time.
  await expect(cloud(page)).toBeHidden({ timeout: 10_000 });
});

test('the cloud springs back from a short drag, and a swipe up dismisses it', async ({ page }) => {
  await openCloud(page, 'Multi-buy in progress');
  await expectAccessible(page);
  const button = page.getByRole('button', { name: 'View the offer' });
  await drag(page, button, -30);
  await expect.poll(async () => (await cloud(page).boundingBox())?.y).toBe(50);
  // The drag did not count as a tap, which would have closed the button.
  await expect(button).toBeVisible();
  // The distance that dismisses the cloud lies between the two drags: 30 pixels springs back, 70
  // does not.
  await drag(page, button, -70);
  await expect(cloud(page)).toBeHidden();
});

test("a product's image flies from its tile into the basket", async ({ page }) => {
  // The clock is installed before the page loads, so that the app's timers are under the test's
  // control from the start.
  await page.clock.install();
  await page.goto('/?locale=en');
  const flight = page.getByTestId('FlyToBasket.Article');
  const basket = await page.getByRole('tab', { name: 'Basket' }).locator('svg').boundingBox();
  const distanceToBasket = async () => {
    const box = await flight.boundingBox();
    if (!box || !basket) throw new Error('Nothing to measure');
    // Measures from centre to centre: offsets of 30 and 40 pixels give a distance of 50.
    return Math.hypot(
      box.x + box.width / 2 - basket.x - basket.width / 2,
      box.y + box.height / 2 - basket.y - basket.height / 2,
    );
  };

  const button = plus(page, 'strawberries');
  await button.hover();
  // `pauseAt` needs a moment that is still ahead, so five seconds are added to the page's own
  // time. From here on, time passes only through `runFor`.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
  // Sends the event straight to the button, without the checks and waiting that a real click does
  // first.
  await button.dispatchEvent('click');
  // Time advances in steps of 8 milliseconds until the image exists, so the flight's start is
  // known closely enough for the fixed intervals below: almost there after 425 more, gone after
  // another 50.
  await expect.poll(() => page.clock.runFor(8).then(() => flight.count())).toBe(1);
  expect(await distanceToBasket()).toBeGreaterThan(50);
  await page.clock.runFor(425);
  expect(await distanceToBasket()).toBeLessThan(16);
  await page.clock.runFor(50);
  await expect(flight).toHaveCount(0);
});
