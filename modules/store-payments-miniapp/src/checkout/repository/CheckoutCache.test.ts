/*
 * Checks that a checkout stays with the customer who wrote it and that begun generic payments
 * outlast the process. The session is shared by the whole process, so changing the user affects
 * caches that already exist. A cache built anew has no entries in memory and shows what reached
 * the storage, while reusing one also exercises its memory.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { SessionManager, UserStorageManager } from 'lumtor-store-core';
import { CheckoutCache, CheckoutStorageKey as Key } from './CheckoutCache';

const switchTo = (userId: string) =>
  SessionManager.getInstance().setUserSession({ userId, featureFlags: [] });

beforeEach(() => {
  switchTo('noor');
  return AsyncStorage.clear();
});

test("another account does not see a customer's checkout, which waits for their return", async () => {
  const cache = new CheckoutCache(new UserStorageManager());
  await cache.write(Key.OrderId, 'order-1');

  switchTo('jonas');
  expect(await cache.read(Key.OrderId)).toBeUndefined();
  switchTo('noor');
  expect(await cache.read(Key.OrderId)).toBe('order-1');
});

test('another account does not see what is only in memory because the storage failed', async () => {
  const storage = new UserStorageManager();
  jest.spyOn(storage, 'storeString').mockRejectedValue(new Error('Disk full'));
  const cache = new CheckoutCache(storage);
  // The entry is put in memory before the storage is tried, so the rejection leaves it marked as
  // not stored and the next read returns it without asking the storage.
  await expect(cache.write(Key.OrderId, 'order-1')).rejects.toThrow('Disk full');
  expect(await cache.read(Key.OrderId)).toBe('order-1');

  switchTo('jonas');
  expect(await cache.read(Key.OrderId)).toBeUndefined();
});

describe('the payments of several tips', () => {
  const checkoutOf = (id: string) => JSON.stringify({ checkoutConfigUrl: `tips/${id}` });
  /** After the app was killed, only the device's storage is left. */
  const readAnew = async () => {
    const configs = await new CheckoutCache(new UserStorageManager()).readBegunGenericCheckouts();
    return configs.map(({ checkoutConfigUrl }) => checkoutConfigUrl);
  };

  test('are remembered, also if one is refused while others begin', async () => {
    const cache = new CheckoutCache(new UserStorageManager());
    const begin = (id: string) => cache.beginPayment('generic', checkoutOf(id));
    // Both calls read, change and write back the same record. Unless these updates are queued, the
    // later write could drop the other payment.
    const [refused] = await Promise.all([begin('sam'), begin('kim')]);
    await Promise.all([refused.refuse(), begin('noa'), begin('ada')]);
    expect(await readAnew()).toEqual(['tips/kim', 'tips/noa', 'tips/ada']);

    switchTo('jonas');
    expect(await readAnew()).toEqual([]);
  });

  test.each([
    ['an earlier version stored a single time', String(Date.now()), ['tips/sam']],
    ['the record is damaged', '{"', []],
    [
      'some entries are malformed',
      JSON.stringify({
        [checkoutOf('sam')]: String(Date.now()),
        '{': '1',
        [checkoutOf('kim')]: null,
      }),
      ['tips/sam'],
    ],
  ])('can still begin if %s', async (_, stored, remembered) => {
    // A single time is credited to this cached config, since Number(stored) is above 0. For '{"'
    // it is NaN, and parsing then falls back to an empty record.
    await new UserStorageManager().storeString(checkoutOf('sam'), Key.CheckoutConfig);
    await new UserStorageManager().storeString(stored, Key.GenericPaymentsBegunAt);
    expect(await readAnew()).toEqual(remembered);
    const cache = new CheckoutCache(new UserStorageManager());
    await cache.beginPayment('generic', checkoutOf('noa'));
    expect(await readAnew()).toEqual([...remembered, 'tips/noa']);
  });
});
