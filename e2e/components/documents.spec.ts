import { expect, test } from '../test';

const address = (document: string) => `/?components=documents&document=${document}`;

test('a sheet of a document closes itself, and tells of its end', async ({ page }) => {
  await page.goto(address('bottom-sheet'));
  const choose = page.getByRole('button', { name: 'Zeitfenster wählen' });
  await choose.click();
  await expect(page.getByTestId('Action')).toHaveText(/REFRESH/);
  await expect(choose).toBeHidden();
});

test('a document full of mistakes shows the rest', async ({ page }) => {
  const crashes: Error[] = [];
  page.on('pageerror', (error) => crashes.push(error));
  await page.goto(address('mistakes'));
  await expect(page.getByText('The last line is there as well.')).toBeInViewport();
  await expect(page.getByText('still here')).toHaveCount(2);
  await page.getByRole('textbox').fill('JAM25');
  await page.getByRole('button', { name: 'Press me' }).click();
  expect(crashes).toEqual([]);
});

test('a product that sells out is covered, and can still be taken out', async ({ page }) => {
  await page.goto(address('unavailability-container'));
  await page.getByText('Sell out the asparagus').click();
  const asparagus = page.getByTestId('ProductTile.asparagus').locator('..');
  await expect(asparagus.getByText('Back next week')).toBeVisible();
  await asparagus.getByTestId('ProductTile.DecrementQuantityButton').click();
  await expect(asparagus.getByText('Back next week')).toBeHidden();
});
