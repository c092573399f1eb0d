import { Linking } from 'react-native';
import { getAvailableSupportContactItems, linkOpener, SupportContactItemType } from '.';

const contact = { email: 'help@shop.test', phone: '+31201234567', whatsapp: '+31612345678' };
const canOpen = jest.spyOn(Linking, 'canOpenURL');

it('offers what the device can open, in order, and takes a failed question for a no', async () => {
  canOpen.mockImplementation(async (url) => {
    if (url.startsWith('whatsapp:')) throw new Error('not allowed to ask');
    return true;
  });
  const items = await getAvailableSupportContactItems(contact);
  expect(items.map(({ type }) => SupportContactItemType[type])).toEqual(['Email', 'Phone']);
  expect(items[1]?.getUrl()).toBe('tel:+31201234567');

  canOpen.mockRejectedValue(new Error('not allowed to ask'));
  await expect(getAvailableSupportContactItems(contact)).resolves.toEqual([]);
});

it('prepares a mail with the versions, encoded for the link opener alone', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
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
  expect(opened).toMatch(/^mailto:help@shop\.test\?subject=&body=%0A[\x21-\x7e]*$/);
  expect(decodeURIComponent(opened)).toBe(url);
  expect(canOpen.mock.calls[0]?.[0]).toBe(opened);
});

it.each([
  ['https://shop.test/a%20b?c=d#e', 'https://shop.test/a%20b?c=d#e'],
  ['https://shop.test/100%', 'https://shop.test/100%25'],
  ['https://shop.test/\ud83e\udd55\ud83e', 'https://shop.test/%F0%9F%A5%95%EF%BF%BD'],
])('encodes %j only where it must', async (url, encoded) => {
  canOpen.mockReset().mockResolvedValue(true);
  await linkOpener.canOpen(url);
  expect(canOpen).toHaveBeenCalledWith(encoded);
});
