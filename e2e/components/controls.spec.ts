import type { Page } from '@playwright/test';
import { expect, test } from '../test';

const open = (page: Page, family: string) => page.goto(`/?components=${family}`);
const presses = (page: Page) => page.getByTestId('presses');

test('buttons respond to clicks, keys and their hit slop, unless loading', async ({ page }) => {
  await open(page, 'buttons');
  await page.getByTestId('FilledButton').getByRole('button').click();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Space');
  await expect(presses(page)).toHaveText('3');

  for (const state of ['loading', 'disabled']) {
    const button = page.getByTestId(`FilledButton: ${state}`).getByRole('button');
    await expect(button).toBeDisabled();
    await expect(button).toHaveAccessibleName('In den Warenkorb');
  }

  const skip = page.getByRole('button', { name: 'Überspringen' });
  await skip.scrollIntoViewIfNeeded();
  const box = await skip.boundingBox();
  if (!box) throw new Error('The button is not visible');
  await page.mouse.click(box.x + 4, box.y - 15);
  await expect(presses(page)).toHaveText('4');
  await page.mouse.click(box.x + 4, box.y - 18);
  await expect(presses(page)).toHaveText('4');
});

test('a slider follows the mouse and the arrow keys', async ({ page }) => {
  await open(page, 'slider');
  const state = page.getByTestId('Slider: five steps');
  const thumb = state.getByRole('slider');
  // Wait until the thumb has stopped moving.
  await thumb.hover();
  const box = await thumb.boundingBox();
  if (!box) throw new Error('The thumb is not visible');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];

  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + 50, y, { steps: 10 });
  await expect.poll(async () => (await thumb.boundingBox())?.x).toBeCloseTo(box.x + 50, 0);
  await page.mouse.up();
  await expect(page.getByTestId('Slider: five steps: value')).toHaveText('4');
  // Its steps are 64 apart.
  await expect.poll(async () => (await thumb.boundingBox())?.x).toBeCloseTo(box.x + 64, 0);

  await thumb.press('ArrowLeft');
  await thumb.press('Home');
  await expect(thumb).toHaveAttribute('aria-valuenow', '1');
  await expect(page.getByTestId('Slider: five steps: value')).toHaveText('1');
});

test('inputs, checkboxes and radio buttons work by keyboard and expose their state', async ({
  page,
}) => {
  await open(page, 'forms');
  await expect(page.getByRole('textbox', { name: 'Code' })).toBeFocused();
  await page.keyboard.type('12a34');
  await expect(page.getByTestId('typed code')).toHaveText('1234');

  const checkbox = page.getByTestId('Checkbox').getByRole('checkbox');
  await checkbox.press('Space');
  await expect(checkbox).toBeChecked();

  const option = page.getByRole('radio', { name: 'Kreditkarte' });
  await option.press('Space');
  await expect(option).toBeChecked();

  const password = page.getByRole('textbox', { name: 'Passwort' });
  await expect(password).toHaveAttribute('type', 'password');
  await page.getByRole('switch').press('Space');
  await expect(password).not.toHaveAttribute('type', 'password');

  const email = page.getByTestId('TextInput: invalid').getByRole('textbox');
  await expect(email).toHaveAttribute('aria-invalid', 'true');
  await expect(email).toHaveAccessibleDescription(/^Bitte gib eine gültige E-Mail-Adresse ein/);

  // A long email address must not overlap the right icon.
  const icon = page.getByTestId('TextInput: invalid').getByTestId('TextInputField.ValidityIcon');
  const [field, mark] = await Promise.all([email.boundingBox(), icon.boundingBox()]);
  expect(field && mark && field.x + field.width <= mark.x).toBe(true);
});

test('a tap on a code that has been started puts the next digits last', async ({ page }) => {
  await open(page, 'forms');
  const field = page.getByRole('textbox', { name: 'Code' });
  await expect(field).toBeFocused();
  await page.keyboard.type('12');
  await field.tap();
  await page.keyboard.type('34');
  // As when the customer looks up the code in another app.
  await field.blur();
  await field.tap({ position: { x: 10, y: 20 } });
  await page.keyboard.type('56');
  await expect(page.getByTestId('typed code')).toHaveText('123456');
});

test('an accordion opens by mouse and keyboard, one item at a time', async ({ page }) => {
  await open(page, 'lists');
  const items = page.getByTestId('Accordion: one at a time').getByRole('button');
  await items.nth(0).click();
  await expect(items.nth(0)).toHaveAttribute('aria-expanded', 'true');
  await items.nth(2).press('Enter');
  await expect(items.nth(2)).toHaveAttribute('aria-expanded', 'true');
  await expect(items.nth(0)).toHaveAttribute('aria-expanded', 'false');
});
