/*
 * Tests the vault from its formatting rules up to a submitted form. The tables call `cardFields`
 * and `getVaultUrl` directly. The last block renders a real form, types into it and submits
 * through `cardVault`, with an axios adapter that records the request instead of sending it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import axios from 'axios';
import {
  cardVault,
  isVaultError,
  useVaultFieldState,
  VaultField,
  VaultFieldType,
  VaultForm,
} from '.';
import { cardFields } from './cardFields';
import { getVaultUrl } from './cardVault';

const { CardNumber, CVC, ExpDate } = VaultFieldType;

// No previous text is passed, so nothing here counts as a deletion and a month such as `4` or `1/`
// gets its zero. In `3/2031` the zero makes six digits, `032031`, so the year is taken from the
// last two. `12/305` has only five, so its year is `30` and the last digit is dropped.
test.each([
  [CardNumber, '42424', '4242 4'],
  [CardNumber, '4242 ', '4242'],
  [CardNumber, '5555-5555-5555-4444 9', '5555 5555 5555 4444'],
  [CardNumber, '378282246310005', '3782 822463 10005'],
  [ExpDate, '4', '04'],
  [ExpDate, '1/', '01'],
  [ExpDate, '12/', '12'],
  [ExpDate, '123', '12/3'],
  [ExpDate, '12/305', '12/30'],
  [ExpDate, '3/2031', '03/31'],
  [CVC, '1a2345', '1234'],
])('%s: %j is shown as %j', (type, typed, shown) => {
  expect(cardFields[type].format(typed)).toBe(shown);
});

test('the month can be corrected without losing the year', () => {
  const { format } = cardFields[ExpDate];
  // Dropping the `2` is a deletion, so no zero is added: the digits `130` regroup as `13/0`. With
  // a zero they would be `0130`, and the year would be lost.
  expect(format('1/30', '12/30')).toBe('13/0');
  expect(format('113/0', '13/0')).toBe('11/30');
  // Replacing the whole text is not a deletion, so the month gets its zero.
  expect(format('3/31', '12/30')).toBe('03/31');
});

// Without a card number both three and four digits pass. A recognised card sets the length: three
// for the Visa number, four for the American Express one.
test.each([
  ['123', '', true],
  ['1234', '', true],
  ['1234', '4242 4242 4242 4242', false],
  ['123', '3782 822463 10005', false],
])('the CVC %s of card %j is valid: %s', (cvc, number, isValid) => {
  expect(cardFields[CVC].isValid(cvc, number)).toBe(isValid);
});

// Only a complete loopback name gets plain http. A name that merely starts with `localhost`, or an
// address in a private network, stays on https.
test.each([
  ['vault.example.com', 'https://vault.example.com/api'],
  ['localhost:4010', 'http://localhost:4010/api'],
  ['localhost.example.com', 'https://localhost.example.com/api'],
  ['10.0.0.2:80', 'https://10.0.0.2:80/api'],
])('%s is reached at %s', (hostname, url) => {
  expect(getVaultUrl(hostname, '/api')).toBe(url);
});

// Joined to `localhost`, the path `.example.com/api` would name a different host, which is why a
// path must start with a slash.
test.each([
  ['', '/api'],
  ['http://example.com', '/api'],
  ['localhost:1@example.com', '/api'],
  ['localhost', '.example.com/api'],
  ['localhost', '/api/../other'],
])('refuses the host %j with the path %j', (hostname, path) => {
  expect(() => getVaultUrl(hostname, path)).toThrow('Invalid vault address');
});

/**
 * `Observer` adds an entry at each render, so the last one is the state the app sees now.
 */
const reported: unknown[] = [];
const Observer = () => {
  reported.push(useVaultFieldState(CardNumber));
  return null;
};

describe('a mounted form', () => {
  const received: unknown[] = [];

  beforeAll(() => {
    // `submitData` creates its own axios instance, which skips interceptors but still copies the
    // defaults, so the adapter has to be set there.
    axios.defaults.adapter = async (config) => {
      received.push({ body: JSON.parse(config.data), agent: config.headers['x-agent'] });
      const status = config.url === 'https://vault.example/accepted' ? 200 : 400;
      return { config, data: '{"error":"denied"}', headers: {}, status, statusText: '' };
    };
  });

  const form = (hasCVC: boolean) => (
    <VaultForm cardIcons={{}} environment="sandbox" hostname="vault.example" vaultId="test">
      <VaultField fieldName="number" fieldType={CardNumber} />
      {hasCVC && <VaultField fieldName="cvc" fieldType={CVC} />}
      <Observer />
    </VaultForm>
  );
  const submit = (path = '/accepted') =>
    cardVault.submitData({ kind: 'card' }, path, 'POST', { 'x-agent': 'app' });

  test('submits its values, reports only their state, and wipes them on unmount', async () => {
    render(form(true));
    fireEvent.changeText(screen.getByTestId('VaultField.cardNumber'), '4242424242424242');
    fireEvent.changeText(screen.getByTestId('VaultField.cvc'), '737');
    expect(reported.at(-1)).toEqual({
      brand: 'visa',
      hasFocus: false,
      isEmpty: false,
      validationErrors: [],
    });
    await submit();

    // Removes the CVC field alone and mounts it again. The card number stays registered, while the
    // cleanup has deleted the CVC's text.
    screen.rerender(form(false));
    screen.rerender(form(true));
    const error = await submit('/denied').catch((cause: unknown) => cause);
    // The adapter returns a string, which axios parses before it ends up in `errorResponse`. Any
    // other kind of error makes the expression false and fails the test.
    expect(isVaultError(error) && error.errorResponse.body).toEqual({ error: 'denied' });

    const body = { kind: 'card', number: '4242424242424242' };
    // The number was shown with spaces but is submitted as digits. The remounted CVC is sent as an
    // empty string, since submitting does not validate.
    expect(received).toEqual([
      { agent: 'app', body: { ...body, cvc: '737' } },
      { agent: 'app', body: { ...body, cvc: '' } },
    ]);

    // Unmounting unregisters the form, so this submission is rejected before a request is made.
    screen.unmount();
    await expect(submit()).rejects.toThrow('No vault form is mounted');
  });
});
