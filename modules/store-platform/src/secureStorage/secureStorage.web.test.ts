/*
 * Takes the web store through set, get and remove, with a `Map` in place of the browser's
 * `sessionStorage`.
 */
import { secureStorage } from './secureStorage.web';

it('stores values in sessionStorage', async () => {
  const stored = new Map<string, string>();
  const storage: Partial<Storage> = {
    getItem: (key) => stored.get(key) ?? null,
    setItem: (key, value) => void stored.set(key, value),
    removeItem: (key) => void stored.delete(key),
  };
  // This works after the import because the store looks up the global at each call.
  Object.defineProperty(globalThis, 'sessionStorage', { value: storage, configurable: true });
  await secureStorage.setItem('accounts', '[]');
  await expect(secureStorage.getItem('accounts')).resolves.toBe('[]');
  await secureStorage.removeItem('accounts');
  await expect(secureStorage.getItem('accounts')).resolves.toBeUndefined();
});
