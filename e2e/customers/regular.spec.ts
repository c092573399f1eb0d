/*
 * Follows a returning customer who pays through a bank page while responses get lost, then reports
 * a missing article and settles a debt. The steps share a page and a service and depend on their
 * order. `misbehave` breaks chosen requests and `control` triggers events outside the app, while
 * `bodies` and `ledger` show what reached the service and what was charged. The central rule is
 * that lost responses must not lead to a second payment.
 */
import { getLedger } from 'lumtor-service';
import { faintColors } from '../accessibility';
import { logIn, passSecondFactor } from '../steps/entry';
import { button, expectScreen, field, find, heading, startApp, tap } from '../steps/phone';
import { leaveDeliveries, openLatestDelivery, openMenuEntry } from '../steps/profile';
import { bodies, control, ledger } from '../steps/service';
import {
  addPaymentMethod,
  addToBasket,
  bankButton,
  basketButton,
  chooseSlot,
  openBasket,
  payButton,
} from '../steps/shop';
import { expect, test } from '../test';

test.use({ locale: 'de-DE' });
test.slow();

/**
 * 38.78 in cents. The comparison is repeated at the end, where the order's charge must still be
 * there just once.
 */
const orderCharge = 'charge ORDER 3878 SOFORT';
const deliveryId = 'delivery-customer-jonas-1';

test('a regular pays once over a bad connection, reports a missing article and pays a debt', async ({
  page,
  service,
}) => {
  await test.step('log in with a second factor', async () => {
    await startApp(page);
    await expectScreen(page, 'Entry.Landing.LoginButton');
    await tap(page, 'Entry.Landing.LoginButton');
    await expectScreen(page, 'Entry.Login.LoginButton');
    await logIn(page, 'jonas@example.com', 'kartoffelpuffer');
    await passSecondFactor(page);
    await expectScreen(page, 'offers-strawberries');
    // One request means that the code was not submitted twice.
    expect(bodies(service, 'user/2fa/verify')).toHaveLength(1);
  });

  await test.step('fill the basket and choose to pay at the bank', async () => {
    await addToBasket(page.getByTestId('offers-strawberries'), 11);
    await openBasket(page, ['11 Erdbeeren']);
    await chooseSlot(page, 'slot-1-14');
    await expect(basketButton(page)).toContainText('Zur Kasse');
    await basketButton(page).click();
    await expectScreen(page, payButton(page));
    await page.getByText('Wähle deine Zahlungsart').click();
    await addPaymentMethod(page, 'SOFORT');
    await expect(find(page, 'Checkout.Details.SelectedPaymentMethod')).toHaveText('Sofort');
  });

  await test.step('lose the response that starts the payment', async () => {
    const path = 'cart/checkout/initiate_payment';
    // Has to be set before the tap. The request itself still reaches the service, which is why it
    // is counted below.
    service.misbehave({ method: 'POST', path, outcome: 'break' });
    await payButton(page).click();
    await expectScreen(page, 'ConfirmationDialog.Button1');
    await tap(page, 'ConfirmationDialog.Button1');

    // A second tap only checks the status. The order is still open, so the basket takes over.
    await payButton(page).click();
    await expect(page.getByTestId('VezoveZezudPaymentsMiniApp')).toHaveCount(0);
    // Still one after two taps, so the second did not start another payment.
    expect(bodies(service, path)).toHaveLength(1);
    // Starting a payment charges nothing; that happens at the bank.
    expect(ledger(service)).toEqual([]);
  });

  await test.step('pay at the bank, and lose the response that confirms it', async () => {
    // Now the answer to the confirmation is lost, after the customer has paid.
    service.misbehave({ method: 'POST', path: 'cart/checkout/complete-payment', outcome: 'break' });
    await basketButton(page).click();
    await payButton(page).click();
    // The bank's page sits in a frame of its own and shows the amount that will be charged.
    await expect(page.frameLocator('iframe').getByText('€38.78')).toBeVisible();
    await expectScreen(page, heading(page, 'Zahlung'));
    await bankButton(page, 'Pay').click();
    await tap(page, 'ConfirmationDialog.Button1');

    await expectScreen(page, heading(page, 'Danke für deine Bestellung!'));
    await expect(page.getByRole('tab')).toHaveCount(0);
    // The app learns of the success despite the lost answer, and the ledger holds one charge.
    expect(ledger(service)).toEqual([orderCharge]);
    await button(page, 'Zurück').click();
  });

  await test.step('report a missing article', async () => {
    // Has the service deliver at once, since an issue can be reported only for a delivered order.
    await control(page, 'deliver', { customer_id: 'customer-jonas', delivery_id: deliveryId });
    await openLatestDelivery(page);
    await expectScreen(page, button(page, '3 von 5 Sternen'));
    await button(page, '3 von 5 Sternen').click();
    await expectScreen(page, button(page, 'Produkt nicht geliefert'));
    await button(page, 'Produkt nicht geliefert').click();

    await expectScreen(page, 'ArticleSelection.Row.strawberries');
    await find(page, 'ArticleSelection.Row.strawberries').getByText('Erdbeeren').click();
    await expectScreen(page, field(page, 'Anzahl'));
    // Two of the eleven ordered, which the text below and the request's quantity both have to
    // repeat.
    await field(page, 'Anzahl').fill('2');
    await button(page, 'Bestätigen').click();
    await expect(page.getByText('2 von 11 nicht geliefert')).toBeVisible();
    await button(page, 'Weiter').click();

    await expectScreen(page, 'IssuesOverview.Report');
    await button(page, 'Senden').click();
    const refund = page.getByRole('radio', { name: 'Geld zurück' });
    await expectScreen(page, refund);
    await refund.click();
    await button(page, 'Bestätigen').click();
    await expectScreen(page, page.getByText('Wir kümmern uns darum!'));
    await button(page, 'Zurück zum Shop').click();

    // The three stars stay in place after the report.
    await expect(page.locator('[data-filled="true"]')).toHaveCount(3);
    expect(bodies(service, `deliveries/${deliveryId}/feedback`)).toMatchObject([
      {
        articles: [{ article_id: 'strawberries', issue_type: 'NOT_PRESENT', quantity: 2 }],
        desired_resolution: 'REFUND',
      },
    ]);
  });

  await test.step('pay the debt after the bank reverses the payment', async () => {
    // The order's charge is the first ledger entry, and its `payableId` names the order to
    // reverse.
    await control(page, 'chargeback', { order_id: getLedger(service)[0]?.payableId });
    await leaveDeliveries(page);
    await openMenuEntry(page, 'Wallet');
    // The debt is listed under the delivery's id, not the order's.
    const debt = page.getByTestId(`Wallet.Debt.${deliveryId}`);
    await expect(debt).toContainText('Deine Zahlung per Sofort ist fehlgeschlagen.');
    await expectScreen(page, debt);
    await debt.getByRole('button', { name: 'Bezahlen' }).click();
    await bankButton(page, 'Pay').click();

    await expect(page.getByText('Der offene Betrag wurde bezahlt').first()).toBeVisible();
    const transactions = page.getByTestId(/^Wallet\.Transaction\./);
    // Debt and order cost the same, so both rows read 38.78. The order, being older, comes last.
    await expect(transactions).toHaveText([/38\.78\s€$/, /38\.78\s€$/]);
    await expect(debt).toHaveCount(0);
    await expectScreen(page, transactions.last(), [faintColors.crossedOut]);
    await transactions.last().click();
    await expectScreen(page, page.getByText(/^Du hast am .+ bezahlt/), [faintColors.crossedOut]);
    // The reversal leaves the first charge in the ledger, and paying the debt adds a second entry
    // of the same amount.
    expect(ledger(service)).toEqual([orderCharge, 'charge DEBT 3878']);
  });
});
