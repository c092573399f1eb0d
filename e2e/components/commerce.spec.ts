import { expect, test } from '../test';

test.beforeEach(({ page }) => page.goto('/?components=commerce'));

test('plus updates the count in every tile of the product, and opens none of them', async ({
  page,
}) => {
  const tiles = page.getByTestId('Tiles');
  const counts = tiles.getByTestId('ProductTile.BasketQuantity');
  await expect(counts).toHaveText(['3']);
  await tiles.getByRole('button', { exact: true, name: 'Eins mehr' }).nth(1).click();
  await expect(counts).toHaveText(['3', '1', '1']);
  // A press between the buttons does not open the tile either.
  await counts.nth(1).click();
  await expect(tiles.getByText('Geöffnet')).toHaveCount(0);
  await tiles.getByText('milk').click();
  await expect(tiles.getByText('Geöffnet')).toHaveCount(1);
});

test('a tile with a stepper is a link that opens by keyboard, and no <button> is nested', async ({
  page,
}) => {
  const tiles = page.getByTestId('Tiles');
  await tiles.getByRole('link').filter({ hasText: 'milk' }).first().press('Enter');
  await expect(tiles.getByText('Geöffnet')).toHaveCount(1);
  // Invalid HTML, which React reports as an error in development.
  await expect(page.locator('button button')).toHaveCount(0);
});

test('a stepper works by keyboard, announces its count, and moves the focus when minus unmounts', async ({
  page,
}) => {
  const tiles = page.getByTestId('Tiles');
  const plus = tiles.getByTestId('ProductTile.IncrementQuantityButton').nth(1);
  await plus.press('Enter');
  await expect(page.getByText('1 im Warenkorb')).toBeAttached();
  await expect(plus).toBeFocused();
  await tiles.getByTestId('ProductTile.DecrementQuantityButton').nth(1).press('Space');
  await expect(tiles.getByTestId('ProductTile.BasketQuantity')).toHaveCount(1);
  await expect(plus).toBeFocused();
});

test('a quick second press on minus does not open the tile below it', async ({ page }) => {
  const tiles = page.getByTestId('Tiles');
  const counts = tiles.getByTestId('ProductTile.BasketQuantity');
  await tiles.getByTestId('ProductTile.IncrementQuantityButton').nth(1).click();
  await expect(counts).toHaveText(['3', '1', '1']);
  const box = await tiles.getByTestId('ProductTile.DecrementQuantityButton').nth(1).boundingBox();
  if (!box) throw new Error('The button is not visible');
  await page.mouse.dblclick(box.x + box.width / 2, box.y + box.height / 2);
  await expect(counts).toHaveText(['3']);
  await expect(tiles.getByText('Geöffnet')).toHaveCount(0);
});

test('a toggle responds to Space and calls onChange after its animation', async ({ page }) => {
  const state = page.getByTestId('Toggle: off, on, disabled');
  const toggle = page.getByRole('switch', { name: 'Nur Bio' });
  await toggle.press('Space');
  await expect(toggle).toBeChecked();
  await expect(state.getByText('true', { exact: true })).toBeVisible();
});

test('the thumbs of a range stay one step apart, by drag and by keyboard', async ({ page }) => {
  const state = page.getByTestId('Range slider');
  const upper = state.getByRole('slider', { name: 'Preis' }).nth(1);
  await upper.hover();
  const box = await upper.boundingBox();
  if (!box) throw new Error('The thumb is not visible');
  const y = box.y + box.height / 2;
  await page.mouse.down();
  await page.mouse.move(0, y, { steps: 10 });
  await page.mouse.up();
  await expect(state.getByText('20 – 21')).toBeVisible();
  await state.getByRole('slider', { name: 'Preis' }).first().press('Home');
  await expect(state.getByText('0 – 21')).toBeVisible();
});

test('an animation plays when isPlaying is set', async ({ page }) => {
  const state = page.getByTestId('Animated asset');
  const drawing = state.locator('svg').first();
  const before = await drawing.innerHTML();
  await page.waitForTimeout(200);
  expect(await drawing.innerHTML()).toBe(before);
  await state.getByRole('switch').click();
  await expect.poll(() => drawing.innerHTML()).not.toBe(before);
});
