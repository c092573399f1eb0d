/*
 * Opens prepared baskets by name and checks how they react to swipes, presses, scrolling and
 * narrow screens. Each test starts with open, which returns once the totals are in view and the
 * list stands still, so that positions measured afterwards hold. Rows are found by their text,
 * swiped with the mouse and measured by their left edge. Where an animation may still run, the
 * checks poll instead of reading a value once.
 */
import type { Locator, Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { drag as dragByTouch } from '../pages/fixtures';
import { button, openTab } from '../steps/phone';
import { addToBasket } from '../steps/shop';
import { expect, test } from '../test';

test.use({ locale: 'de-DE', viewport: { width: 375, height: 812 } });
test.describe.configure({ timeout: 90_000 });

/** Resolves once the list has neither grown nor scrolled for ten frames. */
const cameToRest = (list: Locator) =>
  list.evaluate(async (element) => {
    // Height and scroll position form one string, so a change in either counts as movement.
    const measure = () => `${element.scrollHeight} ${element.scrollTop}`;
    // A single moving frame sets the count back to zero: nine still frames and one change mean ten
    // more to wait. The loop has no limit of its own, so a list that never rests runs into the
    // test's timeout.
    for (let stillFrames = 0; stillFrames < 10; ) {
      const before = measure();
      await new Promise(requestAnimationFrame);
      stillFrames = measure() === before ? stillFrames + 1 : 0;
    }
  });

const open = async (page: Page, launch = 'Basket with everything') => {
  await page.goto(`/?launch=${encodeURIComponent(launch)}`);
  // Start-up and several batches of rows come first, which takes long on a busy machine.
  await expect(page.getByTestId('Generic.TotalsSection.ToPaySection')).toBeInViewport({
    timeout: 25_000,
  });
  // The list opens with an animated scroll to its end.
  await cameToRest(page.getByTestId('Basket.List'));
};

/**
 * The name may be any part of the row's text, so it has to be one that a single row contains.
 */
const rowOf = (page: Page, name: string) => page.getByTestId('Orderline').filter({ hasText: name });

/**
 * Rounding hides fractions of a pixel. A row without a box gives NaN, which equals neither 0 nor
 * -100, so a missing row cannot pass for a resting one.
 */
const leftOf = async (row: Locator) => Math.round((await row.boundingBox())?.x ?? Number.NaN);

/** Drags and comes to rest before letting go, so that only the distance counts. */
const drag = async (page: Page, row: Locator, distance: number) => {
  // The mouse works with window coordinates, so the row must be in view before its box is read.
  await row.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const box = await row.boundingBox();
  // The start leaves room in a window 375 px wide: a drag of -240 runs from 340 to 100, one of 120
  // from 120 to 240. The height is 20 px below the row's top edge.
  const [startX, y] = [distance < 0 ? 340 : 120, (box?.y ?? 0) + 20];
  await page.mouse.move(startX, y);
  await page.mouse.down();
  await page.mouse.move(startX + distance, y, { steps: 10 });
  // Four moves of one pixel, 60 ms apart, bring the speed close to zero. The last offset is 0, so
  // the drag ends at exactly the given distance.
  for (const jitter of [1, 0, 1, 0]) {
    // Part of the gesture: velocity is measured against the clock.
    await page.waitForTimeout(60);
    await page.mouse.move(startX + distance + jitter, y);
  }
  await page.mouse.up();
};

test('a short swipe reveals the delete button, and a long one deletes a whole bundle', async ({
  page,
}) => {
  await open(page);
  const water = rowOf(page, 'Sprudelwasser');
  await drag(page, water, -90);
  // The row was dragged by 90 px but settles at -100, so it snaps to a fixed open position.
  await expect.poll(() => leftOf(water)).toBe(-100);
  // From -100, a drag of 120 would end at 20. The row must stop at 0 instead.
  await drag(page, water, 120);
  await expect.poll(() => leftOf(water)).toBe(0);
  await drag(page, water, -90);
  // The second click hits the row that moves up. It must not open the product.
  await page.getByRole('button', { name: 'Löschen' }).dblclick();
  await expect(water).toHaveCount(0);

  // This drag is long enough to delete without the button. The mozzarella is in the same bundle as
  // the penne, so it has to disappear too.
  await drag(page, rowOf(page, 'Penne'), -240);
  await expect(rowOf(page, 'Mozzarella')).toHaveCount(0);
  // Nothing has opened a product, neither a click nor the end of a drag.
  await expect(page.getByTestId('Basket.CheckoutButton')).toBeVisible();
});

test('the stepper changes the cart, offers to delete the last one, and collapses', async ({
  page,
}) => {
  await open(page);
  const juice = rowOf(page, 'Orangensaft');
  const count = juice.getByTestId('Orderline.CounterCount');
  const toPay = page.getByTestId('Generic.TotalsSection.ToPaySection');
  const before = await toPay.innerText();

  await count.click();
  await juice.getByRole('button', { name: 'Eins mehr' }).click();
  await expect(count).toHaveText('2');
  // The earlier text was read with innerText. Comparing in the same way keeps differences in
  // hidden text or white space from counting as a new total.
  await expect(toPay).not.toHaveText(before, { useInnerText: true });
  await expect(juice.getByRole('img', { name: '5 € 18' })).toBeVisible();

  await count.click();
  await juice.getByRole('button', { name: 'Eins weniger' }).click();
  await expect(count).toHaveText('1');
  const minus = juice.getByRole('button', { name: 'Eins weniger' });
  // The position is read once and used as plain coordinates, because a locator would follow the
  // button when the row slides away. Without a box, both fall back to 0, the press misses the
  // button and the check below fails.
  const { x = 0, y = 0 } = (await minus.boundingBox()) ?? {};
  // The second press hits the row, since the first one moves it. It must not open the product.
  await page.mouse.dblclick(x + 20, y + 16);
  // At a count of one, the minus does not remove the product. It slides the row open as a short
  // swipe does, and the total stays as it was.
  await expect.poll(() => leftOf(juice)).toBe(-100);
  await expect(toPay).toHaveText(before, { useInnerText: true });
});

test('a long name stays in view beside an open stepper', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await open(page);
  const yoghurt = rowOf(page, 'Joghurt');
  await yoghurt.getByTestId('Orderline.CounterCount').click();
  // A ratio of 1 demands that the whole button is in view, not just an edge of it.
  await expect(yoghurt.getByRole('button', { name: 'Eins mehr' })).toBeInViewport({ ratio: 1 });
  const rightEdge = () =>
    yoghurt.getByTestId('Orderline.ArticleName').evaluate((name) => {
      // A range measures the text itself. The element's own box can be wider or narrower than the
      // letters in it.
      const range = document.createRange();
      range.selectNodeContents(name);
      return range.getBoundingClientRect().right;
    });
  await expect.poll(rightEdge).toBeLessThan(320);
});

for (const viewport of [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
]) {
  test(`at ${viewport.width} px, no label, subtitle or title runs into a price`, async ({
    page,
  }) => {
    await page.setViewportSize(viewport);
    await open(page);
    // Rows arrive in batches, and an empty list would have no overlaps. This row need not be in
    // view, only rendered.
    await expect(rowOf(page, 'Erdbeeren')).toBeAttached();

    // Returns the texts that run into a price, so a failure names them.
    const findOverlaps = () =>
      page
        .locator('[data-testid="Orderline"], [data-testid="Basket.CheckoutButton"]')
        .evaluateAll((rows) =>
          rows.flatMap((row) => {
            const prices = [...row.querySelectorAll('[role="img"][aria-label]')];
            // Texts inside a price are left out, since they would overlap with their own price.
            const texts = [...row.querySelectorAll('[dir="auto"]')].filter(
              (text) => !prices.some((price) => price.contains(text)),
            );
            return texts.flatMap((text) => {
              const range = document.createRange();
              range.selectNodeContents(text);
              // Text that is cut off still has its full length in the range, so the element's box
              // limits what counts as visible.
              const clip = text.getBoundingClientRect();
              // Lines are compared one by one. A single box around a wrapped text would also cover
              // the empty space after a short line.
              const overlaps = [...range.getClientRects()].some((line) =>
                prices.some((price) => {
                  const { left, top, bottom } = price.getBoundingClientRect();
                  // Line boxes are a few pixels higher than their glyphs.
                  const lineBottom = Math.min(line.bottom, clip.bottom) - 5;
                  // A text at the height of a price must end to the left of it. With a price
                  // starting at 240, a line ending at 250 overlaps and one ending at 240 does not.
                  // Lines entirely above or below the price do not count.
                  return (
                    Math.min(line.right, clip.right) > left && lineBottom > top && line.top < bottom
                  );
                }),
              );
              return overlaps ? [text.textContent] : [];
            });
          }),
        );
    await expect.poll(findOverlaps).toEqual([]);
    // The crossed-out price is faint on purpose.
    await expectAccessible(page, { acceptedContrasts: ['#c9c6c3 on #ffffff'] });
  });
}

test('opening the deposit leaves its header where it was', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await open(page);
  const header = page.getByTestId('Generic.TotalsSection.DepositSection');
  const before = await header.boundingBox();
  await header.click();
  await expect(page.getByText('Flaschen und Kästen')).toBeInViewport();
  // Opening the section may move the list for a while, so the header is measured only after it has
  // come to rest.
  await cameToRest(page.getByTestId('Basket.List'));
  expect((await header.boundingBox())?.y).toBe(before?.y);
});

test('after a product, another tab or a smaller window, the basket is where it was', async ({
  page,
}) => {
  await open(page, 'Basket ready for checkout');
  const list = page.getByTestId('Basket.List');
  // Waits for rest before reading, so that no position from the middle of a scroll is compared.
  const getPlace = async () => {
    await cameToRest(list);
    return list.evaluate((element) => element.scrollTop);
  };
  // A scroll by script or a new basket would keep it at its end. A finger ends that.
  await dragByTouch(page, [150, 300], [0, 200], 100);
  // The first drag moved 200 px away from the end. This one is twice as long, so it reaches the
  // end again.
  await dragByTouch(page, [150, 600], [0, -400], 100);
  const end = await getPlace();
  await expect(page.getByTestId('Basket.Footer')).toBeInViewport({ ratio: 1 });

  const water = await rowOf(page, 'Sprudelwasser').boundingBox();
  await page.touchscreen.tap(120, (water?.y ?? 0) + 20);
  await button(page, 'Zurück').click();
  expect(await getPlace()).toBe(end);
  await openTab(page, 'shop');
  await openTab(page, 'basket');
  expect(await getPlace()).toBe(end);

  await dragByTouch(page, [150, 300], [0, 150], 100);
  const middle = await getPlace();
  // The list must be clearly away from its end. Otherwise a list that merely sticks to its end
  // would pass the check after the resize.
  expect(middle).toBeLessThan(end - 100);
  // As Android does for a keyboard above the basket.
  await page.setViewportSize({ width: 375, height: 532 });
  expect(await getPlace()).toBe(middle);
});

test('the price badge shows away from the totals, the minimum order message at them', async ({
  page,
}) => {
  await open(page);
  // The opacity is set on the parent of the price, hence the step up.
  const badge = page.getByTestId('Basket.CheckoutButton.TotalPrice').locator('..');
  // The basket opens at its end, where the totals are in view and the badge would repeat them.
  await expect(badge).toHaveCSS('opacity', '0');
  await page.getByTestId('Basket.List').evaluate((list) => {
    list.scrollTop = 0;
  });
  await expect(badge).toHaveCSS('opacity', '1');

  await open(page, 'Basket below the minimum');
  const message = page.getByTestId('Basket.MinimumOrderValueError');
  await page.getByTestId('Basket.CheckoutButton').click();
  await expect(message).toHaveCSS('opacity', '1');
  // A press scrolls back to the message, which is why nothing else happens.
  await page.getByTestId('Basket.List').evaluate((list) => {
    list.scrollTop = 0;
  });
  await expect(message).toHaveCSS('opacity', '0');
  await page.getByTestId('Basket.CheckoutButton').click();
  await expect(message).toHaveCSS('opacity', '1');
});

test('the price badge is back once products were added below the end', async ({ page }) => {
  await open(page, 'Basket ready for checkout');
  const list = page.getByTestId('Basket.List');
  // A finger ends the automatic scroll to the end.
  await dragByTouch(page, [150, 300], [0, 200], 100);
  await dragByTouch(page, [150, 600], [0, -400], 100);
  await cameToRest(list);
  const badge = page.getByTestId('Basket.CheckoutButton.TotalPrice').locator('..');
  await expect(badge).toHaveCSS('opacity', '0');
  const end = await list.evaluate((element) => element.scrollTop);

  await openTab(page, 'shop');
  await addToBasket(page.getByTestId('offers-strawberries'), 1);
  await addToBasket(page.getByTestId('offers-oat-drink'), 1);
  await openTab(page, 'basket');
  await expect(badge).toHaveCSS('opacity', '1');
  // The two new products make the list longer, but the scroll position stays the same number. What
  // was the end now lies above the new one, which is why the badge is back.
  expect(await list.evaluate((element) => element.scrollTop)).toBe(end);
});

test('a long title makes room for the price badge', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await open(page, 'Basket added to a delivery');
  await page.getByTestId('Basket.List').evaluate((list) => {
    list.scrollTop = 0;
  });
  const badge = page.getByTestId('Basket.CheckoutButton.TotalPrice').locator('..');
  await expect(badge).toHaveCSS('opacity', '1');
  const title = await page.getByText('Zur Bestellung hinzufügen').boundingBox();
  expect(title?.height).toBeLessThan(30);
  // The title's right edge is its left edge plus its width. If the badge has no box, the limit
  // becomes 0 and the check fails.
  expect((title?.x ?? 0) + (title?.width ?? 0)).toBeLessThan((await badge.boundingBox())?.x ?? 0);
});
