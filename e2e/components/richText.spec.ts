/*
 * Presses two links inside a text, one by click and one by Enter, and checks that the page reports
 * the target of each.
 */
import { expect, test } from '../test';

test('inline links respond to clicks and to the keyboard', async ({ page }) => {
  await page.goto('/?components=richText');
  const pressed = page.getByTestId('pressed');
  await page.getByRole('link', { name: 'Datenschutzerklärung' }).click();
  await expect(pressed).toContainText('action://privacy');
  await page.getByRole('link', { name: 'Allgemeinen Geschäftsbedingungen' }).focus();
  await page.keyboard.press('Enter');
  await expect(pressed).toContainText('action://terms');
});
