/*
 * Takes customers from the first screen into the shop, or to the lead list, the waitlist or an
 * e-mail where their way ends there. The main journeys run once per market in its own language,
 * and therefore find controls by test id rather than by text wherever they can. Single tests cover
 * the choice of country, launches straight into a screen, the fit on a small phone and the
 * handling of passwords and codes. The last group opens the developer page, where the app runs in
 * an iframe beside an inbox, and follows links from the messages there.
 */
import type { Page } from '@playwright/test';
import {
  beginRegistration,
  expectShop,
  finishRegistration,
  logIn,
  nextButton,
  typeCode,
} from '../steps/entry';
import { expectScreen, fill, find, tap } from '../steps/phone';
import { expect, test } from '../test';

/**
 * Phone numbers are written as typed after the country code: 15112345699 becomes +4915112345699 in
 * the text message checked further down.
 */
const markets = [
  { locale: 'nl-NL', inside: 'Tulpstraat 8', outside: 'Duinpad 3', phone: '612345699' },
  { locale: 'de-DE', inside: 'Lindenallee 8', outside: 'Hafenstraße 3', phone: '15112345699' },
  { locale: 'fr-FR', inside: 'Rue des Tilleuls 8', outside: 'Quai du Port 3', phone: '612345699' },
];

/**
 * Registers as far as the confirmed address and stops after the next button. What follows depends
 * on the address and the country, so the caller has to check which screen has come.
 */
const searchAddress = async (page: Page, address: string) => {
  await page.goto('/?signedout');
  await beginRegistration(page, 'new@example.com', address);
  await tap(page, 'Entry.AddressSpecification.FloatContainer.Button');
  await expectScreen(page, 'Entry.AddressEntranceAdjust.MovePinModal.NextButton');
  await tap(page, 'Entry.AddressEntranceAdjust.MovePinModal.NextButton');
  // The map must have gone before the next button is tapped, or the tap could come while it still
  // covers the screen.
  await expect(page.getByTestId('Entry.AddressEntranceAdjust.MapView')).toHaveCount(0);
  await tap(page, nextButton);
};

// Each language and each phone size at least once; German has the longest texts.
for (const { inside, locale, outside, phone } of markets) {
  test.describe(locale, () => {
    test.describe.configure({ timeout: 90_000 });
    // Spreading false adds nothing, so the Dutch run keeps the default viewport while the other
    // two use the small phone.
    test.use({ locale, ...(locale !== 'nl-NL' && { viewport: { width: 320, height: 568 } }) });

    test('a new customer registers and arrives in the shop', async ({ page }) => {
      await searchAddress(page, inside);
      // There are no business accounts in France.
      if (locale !== 'fr-FR') {
        await expectScreen(page, 'Entry.HouseholdOrBusiness.BUSINESS');
        await tap(page, 'Entry.HouseholdOrBusiness.BUSINESS');
        await tap(page, nextButton);
        await expectScreen(page, 'Generic.InputField.BusinessNumberInputField');
        await fill(page, 'Generic.InputField.BusinessNameInputField', 'Bakkerij Bol');
        await fill(page, 'Generic.InputField.BusinessNumberInputField', '12345678');
        await tap(page, nextButton);
      }
      await finishRegistration(page, 'poffertjes', phone);
      await expectShop(page);
    });

    test('an address outside the delivery area joins the lead list', async ({ page }) => {
      await searchAddress(page, outside);
      await expectScreen(page, 'Entry.LeadList.NoConsentButton');
      await tap(page, 'Entry.LeadList.ConsentButton');
      await expectScreen(page, 'Entry.LeadListConfirmation.InstagramButton');
      // The close button has no test id here, so its name is matched in Dutch, German or French.
      await page.getByRole('button', { name: /sluit|schließen|fermer/i }).click();
      await expect(find(page, 'Entry.Landing.LoginButton')).toBeVisible();
    });

    test('a login passes the second factor', async ({ page }) => {
      await page.goto('/?signedout');
      await tap(page, 'Entry.Landing.LoginButton');
      // The wrong password comes first, to show that the form stays usable: the second login goes
      // through the same fields without a reload.
      await logIn(page, 'jonas@example.com', 'wrong');
      await expectScreen(page, 'Entry.Login.ValidationLabel.InvalidData');
      await logIn(page, 'jonas@example.com', 'kartoffelpuffer');
      await expectScreen(page, 'Entry.PhoneVerification.InvalidNumberLabel');
      await tap(page, 'Entry.PhoneVerification.SendCodeButton');
      await expectScreen(page, 'Entry.SMSAuthentication.Textfield');
      await typeCode(page, '123456');
      await expectShop(page);
    });

    test('a forgotten password and a changed phone number each end in an e-mail', async ({
      page,
    }) => {
      await page.goto('/?signedout');
      await tap(page, 'Entry.Landing.LoginButton');
      await tap(page, 'Entry.Login.ForgotPasswordLabel');
      await expectScreen(page, 'Entry.ForgotPassword.EmailTextfield');
      await fill(page, 'Entry.ForgotPassword.EmailTextfield', 'amelie@example.com');
      await tap(page, 'Entry.ForgotPassword.NextButton');
      await expectScreen(page, 'Generic.Action.Ok.Button');
      // Confirming the message leads back to the landing screen, from where the second half
      // starts.
      await tap(page, 'Generic.Action.Ok.Button');

      await tap(page, 'Entry.Landing.LoginButton');
      await logIn(page, 'amelie@example.com', 'ratatouille');
      // Taps again until the choice of channels is open. The limit of one second keeps a try that
      // came to nothing from using up the test's time.
      await expect(async () => {
        await tap(page, 'Entry.SMSAuthentication.NotWorkingLabel');
        await expect(find(page, 'Entry.SMSAuthentication.Channel.SMS')).toBeVisible({
          timeout: 1000,
        });
      }).toPass();
      await tap(page, 'Entry.SMSAuthentication.Channel.SMS');
      // The number is masked apart from the country code and the last two digits. It is a French
      // one in every run, because the same customer logs in whatever the language.
      await expect(page.getByText('+33*******78')).toBeVisible();
      // The word for "no" in each of the three languages. The anchors keep it from matching a
      // longer name that merely contains one.
      await page.getByRole('button', { name: /^(Nee|Nein|Non)$/ }).click();
      await expectScreen(page, 'Entry.ResetPhoneNumberEmailSent.Contact.Title');
    });
  });
}

test('a device outside the three countries chooses one, and logs in in its language', async ({
  page,
  service,
}) => {
  await page.goto('/?signedout');
  await tap(page, 'Entry.SelectCountry.DE');
  await expectScreen(page, 'Entry.SelectCountry.SaveButton');
  await tap(page, 'Entry.SelectCountry.SaveButton');
  // The first choice, Germany, can still be changed from the landing screen. The Dutch button and
  // headings below show that the later choice decides the language.
  await tap(page, 'Entry.CountryButton');
  await tap(page, 'Entry.SelectCountry.NL');
  await tap(page, 'Entry.SelectCountry.SaveButton');
  await page.getByRole('button', { name: 'Inloggen' }).click();
  await logIn(page, 'noor@example.com', 'pannenkoek');

  await expect(page.getByRole('heading', { name: 'Vers voor jou' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Winkel' })).toBeVisible();
  // The password as typed may not occur in anything that the service has received.
  expect(JSON.stringify(service.received())).not.toContain('pannenkoek');
});

test('a typed address without business accounts is celebrated before the password', async ({
  page,
}) => {
  await page.goto('/?locale=fr&launch=Registration without address search');
  await fill(page, 'Entry.Email.Textfield', 'new@example.com');
  await tap(page, nextButton);
  await expectScreen(page, 'Entry.CountryButton');
  await fill(page, 'Entry.AddressCheck.Form.Housenumber', '8');
  await fill(page, 'Entry.AddressCheck.Form.Street', 'Rue des Tilleuls');
  await fill(page, 'Entry.AddressCheck.Form.Postcode', '59000');
  await fill(page, 'Entry.AddressCheck.Form.City', 'Lille');
  await tap(page, nextButton);
  // The celebration moves on by itself: nothing is tapped between it and the password screen.
  await expect(page.getByTestId('Entry.Celebration').locator('svg')).toBeVisible();
  await expectScreen(page, 'Entry.Password.Textfield');
});

test('the login and the second factor work in English, and leak no secret', async ({
  page,
  service,
}) => {
  const logged: string[] = [];
  // Listens before the page is opened, so that messages from the start of the app are caught too.
  page.on('console', (message) => logged.push(message.text()));
  await page.goto('/?locale=en&launch=Log in');
  await expectScreen(page, 'Entry.Login.LoginButton');

  // The first answer to the login is unreadable. A single tap on the login button then has to
  // suffice, so both fields must have kept their contents.
  service.misbehave({ method: 'POST', path: 'user/login', outcome: 'garble' });
  await logIn(page, 'jonas@example.com', 'kartoffelpuffer');
  await expect(page.getByText(/something went wrong/i).first()).toBeVisible();
  await tap(page, 'Entry.Login.LoginButton');
  await expectScreen(page, 'Entry.PhoneVerification.SendCodeButton');
  await tap(page, 'Entry.PhoneVerification.SendCodeButton');
  await expect(page.getByText('You have a text message!')).toBeVisible();
  await typeCode(page, '907153');
  await expect(page.getByText("That code isn't right.").first()).toBeVisible();
  // Taken halfway through the login, after a wrong code and before the right one, since the stored
  // state may look different once the customer is in.
  const storage = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  await typeCode(page, '123456');
  await expectShop(page);

  // The verification request is left out because it has to contain the code.
  const otherRequests = service.received().filter(({ path }) => path !== 'user/2fa/verify');
  // Shows that the snapshot really holds the app's state. On an empty one the search below would
  // prove nothing.
  expect(storage).toContain('NAVIGATION_STATE');
  // The word boundaries keep the six digits from matching inside a longer number, such as a time.
  expect(JSON.stringify([storage, logged, otherRequests, service.tracked()])).not.toMatch(
    /kartoffelpuffer|\b907153\b/,
  );
});

test('a registration in an area with a waitlist ends on the waitlist', async ({ page }) => {
  await page.goto('/?locale=fr&launch=Registration');
  await fill(page, 'Entry.Email.Textfield', 'new@example.com');
  await tap(page, nextButton);
  await fill(page, 'Entry.AddressSuggestion.SearchField', 'Impasse des Jardins 8');
  // A pattern, as only part of the suggestion's test id is given.
  await tap(page, /AddressSuggestionItem/);
  await expectScreen(page, 'Entry.AddressSpecification.Title');
  await tap(page, nextButton);
  await fill(page, 'Entry.Password.Textfield', 'poffertjes');
  await tap(page, nextButton);
  await fill(page, 'Entry.Phonenumber.Textfield', '612345699');
  // The enter key sends the form here, in place of the next button used on the earlier screens.
  await page.keyboard.press('Enter');
  await expect(page.getByText('Ravis de vous accueillir')).toBeVisible();
});

test('the first screens fit the smallest phone', async ({ page }) => {
  // The app is loaded five times in this test, which takes more than the usual time.
  test.slow();
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto('/?signedout');
  await tap(page, 'Entry.SelectCountry.NL');
  await expectScreen(page, 'Entry.SelectCountry.SaveButton');
  await tap(page, 'Entry.SelectCountry.SaveButton');
  await expectScreen(page, 'Entry.Landing.RegisterButton');
  const title = page.getByText('Account aanmaken');
  // The scroll width exceeds the client width when text is wider than its box, so a difference of
  // 0 means that the title fits.
  expect(await title.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);

  for (const [launch, testId] of [
    ['New password', 'Entry.UpdatePassword.RepeatPasswordTextfield'],
    ['New phone number', 'Entry.Phonenumber.Textfield'],
    ['Account activation', 'Entry.HouseholdOrBusiness.BUSINESS'],
    ['Business registration', 'Generic.InputField.BusinessNumberInputField'],
  ] as const) {
    await page.goto(`/?launch=${launch}`);
    await expectScreen(page, testId);
  }
});

test.describe('from the inbox of the developer page', () => {
  // A desktop window, as the page has to hold the inbox as well as the phone.
  test.use({ locale: 'nl-NL', viewport: { width: 1440, height: 900 } });

  // Hands out the frame, because the app's controls are found only inside it, while the inbox
  // belongs to the page around it. It waits for the landing screen so that no link is followed
  // before the app has started.
  const open = async (page: Page) => {
    await page.goto('/?signedout');
    const frame = page.frameLocator('iframe');
    const inbox = page.getByRole('region', { name: 'Inbox' }).getByRole('listitem');
    await expect(frame.getByTestId('Entry.Landing.LoginButton')).toBeVisible();
    // The text must single out one message: Playwright refuses to click when several buttons
    // match.
    const followLink = (text: string | RegExp) =>
      inbox.filter({ hasText: text }).getByRole('button', { name: 'Open link' }).click();
    return { followLink, frame, inbox };
  };

  test('a customer chooses a new password and logs in with it', async ({ page }) => {
    const { followLink, frame } = await open(page);
    await tap(frame, 'Entry.Landing.LoginButton');
    await fill(frame, 'Entry.Login.EmailTextfield', 'noor@example.com');
    await tap(frame, 'Entry.Login.ForgotPasswordLabel');
    // No address is filled in on this screen. The one typed at the login has to be carried over,
    // or no message would come for this customer.
    await tap(frame, 'Entry.ForgotPassword.NextButton');
    // The lookahead skips the message with the same words that is marked as expired.
    await followLink(/new password(?! \(expired)/);
    await fill(frame, 'Entry.UpdatePassword.PasswordTextfield', 'poffertjes');
    await fill(frame, 'Entry.UpdatePassword.RepeatPasswordTextfield', 'poffertjes');
    await tap(frame, 'Entry.UpdatePassword.NextButton');
    await tap(frame, 'Entry.Landing.LoginButton');
    // The customer logged in with pannenkoek in an earlier test; here only the newly chosen
    // password is used.
    await logIn(frame, 'noor@example.com', 'poffertjes');
    await expectShop(frame);
  });

  test('a customer resets their phone number, and the host finds out who they are', async ({
    page,
    service,
  }) => {
    // Puts a message with a phone link for this customer into the inbox. It has to be there before
    // the test looks for it.
    await page.request.post(`${service.url}/_control/links`, {
      data: { purpose: 'phone', email: 'jonas@example.com' },
    });
    const { followLink, frame, inbox } = await open(page);
    await followLink(/phone number(?! \(expired)/);
    await fill(frame, 'Entry.Phonenumber.Textfield', '15112345699');
    await page.keyboard.press('Enter');
    // The newest message comes first. Code and recipient run together because the text of
    // neighbouring elements is joined without a space.
    await expect(inbox.first()).toContainText('Your code is 123456SMS to +4915112345699');
    await typeCode(frame, '123456');
    await expectShop(frame);
    // Read from the page around the frame: the link alone, without a login, has told the host
    // which customer this is.
    await expect(page.getByRole('definition').filter({ hasText: 'customer-jonas' })).toBeVisible();
  });

  test('an expired activation link leads to "forgot password"', async ({ page }) => {
    const { followLink, frame } = await open(page);
    await followLink('Activate your account (expired)');
    await expect(frame.getByText('Deze link werkt niet meer')).toBeVisible();
    await frame.getByRole('button', { name: 'Oké' }).click();
    // The customer ends where a new link can be asked for, not in the activation.
    await expect(find(frame, 'Entry.ForgotPassword.EmailTextfield')).toBeVisible();
  });

  test('a second activation link replaces the first, and ends in the shop', async ({ page }) => {
    const { followLink, frame } = await open(page);
    await followLink('femke@example.com');
    await expect(find(frame, 'Entry.HouseholdOrBusiness.BUSINESS')).toBeVisible();
    // Followed while the first activation is still open. The app has to drop that one and ask for
    // this customer's password instead of the kind of household.
    await followLink('lea@example.com');
    await fill(frame, 'Entry.Password.Textfield', 'croissant');
    await tap(frame, nextButton);
    await expectShop(frame);

    // This button belongs to the developer page, and the app inside the frame must react to it by
    // returning to the landing screen.
    await page.getByRole('button', { name: 'Sign out' }).click();
    await expect(find(frame, 'Entry.Landing.LoginButton')).toBeVisible();
  });
});
