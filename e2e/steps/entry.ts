import { expect, type Page } from '@playwright/test';
import { expectScreen, fill, type Phone, tap } from './phone';

export const nextButton = 'Entry.Generic.NextButton';

export const logIn = async (phone: Phone, email: string, password: string) => {
  await fill(phone, 'Entry.Login.EmailTextfield', email);
  await fill(phone, 'Entry.Login.PasswordTextfield', password);
  await tap(phone, 'Entry.Login.LoginButton');
};

export const typeCode = (phone: Phone, code: string) =>
  phone.locator('[autocomplete="one-time-code"]').fill(code);

export const passSecondFactor = async (page: Page) => {
  await expectScreen(page, 'Entry.PhoneVerification.SendCodeButton');
  await tap(page, 'Entry.PhoneVerification.SendCodeButton');
  await expectScreen(page, 'Entry.SMSAuthentication.Textfield');
  await typeCode(page, '123456');
};

const searchAddress = async (page: Page, address: string) => {
  await expectScreen(page, 'Entry.AddressSuggestion.SearchField');
  await fill(page, 'Entry.AddressSuggestion.SearchField', address);
  const suggestion = page.getByTestId(/AddressSuggestionItem/).first();
  await expectScreen(page, suggestion);
  await suggestion.click();
  await expectScreen(page, 'Entry.AddressSpecification.Title');
};

/** From the welcome screen to the map of the address. */
export const beginRegistration = async (page: Page, email: string, address: string) => {
  await expectScreen(page, 'Entry.Landing.RegisterButton');
  await tap(page, 'Entry.Landing.RegisterButton');
  await expectScreen(page, 'Entry.Email.Textfield');
  await fill(page, 'Entry.Email.Textfield', email);
  await tap(page, nextButton);
  await searchAddress(page, address);
};

export const finishRegistration = async (page: Page, password: string, phoneNumber: string) => {
  await expectScreen(page, 'Entry.Password.Textfield');
  await fill(page, 'Entry.Password.Textfield', password);
  await page.keyboard.press('Enter');
  await expectScreen(page, 'Entry.Phonenumber.Textfield');
  await fill(page, 'Entry.Phonenumber.Textfield', phoneNumber);
  await page.keyboard.press('Enter');
};

export const expectShop = (phone: Phone) =>
  expect(phone.getByTestId('ProductTile.strawberries').first()).toBeVisible();
