/*
 * Plays whole checkouts in the browser and judges them by what the sheet shows and by what the
 * service has booked in its ledger. A test sets a scenario through a control request, launches the
 * app on a basket and opens the sheet; then it pays, cancels, goes back or drags. Faults and
 * delays are arranged before the tap that sends the request, or they would come too late for it.
 * Ledger comparisons cover the full list, so a payment or cancellation too many fails a test just
 * as a missing one does.
 */
import type { Page, Route } from '@playwright/test';
import { type CheckoutScenario, getLedger, type RunningService } from 'lumtor-service';
import { expectAccessible } from '../accessibility';
import { launch } from '../steps/phone';
import { bankButton, basketButton, payButton } from '../steps/shop';
import { expect, test } from '../test';

/**
 * Keeps the types in ledger order. Compared with toEqual, a second payment would show as charge,
 * charge and fail.
 */
const ledger = (service: RunningService) => getLedger(service).map(({ type }) => type);

const checkOut = async (page: Page, scenario: Omit<CheckoutScenario, 'customer_id'> = {}) => {
  // The scenario must be in place before the launch. Its type leaves out customer_id, because the
  // spread comes last and would otherwise replace the customer.
  await page.request.post('/_control/checkout', {
    data: { customer_id: 'customer-noor', ...scenario },
  });
  await launch(page, 'Basket ready for checkout');
  await expect(page.getByText('Olive oil')).toBeAttached();
  await basketButton(page).click();
};

/**
 * Only for a test whose ledger was empty until the payment, as it wants one charge and nothing
 * else. The heading is awaited first because the ledger is read just once, without retrying. Going
 * back then shows that the order has emptied the basket.
 */
const expectOrder = async (page: Page, service: RunningService) => {
  await expect(page.getByRole('heading', { name: 'Thank you for your order!' })).toBeVisible();
  expect(ledger(service)).toEqual(['charge']);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('Orderline')).toHaveCount(0);
};

test('direct debit, with a coupon', async ({ page, service }) => {
  await checkOut(page, { flags: ['CHECKOUT_PAYMENT_LOADING'] });
  await expect(payButton(page)).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);

  await page.getByText('Redeem it here').click();
  // The keyboard types into whatever has the focus, so the coupon would be lost if typing began
  // before the field had it.
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('welcome');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('textbox')).toBeHidden();
  // Two quick clicks, while expectOrder accepts a single charge: the second click must not pay
  // again.
  await payButton(page).dblclick();

  await expect(page.getByText('€36.52')).toBeVisible();
  await expectOrder(page, service);
  // Amounts are in cents: 4152 less 500 for the coupon is 3652, the €36.52 seen above.
  expect(getLedger(service)[0]?.amount).toBe(4152 - 500);
});

for (const method of ['CARD', 'PAYPAL'] as const) {
  test(`${method} needs no further step`, async ({ page, service }) => {
    await checkOut(page, { method });
    await payButton(page).click();
    await expectOrder(page, service);
  });
}

test('Apple Pay, after a cancel', async ({ page, service }) => {
  await checkOut(page, { method: 'APPLE_PAY' });
  await payButton(page).click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await payButton(page).click();
  await page.getByRole('button', { name: 'Authorise' }).click();
  // The cancelled attempt may leave no trace: the ledger holds the one charge and no cancel.
  await expectOrder(page, service);
});

for (const [browser, flags] of [
  ['through the host', []],
  ['in the in-app browser', ['CHECKOUT_INAPP_BROWSER']],
] as const) {
  test(`the bank’s page ${browser}, after a failure`, async ({ page, service }) => {
    // The spread copies the readonly tuple made by the const assertion into an ordinary array.
    await checkOut(page, { method: 'IDEAL', flags: [...flags] });
    await payButton(page).click();
    await bankButton(page, 'Fail').click();
    await page.getByText('Okay').click();

    await basketButton(page).click();
    await payButton(page).click();
    await bankButton(page, 'Pay').click();
    await expectOrder(page, service);
    // Both attempts belong to one checkout: the first opening starts it, and the second asks for
    // the current one instead of starting another.
    const starts = service.received().filter(({ path }) => /checkout\/(start|current)/.test(path));
    expect(starts.map(({ path }) => path)).toEqual([
      'cart/checkout/start',
      'cart/checkout/current',
    ]);
  });
}

test('a first order: upsell, age question, building details and name', async ({
  page,
  service,
}) => {
  await checkOut(page, {
    age_check: true,
    first_order: true,
    flags: ['EXTENDED_ADDRESS_SPECIFICATION'],
    new_address: true,
    upsell: true,
  });
  // The upsell has to have asked for its offers before the test goes back, or the back step would
  // hit another screen. The list of requests is a snapshot, hence the polling.
  await expect.poll(() => service.received().map(({ path }) => path)).toContain('pages/offers');
  await page.goBack();
  await basketButton(page).click();
  await page.getByRole('button', { name: 'Yes' }).click();

  // Without exact, the text would also match longer words that contain it.
  await page.getByText('House', { exact: true }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('switch')).toHaveCount(0);
  await page.getByRole('button', { name: 'Save' }).click();

  await page.getByText("What's your name?").click();
  await page.getByLabel('First name').fill('Sam');
  await page.getByLabel('Last name').fill('Bos');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Sam Bos')).toBeVisible();
  await payButton(page).click();
  await expectOrder(page, service);
});

test('a lost response is never paid again, even if the host cannot check at once', async ({
  page,
  service,
}) => {
  await checkOut(page);
  // The pay button is clicked only once in this test, so the charge found at the end must come
  // from this very request, whose response is lost.
  service.misbehave({ method: 'POST', path: 'cart/checkout/initiate_payment', outcome: 'break' });
  // Two checks of the order break and a later one gets through. Until then the app cannot know the
  // outcome, and must neither pay again nor start a new checkout.
  service.misbehave({ method: 'GET', path: 'cart/checkout/order/*', outcome: 'break', times: 2 });
  await payButton(page).click();
  await page.getByText('Okay').click();
  await expect(page.getByTestId('ConfirmationDialog')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('Checkout.Details.Backdrop')).toHaveCount(0);

  await basketButton(page).click();
  await expect(page.getByText('We cannot start the checkout right now')).toBeVisible();
  // This time the tap leads straight to the thanks, with no payment in between.
  await basketButton(page).click();
  await expectOrder(page, service);
});

test('the sheet stays during a payment, and can be dragged away otherwise', async ({
  page,
  service,
}) => {
  await checkOut(page, { method: 'CARD', denial: 'EXPIRED_CARD' });
  // Moves in ten steps, so that the page sees a drag and not one jump. The end point needs a
  // window more than 805 pixels high.
  const dragDown = async () => {
    await page.getByText(/Your order for/).hover();
    await page.mouse.down();
    await page.mouse.move(180, 805, { steps: 10 });
    await page.mouse.up();
  };
  // Keeps the payment under way for 1.5 seconds, so that the first drag falls within it.
  service.misbehave({ method: 'POST', path: 'cart/checkout/initiate_payment', delay: 1500 });
  await payButton(page).click();
  await dragDown();
  await page.getByTestId('ConfirmationDialog.Button1').click();
  await expect(payButton(page)).toBeInViewport({ ratio: 1 });
  // The denied payment books nothing, and neither does the drag: a sheet that had closed would
  // have added a cancel.
  expect(ledger(service)).toEqual([]);

  await dragDown();
  await expect(page.getByTestId('Checkout.Details.Backdrop')).toHaveCount(0);
  // Polled, since the cancellation may reach the service after the sheet has gone from the screen.
  await expect.poll(() => ledger(service)).toEqual(['cancel']);
});

test('the sheet stays open in a smaller window, where one can still close it or pay', async ({
  page,
  service,
}) => {
  // Without the wait, the check could pass on a sheet that is about to close. Scrolling comes
  // first because the button may lie below the edge of a low window.
  const resize = async (width: number, height: number) => {
    await page.setViewportSize({ width, height });
    // Longer than the sheet takes to count as closed.
    await page.waitForTimeout(500);
    await payButton(page).scrollIntoViewIfNeeded();
    await expect(payButton(page)).toBeInViewport({ ratio: 1 });
  };
  await checkOut(page, { flags: ['EXTENDED_ADDRESS_SPECIFICATION'] });
  await expect(payButton(page)).toBeInViewport({ ratio: 1 });
  await resize(375, 400);
  await resize(320, 568);
  await resize(375, 812);
  await resize(812, 375);
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('Checkout.Details.Backdrop')).toHaveCount(0);
  await expect.poll(() => ledger(service)).toEqual(['cancel']);

  await page.setViewportSize({ width: 375, height: 812 });
  await launch(page, 'Tip at the bank');
  await expect(payButton(page)).toBeInViewport({ ratio: 1 });
  await resize(375, 240);
  await payButton(page).click();
  await expect(bankButton(page, 'Pay')).toBeVisible();
});

test('the browser’s back button closes the sheet, but not during a payment', async ({
  page,
  service,
}) => {
  await checkOut(page);
  await expect(payButton(page)).toBeInViewport({ ratio: 1 });
  await page.goBack();
  await expect(page.getByTestId('Checkout.Details.Backdrop')).toHaveCount(0);
  await expect.poll(() => ledger(service)).toEqual(['cancel']);

  // The route handler is the promise's own resolve, so the first request is caught and stays
  // pending until the test continues it. A second one would never be let go. It has to be
  // registered before the pay button is clicked.
  const initiation = new Promise<Route>((resolve) => page.route('**/initiate_payment', resolve));
  await basketButton(page).click();
  await payButton(page).click();
  const held = await initiation;
  // The state of a history entry can be null, hence the optional access.
  const openScreens = () => page.evaluate(() => history.state?.openScreens);
  // Twice, because the host has to put its history entry back after each press, not just after the
  // first.
  for (let press = 0; press < 2; press++) {
    await page.goBack();
    // Playwright would leave the app if the host had not restored its history entry yet.
    await expect.poll(openScreens).toBe(1);
  }
  await held.continue();
  await expect(page.getByRole('heading', { name: 'Thank you for your order!' })).toBeVisible();
  // expectOrder does not fit here, as the ledger already holds the cancel from the first half.
  expect(ledger(service)).toEqual(['cancel', 'charge']);
});

test('a tip at the bank', async ({ page, service }) => {
  await launch(page, 'Tip at the bank');
  await payButton(page).click();
  await bankButton(page, 'Pay').click();
  // 250 cents is €2.50. An array pattern must match in length too, so this is the only entry.
  await expect.poll(() => getLedger(service)).toMatchObject([{ amount: 250, kind: 'TIP' }]);
  await expect(page.getByTestId('Checkout.Details.Backdrop')).toHaveCount(0);
});
