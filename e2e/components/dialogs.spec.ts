import type { Page } from '@playwright/test';
import { expect, test } from '../test';

const dialog = (page: Page) => page.getByRole('alertdialog');
const ends = (page: Page) => page.getByTestId('Queue: results: list');

test.beforeEach(({ page }) => page.goto('/?components=dialogs'));

test('a dialog focuses its title, traps the focus and restores it', async ({ page }) => {
  const opener = page.getByRole('button', { name: 'Abmelden?' });
  await opener.press('Enter');
  await expect(dialog(page)).toHaveAccessibleName('Abmelden?');
  await expect(page.getByRole('heading', { name: 'Abmelden?' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(dialog(page).getByRole('button', { name: 'Abbrechen' })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(dialog(page)).toHaveCount(0);
  await expect(opener).toBeFocused();
  await expect(ends(page)).toHaveText('Abmelden, fertig');

  await page.keyboard.press('Enter');
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(ends(page)).toHaveText('Abmelden, fertig, weggetippt, fertig');
});

test('a non-dismissable dialog stays open, and the next one waits', async ({ page }) => {
  await page.getByRole('button', { name: 'Zwei Fragen' }).click();
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  await expect(dialog(page)).toHaveAccessibleName('Abmelden?');
  await dialog(page).getByRole('button', { name: 'Abbrechen' }).dblclick();
  await expect(dialog(page)).toHaveAccessibleName('Dein Gutschein ist eingelöst');
  await page.getByRole('heading', { name: 'Dein Gutschein' }).click();
  await expect(ends(page)).toHaveText('Abbrechen, weggetippt, fertig');
});

test('a dialog with a long body keeps its buttons visible, and a drag does not dismiss it', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByRole('button', { name: 'Benachrichtigungseinstellungen' }).click();
  await expect(dialog(page).getByRole('button', { name: 'zurücksetzen' })).toBeInViewport();
  await page.mouse.move(100, 300);
  await page.mouse.down();
  await page.mouse.move(100, 200, { steps: 5 });
  await page.mouse.up();
  await page.waitForTimeout(300);
  await expect(dialog(page)).toBeVisible();
});

test('an input in a dialog is clickable, and Escape in it closes the dialog', async ({ page }) => {
  await page.getByRole('button', { name: 'Nachricht schreiben' }).click();
  const field = dialog(page).getByRole('textbox');
  await field.click();
  await page.keyboard.type('Hallo');
  await expect(field).toHaveValue('Hallo');
  await page.keyboard.press('Escape');
  await expect(dialog(page)).toHaveCount(0);
});

test('a dialog returns the focus to the input that opened it', async ({ page }) => {
  const field = page.getByRole('textbox', { name: 'Gutscheincode' });
  await field.press('Enter');
  await expect(page.getByRole('heading', { name: 'Dein Gutschein' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(field).toBeFocused();
});
