/*
 * Drives the app with the keyboard and checks where the focus ends up when a page, sheet or
 * checkout closes, when a sign-in is refused, and when one control takes the place of another. The
 * first test hands three openers to one helper, each with its own way of closing, and the helper
 * compares the focus before and after. The later tests press keys on a control directly, which
 * also focuses it, so they need no separate focus step.
 */
import type { Locator, Page } from '@playwright/test';
import { button, expectScreen, fill, find, launch } from '../steps/phone';
import { control } from '../steps/service';
import { expect, test } from '../test';

/** Opens and closes something with the keyboard alone. */
const expectFocusBack = async (page: Page, opener: Locator, close: () => Promise<void>) => {
  await opener.focus();
  await page.keyboard.press('Enter');
  await close();
  await expect(opener).toBeFocused();
};

test('a closed page, sheet or checkout gives the focus back', async ({ page }) => {
  await page.goto('/');
  const tile = page.getByTestId('ProductTile.strawberries').first();
  await expectFocusBack(page, tile, async () => {
    await expectScreen(page, 'Generic.Action.Back');
    await find(page, 'Generic.Action.Back').press('Enter');
  });

  const closeSheet = async () => {
    // Escape goes to whatever has the focus, so the dialog must hold it before the key is pressed.
    // Waiting until no dialog is left keeps the helper's focus check from running too early.
    await expect(page.getByRole('dialog')).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  const recipe = page.getByRole('button', { name: /Vegetable fried rice/ });
  await expectFocusBack(page, recipe, closeSheet);

  await launch(page, 'Basket ready for checkout');
  await expectFocusBack(page, find(page, 'Basket.CheckoutButton'), closeSheet);
});

test('a refused sign-in leaves the focus where it was', async ({ page }) => {
  await launch(page, 'Log in');
  // The form focuses it once the screen has opened, which must not happen between the steps below.
  await expect(find(page, 'Entry.Login.EmailTextfield')).toBeFocused();
  await fill(page, 'Entry.Login.EmailTextfield', 'noor@example.com');
  await fill(page, 'Entry.Login.PasswordTextfield', 'wrong');
  const refusal = find(page, 'Entry.Login.ValidationLabel.InvalidData');
  // Enter submits the form from the button and from the password field alike, and each round
  // expects the focus on the element that was pressed.
  for (const name of ['LoginButton', 'PasswordTextfield']) {
    await find(page, `Entry.Login.${name}`).press('Enter');
    await expect(refusal).toBeVisible();
    await expect(find(page, `Entry.Login.${name}`)).toBeFocused();
  }
});

test("a product page's stepper and its Add button replace each other and keep the focus", async ({
  page,
}) => {
  // The stepper of a product outside the cart mounts late.
  await control(page, 'cart', { customer_id: 'customer-noor', quantities: { strawberries: 1 } });
  await launch(page, 'Product page');
  const toolbar = page.getByRole('toolbar', { name: 'Strawberries' });
  // The cart starts with one, so a single decrement reaches zero and Add takes the stepper's
  // place. Pressing Add then brings the stepper back, with the focus on its increment.
  await button(toolbar, 'One less').press('Enter');
  await expect(button(toolbar, 'Add')).toBeFocused();
  await button(toolbar, 'Add').press('Enter');
  await expect(button(toolbar, 'One more')).toBeFocused();
});
