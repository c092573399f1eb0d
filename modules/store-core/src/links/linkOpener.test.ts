/*
 * Checks which links `linkOpener` refuses and how it encodes the others, with React Native's
 * `Linking` replaced by spies so that no link is really opened.
 */
import { Linking } from 'react-native';
import { linkOpener } from '.';

const canOpen = jest.spyOn(Linking, 'canOpenURL');
const open = jest.spyOn(Linking, 'openURL');

beforeEach(() => {
  // `mockReset` also removes the resolved value, so it has to be set again for each test.
  canOpen.mockReset().mockResolvedValue(true);
  open.mockReset().mockResolvedValue(true);
});

// In turn: an existing escape stays as it is, a lone "%" becomes "%25", and half a surrogate pair
// becomes the encoded U+FFFD.
it.each([
  ['https://shop.test/a%20b?c=d#e', 'https://shop.test/a%20b?c=d#e'],
  ['https://shop.test/100%', 'https://shop.test/100%25'],
  ['https://shop.test/\ud83e\udd55\ud83e', 'https://shop.test/%F0%9F%A5%95%EF%BF%BD'],
])('encodes %j only where it must', async (url, encoded) => {
  await linkOpener.canOpen(url);
  expect(canOpen).toHaveBeenCalledWith(encoded);
});

it.each([
  'javascript:alert(1)',
  'JavaScript:alert(1)',
  ' \u0001java\tscri\npt:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  'file:///data/data/app/secrets',
  'intent://scan/#Intent;scheme=zxing;end',
])('refuses %j', async (url) => {
  await expect(linkOpener.canOpen(url)).resolves.toBe(false);
  await expect(linkOpener.open(url)).rejects.toThrow('unsafe scheme');
  expect(open).not.toHaveBeenCalled();
});

// "data:" in a query and a scheme that merely starts with "data" must both pass, since only a
// complete scheme at the start counts.
it.each(['https://shop.test/?next=data:x', 'tel:+3120', 'app://store/page', 'datatool://a'])(
  'opens %s',
  async (url) => {
    await linkOpener.open(url);
    expect(open).toHaveBeenCalledWith(url);
  },
);
