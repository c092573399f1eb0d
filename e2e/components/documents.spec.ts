import { expect, test } from '../test';

const urlOf = (document: string) => `/?components=documents&document=${document}`;

test("a document's sheet closes and fires its dismiss action", async ({ page }) => {
  await page.goto(urlOf('bottom-sheet'));
  const choose = page.getByRole('button', { name: 'Zeitfenster wählen' });
  await choose.click();
  await expect(page.getByTestId('Action')).toHaveText(/REFRESH/);
  await expect(choose).toBeHidden();
});

test('a malformed document renders its valid parts', async ({ page }) => {
  const crashes: Error[] = [];
  page.on('pageerror', (error) => crashes.push(error));
  await page.goto(urlOf('mistakes'));
  await expect(page.getByText('The last line is there as well.')).toBeInViewport();
  await expect(page.getByText('still here')).toHaveCount(2);
  await page.getByRole('textbox').fill('JAM25');
  await page.getByRole('button', { name: 'Press me' }).click();
  expect(crashes).toEqual([]);
});

test('a sold-out product gets an overlay and can still be removed', async ({ page }) => {
  await page.goto(urlOf('unavailability-container'));
  await page.getByText('Sell out the asparagus').click();
  const asparagus = page.getByTestId('ProductTile.asparagus').locator('..');
  await expect(asparagus.getByText('Back next week')).toBeVisible();
  await asparagus.getByTestId('ProductTile.DecrementQuantityButton').click();
  await expect(asparagus.getByText('Back next week')).toBeHidden();
});
