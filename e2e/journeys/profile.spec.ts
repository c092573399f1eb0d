/*
 * Walks through the profile menu and what lies behind it: editing details, the photo, inviting
 * friends, verifying a phone number, deleting an account, logging out and switching accounts. Most
 * tests launch straight into a named starting state, change something through the interface and
 * then look for it in the profile row or menu that should reflect it. Changes build on each other
 * within a test, so the steps cannot be reordered freely.
 */
import type { Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { logIn, passSecondFactor } from '../steps/entry';
import { fill, launch, tap } from '../steps/phone';
import { confirmDialog, profileRow } from '../steps/profile';
import { expect, test } from '../test';

const tapEntry = (page: Page, name: string) => tap(page, `UserMenu.Overview.${name}Button`);
const save = (page: Page) => page.getByRole('button', { name: 'Save' }).click();
/**
 * Pages lower in the stack can have a Back button in the DOM as well, so the last one is taken.
 */
const back = (page: Page) => page.getByRole('button', { name: /^Back/ }).last().click();

// The same journey runs on two screen sizes. The width is part of the title because test titles
// within a file must differ.
for (const viewport of [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
]) {
  test(`a consumer changes everything, and sees it everywhere (${viewport.width})`, async ({
    page,
  }) => {
    // Triples the timeout, as the whole journey is a single test.
    test.slow();
    await page.setViewportSize(viewport);
    await launch(page, 'Profile menu');
    await expect(page.getByText('Noor Visser')).toBeVisible();
    await expectAccessible(page);
    await tapEntry(page, 'ProfilePhoto');

    await profileRow(page, 'EditName').click();
    await fill(page, 'Profile.Name.FirstName', 'Nora');
    await save(page);
    await expect(profileRow(page, 'EditName')).toContainText('Nora Visser');
    await expectAccessible(page);

    // The calling codes are shown by the host's overlay root.
    await profileRow(page, 'PhoneNumber').click();
    await tap(page, 'Entry.Phonenumber.CountryCallingCodeButton');
    await page.getByTestId('Entry.CountryCallingCode.Cell').filter({ hasText: 'Belgium' }).click();
    // The number is typed without its calling code; the row later shows it with the chosen
    // country's +32 in front.
    await fill(page, 'Entry.Phonenumber.Textfield', '470123456');
    await save(page);
    await expect(profileRow(page, 'PhoneNumber')).toContainText('+32470123456');

    await profileRow(page, 'Email').click();
    await fill(page, 'Entry.Email.Textfield', 'nora@example.com');
    await save(page);
    // A new e-mail address takes effect only after the account's password has been entered in a
    // dialog.
    await fill(page, 'Profile.Email.ConfirmNewEmailDialog.PasswordInputField', 'pannenkoek');
    await confirmDialog(page);
    await expect(profileRow(page, 'Email')).toContainText('nora@example.com');

    await profileRow(page, 'Address').click();
    await fill(page, 'Entry.AddressSuggestion.SearchField', 'Tulpstraat 8');
    await page.getByTestId(/AddressSuggestionItem/).click();
    await save(page);
    await expect(profileRow(page, 'Address')).toContainText('Tulpstraat 8');

    await page.getByRole('tab', { name: 'Profile' }).click();
    const header = page.getByTestId('UserMenu.Overview.ProfilePhotoButton');
    // Name and address are separate elements next to each other, so their texts join without a
    // space.
    await expect(header).toContainText('Nora VisserTulpstraat 8');

    await tapEntry(page, 'Mgm');
    await expect(page.getByRole('button', { name: 'Share your code' })).toBeInViewport({
      ratio: 1,
    });
    await expectAccessible(page);
  });
}

test('every menu entry opens something, and leads back to the menu', async ({ page }) => {
  test.slow();
  await launch(page, 'Profile menu');
  // Pairs each entry with something its page shows. Plain strings match as part of a text; the
  // patterns accept either of two wordings.
  for (const [entry, content] of Object.entries({
    DeliveryOverview: /deliveries|orders/i,
    Wallet: /payment method|transactions/i,
    Loyalty: 'How it works',
    ParcelService: 'Register a parcel',
    Reminder: 'You set your shopping reminder here.',
    AccountSwitching: 'Add account',
    Contact: 'help@example.com',
    FAQ: 'Is there a minimum order?',
  })) {
    await tapEntry(page, entry);
    // Texts that match but are not visible are skipped, so a hidden copy cannot be picked as the
    // first match.
    await expect(page.getByText(content).filter({ visible: true }).first()).toBeVisible();
    // Some pages close and others go back. The next round can find its entry only if this really
    // returned to the menu.
    await page
      .getByRole('button', { name: /^(Back|Close)/ })
      .last()
      .click();
  }
  await expect(page.getByText('Noor Visser')).toBeVisible();
});

test('an uploaded photo becomes the avatar, until a standard one replaces it', async ({ page }) => {
  await launch(page, 'Profile menu');
  await tapEntry(page, 'ProfilePhoto');
  await profileRow(page, 'ProfilePhoto').click();
  await tap(page, 'Profile.ProfilePicture.OwnPhotoButton');
  // Waiting starts before the tap, without `await`, because an event that fires before anyone
  // listens is missed. The response below is handled the same way.
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'Profile.ProfilePicture.BottomSheet.ChooseFromLibraryButton');
  const saved = page.waitForResponse(/profile-menu\/avatar$/);
  // The page's own screenshot serves as the photo, which is why the avatar is later expected to be
  // 375 pixels wide.
  const buffer = await page.screenshot();
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  await saved;

  // After a reload the picture can no longer be a local preview; it has to come from what was
  // saved.
  await page.reload();
  const avatar = page.getByTestId('UserMenu.Overview.ProfilePhotoButton').locator('img').first();
  await expect(avatar).toHaveAttribute('src', /upload-1/);
  await expect(avatar).toHaveJSProperty('naturalWidth', 375);

  await tapEntry(page, 'ProfilePhoto');
  await profileRow(page, 'ProfilePhoto').click();
  await page.getByTestId('Profile.ProfilePicture.CustomAvatar').nth(2).click();
  await confirmDialog(page);
  await expect(page.getByTestId('Profile.ProfilePicture.CustomAvatar.Checkmark')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expectAccessible(page);
  await back(page);
  await expect(profileRow(page, 'ProfilePhoto').locator('img')).toHaveAttribute(
    'src',
    /avatar-carrot/,
  );
});

test('the invitation goes to the share sheet, or without one into an e-mail', async ({ page }) => {
  const shared: unknown[] = [];
  // Makes a function in the page that passes its argument to the test, where it is added to
  // `shared`.
  await page.exposeFunction('record', (content: unknown) => shared.push(content));
  await launch(page, 'Invite friends');

  // A string that evaluates to a function would have that function called by Playwright; `void`
  // makes the result undefined.
  await page.evaluate('void (navigator.share = record)');
  await tap(page, 'Profile.MGM.ShareButton');
  // Without a share function the app opens a mail link, so `window.open` is recorded this time.
  await page.evaluate('navigator.share = undefined; void (window.open = record)');
  await tap(page, 'Profile.MGM.ShareButton');

  // Recorded calls arrive from the page asynchronously, hence the poll. Order matters: the shared
  // object comes first, then the mail link, in which `\S` allows no unescaped spaces.
  await expect
    .poll(() => shared)
    .toEqual([
      { text: expect.stringContaining('NOOR4821'), title: expect.stringMatching(/\S/) },
      expect.stringMatching(/^mailto:\?subject=\S+&body=\S*NOOR4821\S*$/),
    ]);
});

test("the host verifies a business's new phone number", async ({ page }) => {
  await launch(page, 'My profile of a business');
  await expect(profileRow(page, 'CompanyName')).toContainText('Brandt & Töchter');
  await profileRow(page, 'PhoneNumber').click();
  await fill(page, 'Entry.Phonenumber.Textfield', '15112345699');
  await save(page);

  // The wrong code comes first and must leave the form usable, since the second round fills in the
  // same field.
  for (const code of ['000000', '123456']) {
    await page.getByRole('textbox', { name: 'Code' }).fill(code);
    await page.getByRole('button', { name: 'Confirm' }).click();
    if (code === '000000') await expect(page.getByRole('alert')).toContainText('not right');
  }
  await expect(profileRow(page, 'PhoneNumber')).toContainText('+4915112345699');
  await expect(profileRow(page, 'PhoneNumber')).toBeVisible();
});

test('a waitlisted customer confirms a move, and deletes the account', async ({ page }) => {
  await launch(page, 'My profile on the waitlist');
  await expect(profileRow(page, 'Address')).toContainText('Zwolle');
  await profileRow(page, 'Address').click();
  // Only the house number changes. The dialog that follows still names the town and must be
  // confirmed before the row shows the new number.
  await fill(page, 'Entry.AddressCheck.Form.Housenumber', '9');
  await tap(page, 'Entry.Generic.NextButton');
  await expect(page.getByRole('alertdialog')).toContainText('Zwolle');
  await confirmDialog(page);
  await expect(profileRow(page, 'Address')).toContainText('straat 9');

  await profileRow(page, 'DeleteAccount').click();
  await fill(page, 'Entry.Password.Textfield', 'stroopwafel');
  await confirmDialog(page);
  // Any of these three screens counts as the start of the entry flow.
  await expect(page.getByTestId(/^Entry\.(Welcome|SelectCountry|Country)/).first()).toBeVisible();
});

test('the building details are edited in a sheet', async ({ page }) => {
  await launch(page, 'My profile with address details');
  await profileRow(page, 'ExtendedAddressSpecification').click();
  await page.getByRole('button', { name: /^Building name/ }).click();
  await page.getByRole('textbox').fill('De Tuinhof');
  await save(page);
  // The sheet has to be gone before the button behind it is read for its new text.
  await expect(page.getByRole('textbox')).toBeHidden();
  await expect(page.getByRole('button', { name: /^Building name/ })).toContainText('De Tuinhof');
});

test('logging out ends on the welcome screen', async ({ page }) => {
  await launch(page, 'Profile menu');
  await tapEntry(page, 'ProfilePhoto');
  await profileRow(page, 'Logout').click();
  await confirmDialog(page);
  await expect(page.getByTestId(/^Entry\.(Welcome|SelectCountry|Country)/).first()).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('after a switch nothing of the previous account shows', async ({ page, service }) => {
  test.slow();
  const badge = page.getByTestId('Host.Badge');
  const openAccounts = async () => {
    // The start of the word matches the tab in each language this test passes through, such as
    // "Profil" in German.
    await page.getByRole('tab', { name: /^Profi/ }).click();
    await tapEntry(page, 'AccountSwitching');
  };
  const addAccount = async (email: string, password: string) => {
    await openAccounts();
    await tap(page, 'UserMenu.AccountSwitching.AddAccountButton');
    await logIn(page, email, password);
  };

  // Not in English, which a login keeps: here the language tells the two accounts apart.
  await page.goto('/?locale=nl&launch=Profile menu');
  // Begins to add an account and backs out through the host's bar, which must remove the login
  // form. The test then loads the app again, so the real switch starts from a fresh page.
  await openAccounts();
  await tap(page, 'UserMenu.AccountSwitching.AddAccountButton');
  const hostBar = page.locator('header', { hasText: 'Account toevoegen' });
  await hostBar.getByRole('button', { name: 'Terug' }).click();
  await expect(page.getByTestId('Entry.Login.LoginButton')).toHaveCount(0);

  await page.goto('/?locale=nl&launch=Profile menu');
  await addAccount('jonas@example.com', 'kartoffelpuffer');
  await expect(hostBar).toHaveCount(0);
  await passSecondFactor(page);
  await expect(page.getByRole('heading', { name: 'Frisch für dich' })).toBeVisible();
  await addAccount('noor@example.com', 'pannenkoek');
  await expect(page.getByRole('heading', { name: 'Vers voor jou' })).toBeVisible();
  // Gives this account a filled cart, so that there is something that could wrongly remain after
  // the switch.
  await page.getByTestId('ProductTile.IncrementQuantityButton').first().click();
  await expect(badge).toHaveText(/3[.,]49/);

  await openAccounts();
  await expect(page.getByRole('radio', { name: 'noor@example.com' })).toBeChecked();
  await expectAccessible(page);
  await page.getByText('jonas@example.com').click();
  await tap(page, 'UserMenu.AccountSwitching.SaveButton');

  await expect(page.getByRole('heading', { name: 'Frisch für dich' })).toBeVisible();
  // Neither the total in the badge nor the quantity on the tile may carry over from the other
  // account.
  await expect(badge).toBeHidden();
  await expect(page.getByTestId('ProductTile.BasketQuantity')).toBeHidden();
  await page.getByRole('tab', { name: 'Profil' }).click();
  await expect(page.getByText('Jonas Brandt')).toBeVisible();
  // Tracking events arrive with a delay, so the latest one is polled until it carries the new
  // account's id. While there are none, the value is undefined and polling goes on.
  await expect.poll(() => service.tracked().at(-1)?.uid).toBe('customer-jonas');
});
