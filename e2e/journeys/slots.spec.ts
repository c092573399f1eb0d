/*
 * Takes a basket that is too small through choosing a delivery slot, being refused at the checkout
 * and changing the slot. The badge is checked after each choice, since a slot changes the total.
 */
import { expectAccessible } from '../accessibility';
import { expect, test } from '../test';

test('a small basket gets a slot, with its fee and bag, and is refused at the checkout', async ({
  page,
}) => {
  await page.goto('/?locale=en&launch=Basket%20with%20unavailable%20articles');
  const badge = page.getByTestId('Host.Badge');
  await expect(badge).toHaveText('€3.48');

  const checkoutButton = page.getByTestId(/CheckoutButton$/);
  await checkoutButton.click();
  await expect(page.getByTestId('Host.Slot.slot-1-9')).toBeDisabled();
  await expectAccessible(page);
  await page.getByTestId('Host.Slot.slot-1-18').click();
  // This slot adds 2.38 to the 3.48 of the basket.
  await expect(badge).toHaveText('€5.86');

  await checkoutButton.click();
  // 31.52 and 3.48 make 35.00, so the 2.38 that came with the slot does not count towards the
  // minimum.
  await expect(page.getByText('Add €31.52 more.')).toBeVisible();

  await page.getByRole('button', { name: /^Delivery slot: .+ 18:00–19:00$/ }).click();
  await page.getByTestId('Host.Slot.slot-1-14').click();
  await expect(page.getByRole('button', { name: /^Delivery slot: .+ 14:00–15:00$/ })).toBeVisible();
  // The slot at 14:00 adds only 0.39, which is 1.99 less than the one at 18:00. The old amount has
  // to be taken off first.
  await expect(badge).toHaveText('€3.87');
});
