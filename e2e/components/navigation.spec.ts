/*
 * Scrolls a list until its title fades into the header, then opens a delivery's note and returns,
 * checking the reported screens on the way.
 */
import { expect, test } from '../test';

test('the header title fades in as the large title scrolls away, per screen', async ({ page }) => {
  await page.goto('/?components=navigation');
  const reported = page.getByTestId('Reported screens');
  // The title is in the page twice: the first is the header's, whose parent carries the opacity,
  // and the last is the large one.
  const headerTitle = page.getByText('Deine Lieferungen').first();
  await expect(page.getByText('Deine Lieferungen').last()).toBeVisible();
  await expect(headerTitle.locator('..')).toHaveCSS('opacity', '0');

  await page.getByText('Montag').hover();
  await page.mouse.wheel(0, 60);
  await expect(headerTitle.locator('..')).toHaveCSS('opacity', '1');

  await page.getByText('Donnerstag').click();
  await expect(page.getByText('Notiz für die Lieferung am Donnerstag')).toBeVisible();
  await page.getByRole('button', { name: 'Zurück' }).click();
  await expect(page.getByText('Donnerstag', { exact: true })).toBeVisible();
  // Coming back reports the list a second time.
  await expect(reported).toContainText('deliveries, delivery_note, deliveries');
  await expect(page).toHaveTitle('Lumtor');
});
