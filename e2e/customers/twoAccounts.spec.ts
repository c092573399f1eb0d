/*
 * Takes one phone through two customer accounts and checks that a switch swaps whatever belongs to
 * a customer. The steps depend on their order: Noor logs in and fills a cart, Jonas is added and
 * gets a cart and a payment method, and Noor is added again. A loop then switches to Jonas and
 * back to Noor. Both account records hold the expected texts in the same fields, so the loop runs
 * identical checks for either language.
 */
import type { Page } from '@playwright/test';
import { logIn, passSecondFactor } from '../steps/entry';
import { expectScreen, find, heading, openTab, startApp, tap } from '../steps/phone';
import { openMenuEntry } from '../steps/profile';
import { addPaymentMethod, addToBasket, badge, openBasket, quantity } from '../steps/shop';
import { expect, test } from '../test';

test.use({ locale: 'nl-NL' });
test.slow();

/**
 * Two strawberries at 3.49 make the total of 6,98. The total is compared as displayed text, so the
 * currency sign and comma must match the language.
 */
const noor = {
  id: 'customer-noor',
  email: 'noor@example.com',
  name: 'Noor Visser',
  language: 'nl',
  shopTitle: 'Vers voor jou',
  basket: ['2 Aardbeien'],
  total: '€ 6,98',
  paymentMethods: ['Incasso', 'Creditcard', 'iDEAL', 'PayPal', 'Apple Pay'],
  preferredMethod: 'Incasso',
};

const jonas: typeof noor = {
  id: 'customer-jonas',
  email: 'jonas@example.com',
  name: 'Jonas Brandt',
  language: 'de',
  shopTitle: 'Frisch für dich',
  basket: ['1 Haferdrink'],
  total: '1,89 €',
  paymentMethods: ['Sofort'],
  preferredMethod: 'Sofort',
};

/**
 * Returns right after the login form. A second factor is left to the caller: Jonas needs one, Noor
 * does not.
 */
const addAccount = async (page: Page, email: string, password: string) => {
  await openMenuEntry(page, 'AccountSwitching');
  await expectScreen(page, 'UserMenu.AccountSwitching.AddAccountButton');
  await tap(page, 'UserMenu.AccountSwitching.AddAccountButton');
  await logIn(page, email, password);
};

const openPaymentMethods = async (page: Page) => {
  await openMenuEntry(page, 'Wallet');
  await tap(page, 'Wallet.PaymentMethods');
};

/**
 * Must start on the wallet's own screen. Waiting for a count of zero ensures that the wallet is
 * gone from the page, not just covered, before the next step looks for elements.
 */
const leaveWallet = async (page: Page) => {
  await expectScreen(page, 'Wallet.PaymentMethods');
  await tap(page, 'Generic.Action.Back');
  await expect(page.getByTestId('VezoveZezudPaymentsMiniApp')).toHaveCount(0);
};

test('two accounts on one phone keep their own cart, language and payment methods', async ({
  page,
  service,
}) => {
  // A locator is looked up anew at each use, so this one serves Noor's shop and later Jonas's.
  const strawberries = page.getByTestId('offers-strawberries');

  await test.step('log in as Noor, and add Jonas', async () => {
    await startApp(page);
    await tap(page, 'Entry.Landing.LoginButton');
    await logIn(page, noor.email, 'pannenkoek');
    await addToBasket(strawberries, 2);
    await addAccount(page, jonas.email, 'kartoffelpuffer');
    await passSecondFactor(page);
    await expectScreen(page, heading(page, jonas.shopTitle));
    await expect(strawberries).toBeVisible();
    // Noor has just put two of these in her cart. A quantity or badge here would mean that her
    // cart leaked into his account.
    await expect(quantity(strawberries)).toBeHidden();
    await expect(badge(page)).toBeHidden();
  });

  await test.step('give Jonas a cart and a payment method', async () => {
    await addToBasket(page.getByTestId('offers-oat-drink'), 1);
    await openPaymentMethods(page);
    await addPaymentMethod(page, 'SOFORT');
    await leaveWallet(page);
  });

  // The phone remembers only the logins that follow the first "Add account".
  await test.step('add Noor', async () => {
    await addAccount(page, noor.email, 'pannenkoek');
    await expect(heading(page, noor.shopTitle)).toBeVisible();
  });

  // Noor was added last and is active, so Jonas has to come first. In the other order, the check
  // for an unchecked radio would fail at once.
  for (const account of [jonas, noor]) {
    await test.step(`switch to ${account.name}`, async () => {
      await openMenuEntry(page, 'AccountSwitching');
      const radio = page.getByRole('radio', { name: account.email });
      await expect(radio).not.toBeChecked();
      await expectScreen(page, radio);
      await radio.click();
      await tap(page, 'UserMenu.AccountSwitching.SaveButton');

      await expect(heading(page, account.shopTitle)).toBeVisible();
      await expect(badge(page)).toHaveText(account.total);
      await openBasket(page, account.basket);
      await openTab(page, 'profile');
      await expect(find(page, 'UserMenu.Overview.ProfilePhotoButton')).toContainText(account.name);

      await openPaymentMethods(page);
      const methods = page.getByTestId('PaymentSettingsScreen').getByRole('radio');
      // The count catches methods left over from the other account, which the checks by name below
      // would miss.
      await expect(methods).toHaveCount(account.paymentMethods.length);
      for (const name of account.paymentMethods) {
        await expect(page.getByRole('radio', { name })).toBeChecked({
          checked: name === account.preferredMethod,
        });
      }
      await expectScreen(page, 'PaymentSettingsScreen.SaveButton');
      await tap(page, 'Generic.Action.Back');
      await leaveWallet(page);

      // The service keeps the requests of both accounts, so only the latest one tells which
      // language is in use now.
      const request = service.received().findLast(({ path }) => path === 'payment-profile');
      expect(request?.headers['accept-language']).toMatch(new RegExp(`^${account.language}`));
      await expect.poll(() => service.tracked().at(-1)?.uid).toBe(account.id);
    });
  }
});
