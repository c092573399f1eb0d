import { secureStorage } from './secureStorage.web';

it('keeps texts in the tab', async () => {
  const stored = new Map<string, string>();
  const tab: Partial<Storage> = {
    getItem: (key) => stored.get(key) ?? null,
    setItem: (key, text) => void stored.set(key, text),
    removeItem: (key) => void stored.delete(key),
  };
  Object.defineProperty(globalThis, 'sessionStorage', { value: tab, configurable: true });
  await secureStorage.setItem('accounts', '[]');
  await expect(secureStorage.getItem('accounts')).resolves.toBe('[]');
  await secureStorage.removeItem('accounts');
  await expect(secureStorage.getItem('accounts')).resolves.toBeUndefined();
});
