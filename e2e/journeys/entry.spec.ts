import type { FrameLocator, Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { expect, test } from '../test';

/** Screens stay mounted below the top one, and some share their test ids. */
const drive = (phone: Page | FrameLocator) => {
  const find = (testId: string | RegExp) =>
    phone.getByTestId(testId).filter({ visible: true }).last();
  return {
    find,
    tap: (testId: string | RegExp) => find(testId).click(),
    fill: (testId: string, text: string) => find(testId).fill(text),
    typeCode: (code: string) => phone.locator('[autocomplete="one-time-code"]').fill(code),
    expectShop: () => expect(phone.getByTestId('ProductTile.strawberries').first()).toBeVisible(),
  };
};

const next = 'Entry.Generic.NextButton';

/** Waits for the screen that has this element, and checks that it is usable at this size. */
const expectScreen = async (page: Page, testId: string) => {
  await expect(drive(page).find(testId)).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);
};

const logIn = async (phone: Page | FrameLocator, email: string, password: string) => {
  const { fill, tap } = drive(phone);
  await fill('Entry.Login.EmailTextfield', email);
  await fill('Entry.Login.PasswordTextfield', password);
  await tap('Entry.Login.LoginButton');
};

const markets = [
  { locale: 'nl-NL', inside: 'Tulpstraat 8', outside: 'Duinpad 3', phone: '612345699' },
  { locale: 'de-DE', inside: 'Lindenallee 8', outside: 'Hafenstraße 3', phone: '15112345699' },
  { locale: 'fr-FR', inside: 'Rue des Tilleuls 8', outside: 'Quai du Port 3', phone: '612345699' },
];

const searchAddress = async (page: Page, address: string) => {
  const { fill, tap } = drive(page);
  await page.goto('/?signedout');
  await expectScreen(page, 'Entry.Landing.RegisterButton');
  await tap('Entry.Landing.RegisterButton');
  await expectScreen(page, 'Entry.Email.Textfield');
  await fill('Entry.Email.Textfield', 'new@example.com');
  await tap(next);
  await expectScreen(page, 'Entry.AddressSuggestion.SearchField');
  await fill('Entry.AddressSuggestion.SearchField', address);
  await page
    .getByTestId(/AddressSuggestionItem/)
    .first()
    .click();
  await expectScreen(page, 'Entry.AddressSpecification.Title');
  await tap('Entry.AddressSpecification.FloatContainer.Button');
  await expectScreen(page, 'Entry.AddressEntranceAdjust.MovePinModal.NextButton');
  await tap('Entry.AddressEntranceAdjust.MovePinModal.NextButton');
  await expect(page.getByTestId('Entry.AddressEntranceAdjust.MapView')).toHaveCount(0);
  await tap(next);
};

// Each language and each phone size at least once; German has the longest texts.
for (const { inside, locale, outside, phone } of markets) {
  test.describe(locale, () => {
    test.describe.configure({ timeout: 90_000 });
    test.use({ locale, ...(locale !== 'nl-NL' && { viewport: { width: 320, height: 568 } }) });

    test('a new customer registers and arrives in the shop', async ({ page }) => {
      const { expectShop, fill, tap } = drive(page);
      await searchAddress(page, inside);
      // There are no business accounts in France.
      if (locale !== 'fr-FR') {
        await expectScreen(page, 'Entry.HouseholdOrBusiness.BUSINESS');
        await tap('Entry.HouseholdOrBusiness.BUSINESS');
        await tap(next);
        await expectScreen(page, 'Generic.InputField.BusinessNumberInputField');
        await fill('Generic.InputField.BusinessNameInputField', 'Bakkerij Bol');
        await fill('Generic.InputField.BusinessNumberInputField', '12345678');
        await tap(next);
      }
      await expectScreen(page, 'Entry.Password.Textfield');
      await fill('Entry.Password.Textfield', 'poffertjes');
      await page.keyboard.press('Enter');
      await expectScreen(page, 'Entry.Phonenumber.Textfield');
      await fill('Entry.Phonenumber.Textfield', phone);
      await page.keyboard.press('Enter');
      await expectShop();
    });

    test('an address outside the delivery area joins the lead list', async ({ page }) => {
      await searchAddress(page, outside);
      await expectScreen(page, 'Entry.LeadList.NoConsentButton');
      await drive(page).tap('Entry.LeadList.ConsentButton');
      await expectScreen(page, 'Entry.LeadListConfirmation.InstagramButton');
      await page.getByRole('button', { name: /sluit|schließen|fermer/i }).click();
      await expect(drive(page).find('Entry.Landing.LoginButton')).toBeVisible();
    });

    test('a login passes the second factor', async ({ page }) => {
      const { expectShop, tap, typeCode } = drive(page);
      await page.goto('/?signedout');
      await tap('Entry.Landing.LoginButton');
      await logIn(page, 'jonas@example.com', 'wrong');
      await expectScreen(page, 'Entry.Login.ValidationLabel.InvalidData');
      await logIn(page, 'jonas@example.com', 'kartoffelpuffer');
      await expectScreen(page, 'Entry.PhoneVerification.InvalidNumberLabel');
      await tap('Entry.PhoneVerification.SendCodeButton');
      await expectScreen(page, 'Entry.SMSAuthentication.Textfield');
      await typeCode('123456');
      await expectShop();
    });

    test('a forgotten password and a changed phone number each end in an e-mail', async ({
      page,
    }) => {
      const { fill, find, tap } = drive(page);
      await page.goto('/?signedout');
      await tap('Entry.Landing.LoginButton');
      await tap('Entry.Login.ForgotPasswordLabel');
      await expectScreen(page, 'Entry.ForgotPassword.EmailTextfield');
      await fill('Entry.ForgotPassword.EmailTextfield', 'amelie@example.com');
      await tap('Entry.ForgotPassword.NextButton');
      await expectScreen(page, 'Generic.Action.Ok.Button');
      await tap('Generic.Action.Ok.Button');

      await tap('Entry.Landing.LoginButton');
      await logIn(page, 'amelie@example.com', 'ratatouille');
      await expect(async () => {
        await tap('Entry.SMSAuthentication.NotWorkingLabel');
        await expect(find('Entry.SMSAuthentication.Channel.SMS')).toBeVisible({ timeout: 1000 });
      }).toPass();
      await tap('Entry.SMSAuthentication.Channel.SMS');
      await expect(page.getByText('+33*******78')).toBeVisible();
      await page.getByRole('button', { name: /^(Nee|Nein|Non)$/ }).click();
      await expectScreen(page, 'Entry.ResetPhoneNumberEmailSent.Contact.Title');
    });
  });
}

test('a device outside the three countries chooses one, and logs in in its language', async ({
  page,
  service,
}) => {
  const { tap } = drive(page);
  await page.goto('/?signedout');
  await tap('Entry.SelectCountry.DE');
  await expectScreen(page, 'Entry.SelectCountry.SaveButton');
  await tap('Entry.SelectCountry.SaveButton');
  await tap('Entry.CountryButton');
  await tap('Entry.SelectCountry.NL');
  await tap('Entry.SelectCountry.SaveButton');
  await page.getByRole('button', { name: 'Inloggen' }).click();
  await logIn(page, 'noor@example.com', 'pannenkoek');

  await expect(page.getByText('Vers voor jou')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Winkel' })).toBeVisible();
  expect(JSON.stringify(service.received())).not.toContain('pannenkoek');
});

test('a typed address without business accounts is celebrated before the password', async ({
  page,
}) => {
  const { fill, tap } = drive(page);
  await page.goto('/?locale=fr&launch=Registration without address search');
  await fill('Entry.Email.Textfield', 'new@example.com');
  await tap(next);
  await expectScreen(page, 'Entry.CountryButton');
  await fill('Entry.AddressCheck.Form.Housenumber', '8');
  await fill('Entry.AddressCheck.Form.Street', 'Rue des Tilleuls');
  await fill('Entry.AddressCheck.Form.Postcode', '59000');
  await fill('Entry.AddressCheck.Form.City', 'Lille');
  await tap(next);
  await expect(page.getByTestId('Entry.Celebration').locator('svg')).toBeVisible();
  await expectScreen(page, 'Entry.Password.Textfield');
});

test('the login and the second factor work in English, and leak no secret', async ({
  page,
  service,
}) => {
  const { expectShop, tap, typeCode } = drive(page);
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await page.goto('/?locale=en&launch=Log in');
  await expectScreen(page, 'Entry.Login.LoginButton');

  service.misbehave({ method: 'POST', path: 'user/login', outcome: 'garble' });
  await logIn(page, 'jonas@example.com', 'kartoffelpuffer');
  await expect(page.getByText(/something went wrong/i).first()).toBeVisible();
  await tap('Entry.Login.LoginButton');
  await expectScreen(page, 'Entry.PhoneVerification.SendCodeButton');
  await tap('Entry.PhoneVerification.SendCodeButton');
  await expect(page.getByText('You have a text message!')).toBeVisible();
  await typeCode('907153');
  await expect(page.getByText("That code isn't right.").first()).toBeVisible();
  const storage = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  await typeCode('123456');
  await expectShop();

  const otherRequests = service.received().filter(({ path }) => path !== 'user/2fa/verify');
  expect(storage).toContain('NAVIGATION_STATE');
  expect(JSON.stringify([storage, logged, otherRequests, service.tracked()])).not.toMatch(
    /kartoffelpuffer|\b907153\b/,
  );
});

test('a registration in an area with a waitlist ends on the waitlist', async ({ page }) => {
  const { fill, tap } = drive(page);
  await page.goto('/?locale=fr&launch=Registration');
  await fill('Entry.Email.Textfield', 'new@example.com');
  await tap(next);
  await fill('Entry.AddressSuggestion.SearchField', 'Impasse des Jardins 8');
  await tap(/AddressSuggestionItem/);
  await expectScreen(page, 'Entry.AddressSpecification.Title');
  await tap(next);
  await fill('Entry.Password.Textfield', 'poffertjes');
  await tap(next);
  await fill('Entry.Phonenumber.Textfield', '612345699');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Ravis de vous accueillir')).toBeVisible();
});

test('the first screens fit the smallest phone', async ({ page }) => {
  test.slow();
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto('/?signedout');
  await drive(page).tap('Entry.SelectCountry.NL');
  await expectScreen(page, 'Entry.SelectCountry.SaveButton');
  await drive(page).tap('Entry.SelectCountry.SaveButton');
  await expectScreen(page, 'Entry.Landing.RegisterButton');
  const title = page.getByText('Account aanmaken');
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
  test.use({ locale: 'nl-NL', viewport: { width: 1440, height: 900 } });

  const open = async (page: Page) => {
    await page.goto('/?signedout');
    const frame = page.frameLocator('iframe');
    const inbox = page.getByRole('region', { name: 'Inbox' }).getByRole('listitem');
    await expect(frame.getByTestId('Entry.Landing.LoginButton')).toBeVisible();
    const followLink = (text: string | RegExp) =>
      inbox.filter({ hasText: text }).getByRole('button', { name: 'Open link' }).click();
    return { ...drive(frame), followLink, frame, inbox };
  };

  test('a customer chooses a new password and logs in with it', async ({ page }) => {
    const { expectShop, fill, followLink, frame, tap } = await open(page);
    await tap('Entry.Landing.LoginButton');
    await fill('Entry.Login.EmailTextfield', 'noor@example.com');
    await tap('Entry.Login.ForgotPasswordLabel');
    await tap('Entry.ForgotPassword.NextButton');
    await followLink(/new password(?! \(expired)/);
    await fill('Entry.UpdatePassword.PasswordTextfield', 'poffertjes');
    await fill('Entry.UpdatePassword.RepeatPasswordTextfield', 'poffertjes');
    await tap('Entry.UpdatePassword.NextButton');
    await tap('Entry.Landing.LoginButton');
    await logIn(frame, 'noor@example.com', 'poffertjes');
    await expectShop();
  });

  test('a customer resets their phone number, and the host finds out who they are', async ({
    page,
    service,
  }) => {
    await page.request.post(`${service.url}/_control/links`, {
      data: { purpose: 'phone', email: 'jonas@example.com' },
    });
    const { expectShop, fill, followLink, inbox, typeCode } = await open(page);
    await followLink(/phone number(?! \(expired)/);
    await fill('Entry.Phonenumber.Textfield', '15112345699');
    await page.keyboard.press('Enter');
    await expect(inbox.first()).toContainText('Your code is 123456SMS to +4915112345699');
    await typeCode('123456');
    await expectShop();
    await expect(page.getByRole('definition').filter({ hasText: 'customer-jonas' })).toBeVisible();
  });

  test('an expired activation link leads to "forgot password"', async ({ page }) => {
    const { find, followLink, frame } = await open(page);
    await followLink('Activate your account (expired)');
    await expect(frame.getByText('Deze link werkt niet meer')).toBeVisible();
    await frame.getByRole('button', { name: 'Oké' }).click();
    await expect(find('Entry.ForgotPassword.EmailTextfield')).toBeVisible();
  });

  test('a second activation link replaces the first, and ends in the shop', async ({ page }) => {
    const { expectShop, fill, find, followLink, tap } = await open(page);
    await followLink('femke@example.com');
    await expect(find('Entry.HouseholdOrBusiness.BUSINESS')).toBeVisible();
    await followLink('lea@example.com');
    await fill('Entry.Password.Textfield', 'croissant');
    await tap(next);
    await expectShop();

    await page.getByRole('button', { name: 'Sign out' }).click();
    await expect(find('Entry.Landing.LoginButton')).toBeVisible();
  });
});
