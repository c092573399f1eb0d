/*
 * Runs the phone number form together with the real country table and calling code sheet, and
 * checks the number that reaches `onSubmit`. The locale is global state that decides the default
 * country, so it is set before each test and overridden where a case needs another one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Locale, LocaleManager } from 'lumtor-store-core';
import { FullScreenComponentProviderImpl } from 'lumtor-store-design-system';
import { CountryCallingCodeProvider } from '../countryCallingCodes';
import { PhoneNumberForm, type PhoneNumberFormProps } from './PhoneNumberForm';

/**
 * Mounts the full screen provider beside the form, because the calling code sheet is shown there
 * and not inside the form.
 */
const setUp = (props: Partial<PhoneNumberFormProps> = {}) => {
  const onSubmit = jest.fn();
  const provider = FullScreenComponentProviderImpl.getInstance();
  render(
    <>
      <PhoneNumberForm
        fullScreenComponentProvider={provider}
        onSubmit={onSubmit}
        subtitle="Subtitle"
        title="Title"
        {...props}
      />
      <FullScreenComponentProviderImpl ref={provider.ref} />
    </>,
  );
  return onSubmit;
};
const { setLocale } = LocaleManager.getInstance();
const field = () => screen.getByTestId('Entry.Phonenumber.Textfield');
const callingCode = () => screen.getByTestId('Entry.Phonenumber.CallingCodeText');
const next = () => fireEvent.press(screen.getByTestId('Entry.Generic.NextButton'));

beforeEach(() => setLocale(Locale.en_US));

// The US is not in the table, so `en_US` starts with the Dutch code. A stored number without a
// listed code is not shown at all: "+12025550123" leaves the field empty.
it.each([
  [Locale.en_US, undefined, '+31', ''],
  [Locale.fr_FR, undefined, '+33', ''],
  [Locale.nl_NL, '+4915112345678', '+49', '15112345678'],
  [Locale.de_DE, '+12025550123', '+49', ''],
  [Locale.de_DE, '0612345678', '+49', ''],
])('in %s with the stored number %s starts with %s and "%s"', (locale, value, code, text) => {
  setLocale(locale);
  setUp({ value });
  expect(callingCode()).toHaveTextContent(code);
  expect(field()).toHaveDisplayValue(text);
});

// For "+32 470 12 34 56" the code moves to the button and " 470 12 34 56" stays in the field, so
// joining them restores the blanks. The leading zero of "0612345678" is kept as well.
it.each([
  ['6 1234 5678', '+31', '+316 1234 5678'],
  ['+32 470 12 34 56', '+32', '+32 470 12 34 56'],
  ['0612345678', '+31', '+310612345678'],
])('submits the pasted "%s" once, with its blanks', (pasted, code, submitted) => {
  const onSubmit = setUp();
  fireEvent.changeText(field(), pasted);
  expect(callingCode()).toHaveTextContent(code);
  next();
  expect(onSubmit.mock.calls).toEqual([[submitted]]);
});

it.each([
  ['', 'HelperEmpty'],
  ['6123', 'HelperInvalid'],
])('shows only its own first error for "%s", in place of the caller\'s', (text, helper) => {
  const onSubmit = setUp({ errors: [{ message: 'Taken', testID: 'Server' }] });
  fireEvent.changeText(field(), text);
  // Typing alone does not validate, so the caller's error stays until the button is pressed.
  expect(screen.getByText('Taken')).toBeOnTheScreen();
  next();
  const errors = screen.getAllByTestId(/PhoneNumberInputField|Server/);
  expect(errors.map(({ props }) => props.testID)).toEqual([
    `Generic.InputField.PhoneNumberInputField.${helper}`,
  ]);
  expect(onSubmit).not.toHaveBeenCalled();
});

it('searches the countries by name, and validates with the chosen one', () => {
  setLocale(Locale.de_DE);
  // Starts as the Dutch code with "664123456" in the field. Choosing Austria replaces the code and
  // keeps that text.
  const onSubmit = setUp({ value: '+31664123456' });
  fireEvent.press(screen.getByTestId('Entry.Phonenumber.CountryCallingCodeButton'));
  const search = (text: string) =>
    fireEvent.changeText(screen.getByTestId('Entry.CountryCallingCode.Textfield'), text);
  const cells = () => screen.queryAllByTestId('Entry.CountryCallingCode.Cell');

  // The search ignores calling codes, while blanks alone list every country.
  search('+31');
  expect(cells()).toHaveLength(0);
  search('  ');
  expect(cells()).toHaveLength(33);
  // Part of a name is enough, whatever its case and the blanks around it.
  search(' ÖSTER ');
  fireEvent.press(screen.getByTestId('Entry.CountryCallingCode.Cell'));

  // Choosing a country closes the sheet but does not submit.
  expect(cells()).toHaveLength(0);
  expect(onSubmit).not.toHaveBeenCalled();
  next();
  expect(onSubmit.mock.calls).toEqual([['+43664123456']]);
});

it.each(Object.values(Locale))('has 33 distinct country names in %s', (locale) => {
  setLocale(locale);
  const names = CountryCallingCodeProvider.all().map(({ name }) => name);
  // An empty or a duplicate name would lower the count, so this catches missing translations and
  // copied ones.
  expect(new Set(names.filter(Boolean)).size).toBe(33);
});

// "Ö" is code unit 214 and "Z" is 90, which puts Austria behind all other German names.
it('sorts the countries by code unit', () => {
  setLocale(Locale.de_DE);
  expect(CountryCallingCodeProvider.all().at(-1)).toEqual({
    callingCode: '+43',
    emojiFlag: '🇦🇹',
    isoCode: 'AT',
    name: 'Österreich',
  });
});
