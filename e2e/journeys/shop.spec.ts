/*
 * Walks a customer through the shop in a browser, from the basket, recipes and categories to
 * sheets, long pages and tracking. The tests act through locators and read the outcome mostly from
 * the basket badge and the quantities on the tiles. Where the network matters, a test first tells
 * the service fixture how to misbehave, and afterwards asks it which requests or events it
 * received. Those rules and the page listeners are set before the page opens, because its first
 * requests would otherwise slip past them.
 */
import type { Locator } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { scrollTo } from '../steps/phone';
import { badge, plus, quantity } from '../steps/shop';
import { expect, test } from '../test';

/**
 * Shared by the rules that disturb cart requests and by the filter that counts them, so both
 * always mean the same path.
 */
const cartRequest = { method: 'POST', path: 'zml-actions/cart/modify' } as const;

for (const viewport of [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
]) {
  test(`a customer browses, filters and fills the cart at ${viewport.width} × ${viewport.height}`, async ({
    page,
  }) => {
    await page.setViewportSize(viewport);
    await page.goto('/');
    await expect(plus(page.getByTestId('offers-strawberries'))).toBeVisible();
    await expectAccessible(page);

    await (await scrollTo(page, page.getByText('Penne with mozzarella'))).click();
    await page.getByRole('button', { name: 'Add all to basket' }).click();
    // The recipe has to be gone before the badge and the page below are used.
    await expect(page.getByText('Boil the penne')).toBeHidden();
    // Three of the ingredients form a bundle, which takes a euro off.
    await expect(badge(page)).toHaveText(/5[.,]06/);

    await (await scrollTo(page, page.getByTestId('category-fruit'))).click();
    await expect(page.getByTestId('tile-apples')).toBeVisible();
    await expectAccessible(page);
    await page.getByTestId('Filter.cheap').click();
    await expect(page.getByTestId('tile-apples')).toBeHidden();
    // The bananas add 1.59 to the 5.06 from the recipe, which makes 6.65. They also show that the
    // filter hides the apples without emptying the category.
    await plus(page.getByTestId('tile-bananas')).click();
    await expect(badge(page)).toHaveText(/6[.,]65/);

    // A click without a position lands in the centre of the tile. This one lands 30 points from
    // its top left corner, and is expected to open the details.
    await page.getByTestId('tile-bananas').click({ position: { x: 30, y: 30 } });
    await expect(quantity(page.getByTestId('details'))).toHaveText('1');
    await expectAccessible(page);
    await (await scrollTo(page, page.getByText('Back to the shop'))).click();
    await expect(page.getByTestId('category-fruit')).toBeVisible();
  });
}

test('an unavailable product is swapped for an alternative', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Fresh for you')).toBeVisible();
  const asparagus = page.getByTestId('recommended-asparagus');
  await scrollTo(page, page.getByTestId('recommended-apples'));
  await page.getByTestId('recommended-apples').hover();
  // The wheel turns wherever the mouse is, so the hover on a neighbouring product has to come
  // first. The 300 points go sideways, along the row.
  await page.mouse.wheel(300, 0);
  await plus(asparagus).click();
  await asparagus.getByText(/alternative/i).click();
  await page.getByRole('button', { name: 'Choose, Broccoli' }).click();
  await expect(page.getByText('Choose an alternative')).toBeHidden();
  // The badge holds the price of the broccoli alone. Together with the hidden quantity below, it
  // shows that the alternative replaced the asparagus instead of joining it.
  await expect(badge(page)).toHaveText(/1[.,]59/);
  await expect(quantity(asparagus)).toBeHidden();
});

test('the suggestions show their loading and error states, and reload', async ({
  page,
  service,
}) => {
  // The two rules are meant for two successive loads: the first fails, which brings up the Reload
  // button, and the second takes two seconds, which leaves time to see the loading state.
  service.misbehave({ method: 'GET', path: 'pages/recommendations', outcome: 'error' });
  service.misbehave({ method: 'GET', path: 'pages/recommendations', delay: 2000 });
  await page.goto('/');
  await expect(page.getByText('Fresh for you')).toBeVisible();
  await (await scrollTo(page, page.getByRole('button', { name: 'Reload' }))).click();
  await expect(page.getByTestId('recommendations-loading')).toBeVisible();
  await expect(page.getByTestId('recommended-apples')).toBeVisible();
});

test('a sheet that fails to load can be closed', async ({ page, service }) => {
  service.misbehave({ method: 'GET', path: 'pages/meal', outcome: 'error' });
  await page.goto('/?launch=Recipe sheet');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('Fresh for you')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Try again' })).toBeHidden();
});

test('a sheet that never loads can be tapped away', async ({ page, service }) => {
  service.misbehave({ method: 'GET', path: 'pages/meal', outcome: 'silence' });
  await page.goto('/?launch=Recipe sheet');
  const backdrop = page.getByRole('button', { name: 'Close' });
  await backdrop.waitFor();
  // A sheet that is still opening ignores the tap.
  await expect(async () => {
    // An earlier round may have closed the sheet just after its check timed out. Without this
    // condition the next round would wait for a button that is gone.
    if (await backdrop.isVisible()) await backdrop.click({ position: { x: 40, y: 40 } });
    await expect(backdrop).toBeHidden({ timeout: 1000 });
  }).toPass();
  // The press proves that nothing invisible still covers the page; 3.49 is the price of the
  // strawberries alone.
  await plus(page.getByTestId('offers-strawberries')).click();
  await expect(badge(page)).toHaveText(/3[.,]49/);
});

test('a tap beside a sheet returns to the page below', async ({ page }) => {
  await page.goto('/?launch=Alternatives sheet');
  // Waits for the sheet to stop moving; until then it ignores the tap.
  await page.getByText('Choose an alternative').hover();
  await page.getByTestId('BottomSheet.Backdrop').click({ position: { x: 40, y: 40 } });
  await expect(page.getByText('Choose an alternative')).toBeHidden();
  await plus(page.getByTestId('offers-strawberries')).click();
  await expect(badge(page)).toHaveText(/3[.,]49/);
});

test('every press of a burst reaches the service', async ({ page, service }) => {
  // With a delay of 800 ms, a cart request is still under way while the next presses come in.
  service.misbehave({ ...cartRequest, delay: 800 });
  await page.goto('/?launch=Category page');
  const apples = page.getByTestId('tile-apples');
  for (let press = 0; press < 4; press++) await plus(apples).click();
  await expect
    .poll(() => service.received().filter(({ path }) => path === cartRequest.path))
    .toHaveLength(4);
  // After a reload the page has to ask the service again, so the 4 is what the service stored and
  // not a number the page kept in memory.
  await page.reload();
  await expect(quantity(apples)).toHaveText('4');
});

for (const outcome of ['error', 'silence'] as const) {
  test(`a press is rolled back when its request ends in: ${outcome}`, async ({ page, service }) => {
    // The delay leaves time to see the quantity of 1 that the page shows before any answer. As the
    // request takes no effect, the quantity and the badge both have to disappear again.
    service.misbehave({ ...cartRequest, outcome, delay: 1500, takesEffect: false });
    // The clock has to be installed before the page loads, or the page would already hold the real
    // timers.
    await page.clock.install();
    await page.goto('/?launch=Category page');
    const apples = page.getByTestId('tile-apples');
    await plus(apples).click();
    await expect(quantity(apples)).toHaveText('1');
    // A silent request never ends by itself. Two minutes pass at once for the page, so that its
    // own time limit runs out.
    if (outcome === 'silence') await page.clock.fastForward(120_000);
    await expect(quantity(apples)).toBeHidden();
    await expect(badge(page)).toBeHidden();
  });
}

test('a long page recycles its tiles without gaps or stray quantities', async ({ page }) => {
  await page.goto('/?launch=Page of 1,000 tiles');
  await plus(page.getByTestId('tile-0')).click();
  await expect(quantity(page.getByTestId('tile-0'))).toHaveText('1');
  const tiles = page.locator('[data-testid^="tile-"]');
  // Reads all tiles in one call inside the browser, so that they belong to the same moment even
  // while the list recycles them. Only tiles that reach into the band between 48 and 740 count as
  // on screen.
  const tilesOnScreen = () =>
    tiles.evaluateAll((all) =>
      all
        .filter(
          (tile) =>
            tile.getBoundingClientRect().bottom > 48 && tile.getBoundingClientRect().top < 740,
        )
        .map((tile) => ({
          id: tile.getAttribute('data-testid'),
          isApples: tile.querySelector('[data-testid="ProductTile.apples"]') !== null,
          hasQuantity: tile.querySelector('[data-testid="ProductTile.BasketQuantity"]') !== null,
        })),
    );

  await page.mouse.move(8, 300);
  // The steps go from short scrolls to a jump far beyond the mounted tiles, and end with one back
  // up.
  for (const distance of [900, 900, 4000, 40_000, -1500]) {
    const before = (await tilesOnScreen()).map(({ id }) => id);
    await page.mouse.wheel(0, distance);
    // The wheel does not wait for the scrolling to end, so this polls until at least six tiles
    // have appeared that were not on screen before.
    await expect
      .poll(async () => (await tilesOnScreen()).filter(({ id }) => !before.includes(id)).length)
      .toBeGreaterThanOrEqual(6);
    // Tile 0 was given a quantity, and other tiles may show the same product. A quantity is
    // therefore stray only on a tile that does not show apples.
    expect((await tilesOnScreen()).filter((tile) => tile.hasQuantity && !tile.isApples)).toEqual(
      [],
    );
    expect(await tiles.count()).toBeLessThan(30);
  }
});

test('a long page loads each slot once on the way to its end, and retries a failed one', async ({
  page,
  service,
}) => {
  const starts: (string | null)[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith('pages/more-products')) starts.push(searchParams.get('start'));
  });
  // The page grows as its slots load, so one turn of the wheel only reaches the end of what is
  // there. It repeats without a pause until the target shows up.
  const jumpTo = (target: Locator) =>
    expect(async () => {
      await page.mouse.wheel(0, 100_000);
      await expect(target).toBeVisible({ timeout: 100 });
    }).toPass({ intervals: [0] });

  service.misbehave({ method: 'GET', path: 'pages/more-products', outcome: 'error' });
  await page.goto('/?launch=Page of 1,000 tiles');
  await page.getByTestId('tile-0').hover();
  const reload = page.getByRole('button', { name: 'Reload' });
  await jumpTo(reload);
  await reload.click();
  await jumpTo(page.getByTestId('tile-999'));
  // The slot at 20 is asked for twice, as its first request failed, and the next slot starts at
  // 80.
  expect(starts.slice(0, 3)).toEqual(['20', '20', '80']);
  // Exactly one start may occur twice, the retried 20. Any other repeat would make the set smaller
  // still.
  expect(new Set(starts).size).toBe(starts.length - 1);
});

test('the page of mistakes crashes nothing', async ({ page }) => {
  const crashes: Error[] = [];
  // Collects the exceptions that nothing on the page caught. The list is compared at the very end,
  // so that errors from timers and later presses count too.
  page.on('pageerror', (error) => crashes.push(error));
  await page.goto('/?launch=Page of mistakes');
  await expect(page.getByText('Inside an unknown component')).toBeVisible();
  for (const id of ['throws', 'escapes', 'writes', 'timer', 'unknown-action', 'missing-slot']) {
    await page.getByTestId(id).click();
  }
  await expect(page.getByText('The slot failed to load')).toBeVisible();
  for (const id of ['broken-page', 'missing-page']) {
    await page.getByTestId(id).click();
    await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
    await page.goBack();
  }
  await expect(page.getByTestId('throws')).toBeVisible();
  expect(crashes).toEqual([]);
});

test('screen views, impressions and presses reach the collector', async ({ page, service }) => {
  await page.goto('/?launch=Category page');
  await plus(page.getByTestId('tile-bananas')).click();
  // As one line of JSON, an event can be matched by a pattern however deeply its fields are
  // nested. The patterns do rely on the order of those fields.
  const events = () => service.tracked().map((event) => JSON.stringify(event));
  for (const pattern of [
    /screen_view.*category/,
    /VIEW_COMPONENT.*bananas/,
    /generic_action.*bananas/,
  ]) {
    await expect.poll(events, { timeout: 20_000 }).toContainEqual(expect.stringMatching(pattern));
  }
});
