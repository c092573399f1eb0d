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
  await expect(cache.write(Key.OrderId, 'order-1')).rejects.toThrow('Disk full');
  expect(await cache.read(Key.OrderId)).toBe('order-1');

  switchTo('jonas');
  expect(await cache.read(Key.OrderId)).toBeUndefined();
});
