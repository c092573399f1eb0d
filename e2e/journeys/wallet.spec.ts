/*
 * Adds every payment method in the checkout and in the wallet, pays with it, and covers debts,
 * contact and small screens in the wallet. A table maps each method to the steps that fill in its
 * form; two nested loops turn the table into tests that share one path up to the order
 * confirmation. The ledger of the service then tells which method really paid. Helpers open the
 * wallet and wait for its overview, so that a test does not act on a page that is about to reload.
 */
import type { Locator, Page } from '@playwright/test';
import { getLedger } from 'lumtor-service';
import { expectAccessible } from '../accessibility';
import { button, field, launch } from '../steps/phone';
import { bankButton, payButton } from '../steps/shop';
import { expect, test } from '../test';

// These journeys are long, and some load the app twice.
test.slow();
test.use({ viewport: { width: 375, height: 812 } });

/** The overview reloads once, when it learns that debts are enabled. */
const expectOverview = (page: Page) => page.getByText('Still to pay').waitFor();

const openWallet = async (page: Page) => {
  await launch(page, 'Wallet');
  await expectOverview(page);
};

/**
 * Returns the steps instead of running them, so that a bank fits into the table below like any
 * other form.
 */
const chooseBank = (name: string) => async (page: Page) => {
  await page.getByRole('radio', { name }).click();
  await expectAccessible(page);
  await button(page, 'Save').click();
};

/**
 * The keys serve as the test's title, as the end of the button's test id and as the method
 * expected in the ledger. A method without a form gets an empty function, so the tests can call
 * each entry alike.
 */
const forms: Record<string, (page: Page) => Promise<void>> = {
  async CARD(page) {
    // The keys are pressed one by one, so that the field formats the number while it grows, as it
    // does for a customer.
    await field(page, 'Card number').pressSequentially('5555555555554444');
    // Types a month of one digit and the last two digits of the year after next. In 2030 that is
    // 432, which the field has to turn into 04/32.
    await field(page, 'Expiry date').pressSequentially(`4${(new Date().getFullYear() + 2) % 100}`);
    await field(page, 'CVC').pressSequentially('737');
    await expect(field(page, 'Card number')).toHaveValue('5555 5555 5555 4444');
    await expect(field(page, 'Expiry date')).toHaveValue(/^04\/\d\d$/);
    await expectAccessible(page);
    await button(page, 'Save').click();
  },
  async DIRECT_DEBIT(page) {
    // Of these characters 18 remain: the field drops the space, the lower case letters and the two
    // digits beyond the end.
    await field(page, 'IBAN').pressSequentially('NL91 abABNA041716430099');
    await expect(field(page, 'IBAN')).toHaveValue('NL91ABNA0417164300');
    await page.getByRole('checkbox').click();
    await expectAccessible(page);
    await button(page, 'Save').click();
  },
  IDEAL: chooseBank('Polderbank'),
  MAESTRO: chooseBank('Molen Spaarbank'),
  APPLE_PAY: async () => {},
  PAYPAL: async () => {},
  SOFORT: async () => {},
};

for (const [method, fillIn] of Object.entries(forms)) {
  for (const place of ['checkout', 'wallet']) {
    test(`${method}, added in the ${place}, pays an order`, async ({ page, service }) => {
      const openCheckout = async () => {
        await launch(page, 'Basket ready for checkout');
        await page.getByText('Olive oil').waitFor({ state: 'attached' });
        await page.getByTestId('Basket.CheckoutButton').click();
      };
      // Takes away the customer's payment method, so that the order can only be paid with the one
      // this test adds.
      await page.request.post('/_control/checkout', {
        data: { customer_id: 'customer-noor', method: null },
      });

      if (place === 'wallet') await openWallet(page);
      else await openCheckout();
      await page
        .getByText(place === 'wallet' ? 'Payment methods' : 'Choose your payment method')
        .click();
      await page.getByTestId(`PaymentSettingsScreen.AvailablePaymentMethod.${method}`).click();
      await fillIn(page);
      if (place === 'wallet') {
        // Opening the checkout loads the app again, which could cut off a request under way. The
        // new method therefore has to reach the service first, and only once.
        await expect
          .poll(() => service.received().filter(({ path }) => path.endsWith('payment-options')))
          .toHaveLength(1);
        await openCheckout();
      }

      await expect(page.getByTestId('Checkout.Details.SelectedPaymentMethod')).toBeVisible();
      await payButton(page).click();
      if (method === 'APPLE_PAY') await button(page, 'Authorise').click();
      // These three go through a page of the bank, where the payment still has to be confirmed.
      if (['IDEAL', 'MAESTRO', 'SOFORT'].includes(method)) await bankButton(page, 'Pay').click();
      await expect(page.getByRole('heading', { name: 'Thank you for your order!' })).toBeVisible();
      // Comparing the whole list also catches a second payment, which the thank you page would not
      // show.
      expect(getLedger(service).map(({ option }) => option?.paymentMethod)).toEqual([method]);
    });
  }
}

test('the wallet opens from the profile and scrolls to its oldest transaction', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByText('Wallet', { exact: true }).click();
  await expectOverview(page);
  await expect(page.getByText('Your saldo')).toBeVisible();
  // A chargeback that was paid off is faded on purpose.
  await expectAccessible(page, { acceptedContrasts: ['#c9c6c3 on #ffffff'] });

  // Older transactions can make the list longer after a scroll, so it goes to the new end until
  // the oldest one is in view.
  await expect(async () => {
    await page.getByTestId('Wallet.List').evaluate((list) => {
      list.scrollTop = list.scrollHeight;
    });
    await expect(page.getByTestId('Wallet.Transaction.past-39')).toBeInViewport({ timeout: 500 });
  }).toPass();
  await expect(
    page.getByRole('heading', { name: String(new Date().getFullYear() - 1) }),
  ).toBeAttached();

  await button(page, 'Back').click();
  await expect(page.getByTestId('Wallet.List')).toBeHidden();
});

test('a debt is paid at the bank’s page, and the wallet says so on return', async ({ page }) => {
  await openWallet(page);
  await page.getByTestId('Wallet.Transaction.in-debt').click();
  await expect(page.getByText('View full receipt')).toBeVisible();
  await expectAccessible(page);
  await page.getByTestId('Wallet.DetailsList').getByText('Pay now').click();
  await bankButton(page, 'Pay').click();

  // The message may be shown more than once, and waiting on several matches would throw.
  await page.getByText("All done, you've paid!").first().waitFor();
  await expectOverview(page);
  await expect(page.getByTestId('Wallet.Debt.delivery-in-debt')).toHaveCount(0);
  // The debt is gone from the overview, but its transaction stays and now tells when it was paid.
  await page.getByTestId('Wallet.Transaction.in-debt').click();
  await expect(page.getByText(/^You paid on/)).toBeVisible();

  await page.getByText('View full receipt').click();
  await expect(page.getByText('Delivered', { exact: true })).toBeVisible();
});

test('calling the customer service does not navigate the app’s own page', async ({ page }) => {
  await openWallet(page);
  // The replacement writes the address into the title, where the test can read it. It lives in the
  // loaded page, so it has to come after the wallet has opened; another load would remove it.
  await page.evaluate(() => {
    window.open = (url) => {
      document.title = String(url);
      return null;
    };
  });
  await page.getByTestId('Wallet.Transaction.in-debt').click();
  await page.getByTestId('Generic.Contact.PhoneButton').click();
  await expect(page).toHaveTitle(/^tel:/);
});

test('the forms and the settings fit the smallest phone', async ({ page }) => {
  // Tells how many points of the content stick out sideways; 0 means that it fits.
  const getOverflow = (element: Locator) =>
    element.evaluate(({ clientWidth, scrollWidth }) => scrollWidth - clientWidth);
  await page.setViewportSize({ width: 320, height: 568 });
  await openWallet(page);
  await page.getByTestId('Wallet.PaymentMethods').click();
  await expect(button(page, 'Save')).toBeInViewport({ ratio: 1 });
  expect(await getOverflow(page.getByText(/POLD.*4300/))).toBe(0);
  await expectAccessible(page);

  await page.getByTestId('PaymentSettingsScreen.AvailablePaymentMethod.DIRECT_DEBIT').click();
  // An IBAN of 27 characters, where the Dutch one above has 18.
  await field(page, 'IBAN').fill('FR7630006000011234567890189');
  expect(await getOverflow(field(page, 'IBAN'))).toBe(0);
  await button(page, 'Back').last().click();

  await page.getByTestId('PaymentSettingsScreen.AvailablePaymentMethod.CARD').click();
  const number = field(page, 'Card number');
  await number.fill('4000000000000000');
  expect(await getOverflow(number)).toBe(0);

  // A digit is corrected in place.
  await number.evaluate((input: HTMLInputElement) => input.setSelectionRange(6, 6));
  // The caret is behind the first digit of the second group. Backspace removes that digit and the
  // 9 has to take its place; a caret that jumped to the end would give 0009 in the last group
  // instead.
  await page.keyboard.press('Backspace');
  await page.keyboard.type('9');
  await expect(number).toHaveValue('4000 9000 0000 0000');

  await button(page, 'What is the CVC?').click();
  await expect(page.getByText('Where can you find your CVC?')).toBeInViewport();
  await button(page, 'Close').last().click();
  await expect(page.getByText('Where can you find your CVC?')).toBeHidden();
});
