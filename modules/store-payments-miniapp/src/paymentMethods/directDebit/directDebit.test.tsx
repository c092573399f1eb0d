/*
 * Checks the IBAN helpers with tables of inputs, then the whole form through its screen. The form
 * tests type into the IBAN field, tick the box and press Save, and count the bodies sent to the
 * service to tell a blocked press from a real submission.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { LocaleManager } from 'lumtor-store-core';
import { dismissDialog, OPTIONS, save, setUpWalletTests } from '../../wallet/testing/walletHarness';
import {
  filterIbanInput,
  generatePlaceholderIban,
  getIbanMaxLengthFromInput,
  shouldIbanGetValidated,
} from './iban';

const { bodiesOf, openSettings, service } = setUpWalletTests();

const IBAN = 'NL91ABNA0417164300';
const GERMAN_IBAN = 'DE89370400440532013000';

// A lone N names no country yet, so it gets the general limit and no check. NL has 2 of 18
// characters and the German text 21 of 22, so both wait. ZZ can never become valid and is checked
// at once.
test.each([
  ['N', 34, false],
  ['NL', 18, false],
  [IBAN, 18, true],
  ['DE8937040044053201300', 22, false],
  ['FR', 27, false],
  ['ZZ', 34, true],
  // Has an IBAN format, but is not in the registry.
  ['DZ', 34, true],
])('%s may grow to %d characters; validated while typing: %s', (text, length, isValidated) => {
  expect(getIbanMaxLengthFromInput(text)).toBe(length);
  expect(shouldIbanGetValidated(text)).toBe(isValidated);
});

// Spaces at the ends are trimmed, but inside they refuse the whole text. Twenty characters pasted
// into an empty field are cut to 18, whereas a 19th character typed into a full IBAN is refused,
// as cutting would lose the last digit.
test.each([
  [` ${IBAN}\n`, '', IBAN],
  ['', IBAN, ''],
  ['NL91 ABNA 0417 1643 00', '', undefined],
  ['nl', '', undefined],
  ['NL-', '', undefined],
  [`${IBAN}00`, '', IBAN],
  [GERMAN_IBAN, IBAN, GERMAN_IBAN],
  ['NL911ABNA0417164300', IBAN, undefined],
])('typing or pasting %j over %j gives %j', (typed, current, value) => {
  expect(filterIbanInput(typed, current)).toBe(value);
});

test.each([
  ['nl', 'NL00BANK0000000000'],
  ['de', `DE${'X'.repeat(20)}`],
  ['fr', `FR${'X'.repeat(25)}`],
  ['en', `EN${'X'.repeat(32)}`],
] as const)('the placeholder for %s', (locale, placeholder) => {
  // EN is no country in the registry, so its placeholder fills all 34 characters.
  jest.spyOn(LocaleManager.getInstance(), 'getLocale').mockReturnValueOnce(locale);
  expect(generatePlaceholderIban()).toBe(placeholder);
});

describe('the form', () => {
  const type = (text: string) =>
    fireEvent.changeText(screen.getByTestId('DirectDebitFormScreen.IBAN'), text);
  const agree = () => fireEvent.press(screen.getByRole('checkbox'));
  // The match is case-sensitive, so it finds the error ids but not the field's own id, which ends
  // in IBAN.
  const errors = () => screen.queryAllByTestId(/Iban/).map(({ props }) => props.testID);
  const body = { payment_method: 'DIRECT_DEBIT', iban: IBAN, direct_debit_agreed: true };

  beforeEach(() => openSettings('DIRECT_DEBIT'));

  test('after Save with the box ticked, completing the IBAN submits', async () => {
    agree();
    save();
    expect(errors()).toEqual([expect.stringContaining('EmptyIban')]);
    // Seventeen characters are incomplete, so the error disappears and no check runs. The next
    // text has all 18 but a wrong last digit and fails. The correct one then submits without
    // another press of Save.
    type(IBAN.slice(0, -1));
    expect(errors()).toEqual([]);
    type(`${IBAN.slice(0, -1)}1`);
    expect(errors()).toEqual([expect.stringContaining('IbanInvalid')]);

    type(IBAN);
    await screen.findByText('NL•• ABNA •••• 4300');
    expect(bodiesOf(OPTIONS)).toEqual([body]);
  });

  test('takes a whole German IBAN that is pasted over a Dutch one', async () => {
    type(IBAN);
    const input = screen.getByTestId('DirectDebitFormScreen.IBAN');
    await userEvent.paste(input, GERMAN_IBAN);
    expect(input).toHaveDisplayValue(GERMAN_IBAN);
  });

  // The first Save lacks the agreement and sends nothing. The two bodies are the failed request
  // and its repetition.
  test('needs the agreement, and can be sent again after a failure', async () => {
    service.misbehave({ method: 'POST', path: OPTIONS, outcome: 'error' });
    type(IBAN);
    save();
    agree();
    save();
    await dismissDialog();
    save();
    await screen.findByText('NL•• ABNA •••• 4300');
    expect(bodiesOf(OPTIONS)).toEqual([body, body]);
  });
});
