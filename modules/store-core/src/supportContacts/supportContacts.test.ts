/*
 * Checks which support channels are listed and how the mail link is built and opened. Only React
 * Native's `Linking` is mocked; the real `linkOpener` runs, so its encoding and its handling of
 * failed checks are covered too. The `canOpenURL` spy is shared, so each test sets its own answer.
 */
import { Linking } from 'react-native';
import { linkOpener } from '../links';
import { getAvailableSupportContactItems, SupportContactItemType } from './supportContactItems';

const contact = { email: 'help@shop.test', phone: '+31201234567', whatsapp: '+31612345678' };
const canOpen = jest.spyOn(Linking, 'canOpenURL');

it('lists the channels the device can open, and skips one whose check rejects', async () => {
  canOpen.mockImplementation(async (url) => {
    if (url.startsWith('whatsapp:')) throw new Error('not allowed to ask');
    return true;
  });
  const items = await getAvailableSupportContactItems(contact);
  // The enum is numeric, so indexing it with a type gives the name: 0 becomes "Email".
  expect(items.map(({ type }) => SupportContactItemType[type])).toEqual(['Email', 'Phone']);
  expect(items[1]?.getUrl()).toBe('tel:+31201234567');

  canOpen.mockRejectedValue(new Error('not allowed to ask'));
  await expect(getAvailableSupportContactItems(contact)).resolves.toEqual([]);
});

it('skips a channel without contact details', async () => {
  canOpen.mockReset().mockResolvedValue(true);
  const items = await getAvailableSupportContactItems({ ...contact, phone: '' });
  expect(items.map(({ type }) => SupportContactItemType[type])).toEqual(['Email', 'Whatsapp']);
});

it('builds a mailto URL with the app version, which linkOpener encodes', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  // The reset also clears the recorded calls. The last expectation needs that, as it reads the
  // first call, which is for the mail item.
  canOpen.mockReset().mockResolvedValue(true);
  const [mail] = await getAvailableSupportContactItems(contact, { appVersion: '1.2 (é)' });
  const url = mail?.getUrl() ?? '';
  const [address, body = ''] = url.split('?subject=&body=');
  expect(address).toBe('mailto:help@shop.test');
  expect(body.startsWith(`\n\n\n      ${'-'.repeat(36)}\n\n      User Mail: \n\n      App`)).toBe(
    true,
  );
  expect(body).toContain('App version: 1.2 (é)');

  await linkOpener.open(url);
  const opened = open.mock.calls[0]?.[0] ?? '';
  // The range leaves out spaces, line breaks and "é", so each of them must have been encoded.
  expect(opened).toMatch(/^mailto:help@shop\.test\?subject=&body=%0A[\x21-\x7e]*$/);
  // Decoding once must give back the original, which rules out double encoding.
  expect(decodeURIComponent(opened)).toBe(url);
  expect(canOpen.mock.calls[0]?.[0]).toBe(opened);
});
