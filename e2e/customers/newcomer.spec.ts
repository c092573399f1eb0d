/*
 * Follows one new customer from the choice of a country through registration, order, payment,
 * delivery and tip to the wallet. The steps share one page and one service and must run in this
 * order, since each relies on what the earlier ones left there. What the customer sees is checked
 * on the screen, and what was sent or charged is checked through `bodies` and `ledger`.
 */
import { faintColors } from '../accessibility';
import { beginRegistration, finishRegistration, nextButton } from '../steps/entry';
import {
  button,
  expectScreen,
  field,
  find,
  heading,
  openTab,
  scrollTo,
  startApp,
  tap,
} from '../steps/phone';
import { leaveDeliveries, openLatestDelivery, openMenuEntry, profileRow } from '../steps/profile';
import { bodies, ledger } from '../steps/service';
import {
  addPaymentMethod,
  addToBasket,
  badge,
  basketButton,
  chooseSlot,
  expectOrderLines,
  openBasket,
  payButton,
  quantity,
} from '../steps/shop';
import { expect, test } from '../test';

// A device outside the three countries has to choose one.
test.use({ locale: 'en-US' });
// Triples the timeout, as one test walks through the whole journey.
test.slow();

/**
 * The basket and, at the end, the wallet's receipt are both held against these lines, so the
 * amounts added below have to match them.
 */
const lines = ['4 Aardbeien', '5 Knapperige appels', '3 Perssinaasappels'];
const deliveryId = 'delivery-customer-1-1';

test('a newcomer registers, orders, rates and tips, and finds it all in the wallet', async ({
  page,
  service,
}) => {
  await test.step('choose a country', async () => {
    await startApp(page);
    await expectScreen(page, 'Entry.SelectCountry.NL');
    await tap(page, 'Entry.SelectCountry.NL');
    await tap(page, 'Entry.SelectCountry.SaveButton');
    await expect(heading(page, 'Welkom bij Lumtor!')).toBeVisible();
  });

  await test.step('register', async () => {
    await beginRegistration(page, 'sam@example.com', 'Tulpstraat 8');
    await tap(page, nextButton);
    await expectScreen(page, 'Entry.HouseholdOrBusiness.CONSUMER');
    await tap(page, nextButton);
    await finishRegistration(page, 'poffertjes', '612345699');
    await expectScreen(page, 'offers-strawberries');
    // An empty basket shows no badge, and the same holds again after paying.
    await expect(badge(page)).toBeHidden();
  });

  // A locator is looked up anew at each use, so this one serves both the visit before the order
  // and the one after it.
  const buildingDetails = profileRow(page, 'ExtendedAddressSpecification');

  await test.step('look at the profile, which still lacks a name and building details', async () => {
    await openMenuEntry(page, 'ProfilePhoto');
    await expect(profileRow(page, 'EditName')).toContainText('Bij wie komen we langs?');
    await expect(buildingDetails).toContainText('Help ons je voordeur te vinden');
    await openTab(page, 'shop');
  });

  await test.step('browse and fill the basket', async () => {
    await addToBasket(page.getByTestId('offers-strawberries'), 4);
    await (await scrollTo(page, page.getByTestId('category-fruit'))).click();
    await expectScreen(page, 'tile-apples');
    await addToBasket(page.getByTestId('tile-apples'), 5);
    // Clicks near the tile's upper left corner, which opens the article's own page.
    await page.getByTestId('tile-oranges').click({ position: { x: 30, y: 30 } });
    await expectScreen(page, 'details');
    const details = page.getByTestId('details');
    // The button puts in the first one and the call below adds two more, which gives the 3 in
    // `lines`.
    await button(details, 'Toevoegen').click();
    await expect(quantity(details)).toHaveText('1');
    await addToBasket(details, 2);
    await expect(badge(page)).toHaveText('€ 37,78');
    await openBasket(page, lines);
  });

  await test.step('choose a slot', async () => {
    // The slot raises the total from 37.78 to 40.16, so fee and bag together make 2.38.
    await chooseSlot(page, 'slot-1-18');
    // With the evening fee and a bag.
    await expect(badge(page)).toHaveText('€ 40,16');
    await expect(basketButton(page)).toContainText('Afrekenen');
    // Checkout asks for the building details first, because the profile still lacks them.
    await basketButton(page).click();
  });

  await test.step('give building details and a name', async () => {
    await expectScreen(page, 'BuildingTypeSection.HouseButton');
    await tap(page, 'BuildingTypeSection.HouseButton');
    await expectScreen(page, 'BuildingFeaturesSection.Toggle.INTERCOM');
    await button(page, 'Opslaan').click();
    await expectScreen(page, 'SummarySection.ExtraInstruction.TextInput');
    await field(page, 'Extra uitleg voor de bezorger').fill('De groene deur');
    await button(page, 'Opslaan').click();

    await expectScreen(page, heading(page, 'Je eerste bezorging!'));
    await page.getByText('Hoe heet je?').click();
    await expectScreen(page, field(page, 'Voornaam'));
    await field(page, 'Voornaam').fill('Sam');
    await field(page, 'Achternaam').fill('Bos');
    await button(page, 'Opslaan').click();
    await expect(button(page, 'Naam Sam Bos')).toBeVisible();
    // Extra fields in the request are ignored, but the array's length counts: exactly one
    // specification may have been sent.
    expect(bodies(service, 'address-specifications')).toMatchObject([
      { address_specification: { building_type: 'HOUSE', front_door_guidance: 'De groene deur' } },
    ]);
  });

  await test.step('add a card', async () => {
    await page.getByText('Kies je betaalmethode').click();
    await addPaymentMethod(page, 'CARD');
    // Types key by key, so that the card fields handle each character as they would for a
    // customer.
    await field(page, 'Kaartnummer').pressSequentially('5555555555554444');
    // April two years ahead, so the card never expires: in 2030 this types 0432.
    await field(page, 'Vervaldatum').pressSequentially(`04${(new Date().getFullYear() + 2) % 100}`);
    await field(page, 'CVC').pressSequentially('737');
    await expectScreen(page, field(page, 'CVC'));
    await button(page, 'Opslaan').click();
    await expect(find(page, 'Checkout.Details.SelectedBank')).toHaveText('•••• 4444');
    // The first eight digits must not occur in anything the service received, whether written
    // together or with a space between the groups.
    expect(JSON.stringify(service.received())).not.toMatch(/5555 ?5555/);
  });

  await test.step('pay', async () => {
    await expectScreen(page, payButton(page));
    // The amount is drawn as an image, so its accessible name is what can be read.
    await expect(payButton(page).getByRole('img')).toHaveAccessibleName('40 € 16');
    await payButton(page).click();
    await expectScreen(page, heading(page, 'Bedankt voor je bestelling!'));
    // The ledger counts in cents, and a single entry shows that the order was charged once.
    expect(ledger(service)).toEqual(['charge ORDER 4016 CARD']);
    await button(page, 'Terug').click();
    await expectOrderLines(page.getByTestId('VezoveZezudBasketMiniApp'), []);
    await expect(badge(page)).toBeHidden();
  });

  await test.step('find the name and the building details in the profile', async () => {
    await openTab(page, 'profile');
    // The name was entered during checkout, and the row that asked for it earlier now has to show
    // it.
    await expect(profileRow(page, 'EditName')).toContainText('Sam Bos');
    await expect(buildingDetails).toContainText('De groene deur');
  });

  await test.step('have the service deliver', async () => {
    await openLatestDelivery(page);
    await expectScreen(page, button(page, 'Nu laten bezorgen (demo)'));
    // The rating can follow only after a delivery, and this button brings it about from within the
    // app.
    await button(page, 'Nu laten bezorgen (demo)').click();
    await expectScreen(page, page.getByText('Hoe was je bezorging?'));
  });

  await test.step('rate the delivery and tip the driver', async () => {
    await button(page, '5 van de 5 sterren').click();
    await expectScreen(page, 'PositiveFeedback.SendButton');
    await tap(page, 'PositiveFeedback.RunnerRow');
    await expectScreen(page, button(page, '€2'));
    await button(page, '€2').click();
    await field(page, 'Wil je er een persoonlijk berichtje bij doen?').fill('Bedankt, Sami!');
    await button(page, 'Versturen').click();

    await expectScreen(page, heading(page, 'Je fooi'));
    await payButton(page).click();
    await expectScreen(page, 'TipConfirmation.Subtitle');
    await expect(find(page, 'TipConfirmation.Subtitle')).toContainText('Sami');
    await button(page, 'Klaar').click();
    await expect(page.locator('[data-filled="true"]')).toHaveCount(5);
    // Five stars are sent as 10, two points for each star.
    expect(bodies(service, `deliveries/${deliveryId}/rating`)).toEqual([{ rating: 10 }]);
    // The tip travels in cents, so €2 becomes 200.
    expect(bodies(service, 'tips')).toEqual([
      { comment: 'Bedankt, Sami!', delivery_id: deliveryId, value: 200 },
    ]);
  });

  await test.step('find the order in the wallet', async () => {
    await leaveDeliveries(page);
    await openMenuEntry(page, 'Wallet');
    const transactions = page.getByTestId(/^Wallet\.Transaction\./);
    // The newest comes first, so the tip stands above the order. `\s` also matches a no-break
    // space between sign and amount, and the `$` keeps longer amounts from matching.
    await expect(transactions).toHaveText([/€\s2\.00$/, /€\s40\.16$/]);
    await expectScreen(page, transactions.last());
    // The last row is the order, whose receipt must list what the basket held.
    await transactions.last().click();

    const receipt = page.getByTestId('Wallet.DetailsList');
    await expectOrderLines(receipt, lines);
    await expect(receipt).toContainText('•••• 4444');
    await expectScreen(page, receipt.getByTestId('Orderline').first(), [faintColors.crossedOut]);
    // Compares the whole ledger, so nothing beyond the order and the tip may have been charged.
    expect(ledger(service)).toEqual(['charge ORDER 4016 CARD', 'charge TIP 200 CARD']);
  });
});
