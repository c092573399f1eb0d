/*
 * Builds the shopping steps of a test from locators for the product tile, the basket, the checkout
 * and the bank's page. A locator only describes where to look, so nothing is touched until a step
 * clicks or asserts on it. `chooseSlot` presses the basket's button without opening that tab, so
 * the basket must already be on screen.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import { faintColors } from '../accessibility';
import { expectScreen, openTab, type Phone, tap } from './phone';

export const plus = (tile: Locator) => tile.getByTestId('ProductTile.IncrementQuantityButton');
export const quantity = (tile: Locator) => tile.getByTestId('ProductTile.BasketQuantity');
export const badge = (phone: Phone) => phone.getByTestId('Host.Badge');

export const basketButton = (page: Page) => page.getByTestId('Basket.CheckoutButton');
export const payButton = (page: Page) => page.getByTestId('Checkout.Details.CheckoutButton');
export const bankButton = (page: Page, name: 'Pay' | 'Cancel' | 'Fail') =>
  page.frameLocator('iframe').getByRole('button', { name });

/**
 * Waits for the count after each press, so a lost press fails at once: a tile at 2 with `count` 3
 * must read 3, 4, then 5.
 */
export const addToBasket = async (tile: Locator, count: number) => {
  // `allTextContents` doesn't wait, so the tile has to be rendered before its count is read.
  await plus(tile).waitFor();
  // A tile without a quantity element gives an empty list, which counts as 0.
  const [before = '0'] = await quantity(tile).allTextContents();
  for (let press = 1; press <= count; press++) {
    await plus(tile).click();
    await expect(quantity(tile)).toHaveText(String(Number(before) + press));
  }
};

/** Each line reads like "2 Apples", from the top of the screen down. */
export const expectOrderLines = (scope: Locator, lines: string[]) =>
  expect
    .poll(() =>
      scope
        .getByTestId('Orderline')
        .evaluateAll((rows) =>
          rows.map((row) =>
            [...row.querySelectorAll('[data-testid$=CounterCount], [data-testid$=ArticleName]')]
              .map(({ textContent }) => textContent)
              .join(' '),
          ),
        ),
    )
    .toEqual(lines);

export const openBasket = async (page: Page, lines: string[]) => {
  await openTab(page, 'basket');
  await expectOrderLines(page.getByTestId('Basket.List'), lines);
  await expectScreen(page, basketButton(page), [faintColors.crossedOut]);
};

/** Without a slot, the basket's button opens the host's slot selector. */
export const chooseSlot = async (page: Page, slotId: string) => {
  await basketButton(page).click();
  await expectScreen(page, `Host.Slot.${slotId}`);
  await tap(page, `Host.Slot.${slotId}`);
};

/** On the list of payment methods, in the checkout or the wallet. */
export const addPaymentMethod = async (page: Page, method: string) => {
  const row = `PaymentSettingsScreen.AvailablePaymentMethod.${method}`;
  // The save button in full view proves that the list is open before the row is tapped.
  await expectScreen(page, 'PaymentSettingsScreen.SaveButton');
  await tap(page, row);
};
