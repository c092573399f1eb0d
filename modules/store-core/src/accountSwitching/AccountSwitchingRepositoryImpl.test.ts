import AsyncStorage from '@react-native-async-storage/async-storage';
import { secureStorage } from 'lumtor-store-platform';
import { lastValueFrom, type Observable } from 'rxjs';
import { type AccountSwitchingData, AccountSwitchingRepositoryImpl } from '.';

jest.mock('expo-secure-store', () => {
  const stored = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => stored.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void stored.set(key, text),
    deleteItemAsync: async (key: string) => void stored.delete(key),
  };
});

const key = 'accountSwitchingData.v1';
const repository = new AccountSwitchingRepositoryImpl();
const result = <Value>(stream: Observable<Value>) => lastValueFrom(stream);
const all = () => result(repository.getAllAccountSwitchingData());

const account = (userId: string, more: Partial<AccountSwitchingData> = {}) => ({
  userId,
  email: `${userId}@example.com`,
  token: `token-${userId}`,
  countryCode: 'NL',
  ...more,
});

beforeEach(async () => {
  await AsyncStorage.clear();
  await secureStorage.removeItem(key);
});

it('stores one entry per account, most recent last', async () => {
  await result(repository.saveAllAccountSwitchingData([account('noor'), account('jonas')]));
  await result(repository.saveAccountSwitchingData(account('noor', { token: 'new' })));
  await expect(all()).resolves.toEqual([account('jonas'), account('noor', { token: 'new' })]);
  const noor = () => result(repository.getAccountSwitchingData('noor'));
  await expect(noor()).resolves.toMatchObject({ token: 'new' });
  await result(repository.deleteAccountSwitchingData('noor'));
  await expect(noor()).resolves.toBeUndefined();
  await expect(all()).resolves.toEqual([account('jonas')]);
  await expect(AsyncStorage.getItem(key)).resolves.toBeNull();
});

it("updates an account's e-mail address in place", async () => {
  const accounts = [account('noor'), account('jonas')];
  await result(repository.saveAllAccountSwitchingData(accounts));
  await result(repository.updateEmail('noor', undefined));
  await result(repository.updateEmail('ada', 'new@example.com'));
  await expect(all()).resolves.toEqual(accounts);
  await result(repository.updateEmail('noor', 'new@example.com'));
  await expect(all()).resolves.toEqual([
    account('noor', { email: 'new@example.com' }),
    account('jonas'),
  ]);
});

it('loses no update when changes run concurrently', async () => {
  await result(repository.saveAllAccountSwitchingData([account('noor'), account('jonas')]));
  await Promise.all([
    result(repository.deleteAccountSwitchingData('noor')),
    result(new AccountSwitchingRepositoryImpl().deleteAccountSwitchingData('jonas')),
    result(repository.saveAccountSwitchingData(account('ada'))),
  ]);
  await expect(all()).resolves.toEqual([account('ada')]);
});

it('migrates accounts from AsyncStorage to secure storage', async () => {
  await AsyncStorage.setItem(key, JSON.stringify([account('noor')]));
  await expect(Promise.all([all(), all()])).resolves.toEqual([
    [account('noor')],
    [account('noor')],
  ]);
  await expect(AsyncStorage.getItem(key)).resolves.toBeNull();
  await expect(all()).resolves.toEqual([account('noor')]);
});

it('overwrites a corrupt list and skips a malformed account', async () => {
  await secureStorage.setItem(key, 'not JSON');
  await expect(all()).rejects.toThrow();
  await result(repository.deleteAccountSwitchingData('noor'));
  await result(repository.saveAccountSwitchingData(account('noor')));
  await expect(all()).resolves.toEqual([account('noor')]);

  await secureStorage.setItem(key, JSON.stringify([{ userId: 7 }, account('noor')]));
  await result(repository.saveAccountSwitchingData(account('jonas')));
  await expect(all()).resolves.toEqual([account('noor'), account('jonas')]);
});

it('completes a save even if storage fails', async () => {
  const full = jest.spyOn(secureStorage, 'setItem').mockRejectedValue(new Error('full'));
  await expect(
    result(repository.saveAccountSwitchingData(account('noor'))),
  ).resolves.toBeUndefined();
  full.mockRestore();
  await expect(all()).resolves.toEqual([]);
});

it('saves only the first sign-in after being enabled', async () => {
  const signIn = (userId: string) =>
    result(repository.saveAccountSwitchingDataIfEnabled(account(userId)));
  await signIn('early');
  await expect(AsyncStorage.getItem('accountSwitchingEnabled.v1')).resolves.toBe('false');
  await result(repository.enableAccountSwitching());
  await expect(result(repository.isAccountSwitchingEnabled())).resolves.toBe(true);
  await signIn('noor');
  await signIn('late');
  await expect(all()).resolves.toEqual([account('noor')]);
  await expect(result(repository.isAccountSwitchingEnabled())).resolves.toBe(false);
});

it.each([
  ['forgets accounts that outlived the app in the iOS keychain', undefined, []],
  ['keeps accounts while another is added', repository.enableAccountSwitching, [account('noor')]],
  ['keeps accounts otherwise', repository.disableAccountSwitching, [account('noor')]],
])('%s', async (_case, storeFlag, expected) => {
  await result(repository.saveAccountSwitchingData(account('noor')));
  if (storeFlag) await result(storeFlag());
  const isEnabled = await result(repository.isAccountSwitchingEnabled());
  await result(repository.forgetEarlierInstallation());
  await expect(all()).resolves.toEqual(expected);
  await expect(result(repository.isAccountSwitchingEnabled())).resolves.toBe(isEnabled);

  await result(repository.saveAccountSwitchingData(account('jonas')));
  await result(repository.forgetEarlierInstallation());
  await expect(all()).resolves.toEqual([...expected, account('jonas')]);
});
