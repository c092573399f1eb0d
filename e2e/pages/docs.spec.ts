/*
 * Keeps the documentation honest by opening the example page from it and using that page as a
 * reader would. The JSON is taken from the text itself, so a change there is tested without
 * touching this code.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from '../test';
import { box, frameOf, openPage } from './fixtures';

test('the page in docs/pages.md works as described', async ({ page }) => {
  // The s flag lets the dot cross line ends, and the lazy match stops at the first closing fence.
  // Without a match the text is empty, and JSON.parse throws instead of opening an empty page.
  const [, json = ''] = /```json\n(.*?)```/s.exec(readFileSync('docs/pages.md', 'utf8')) ?? [];
  await page.route('**/pages/more-fruit?start=2', (route) =>
    route.fulfill({ json: box('pears', { mainAxis: 64 }) }),
  );
  await openPage(page, JSON.parse(json));

  await expect(page.getByRole('heading', { name: 'Fruit' })).toBeVisible();
  const apples = await frameOf(page.getByText('Apples'));
  // The same top means that both are in one row.
  expect(await frameOf(page.getByText('Bananas'))).toMatchObject({ y: apples.y });
  await page.getByRole('switch', { name: 'Only red fruit' }).click();
  await expect(page.getByText('Bananas')).toBeHidden();
  await expect(page.getByText('Apples')).toBeVisible();
  await page.getByText('More fruit').click();
  await expect(page.getByTestId('pears')).toBeVisible();
});
