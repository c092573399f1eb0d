import AsyncStorage from '@react-native-async-storage/async-storage';
import { secureStorage } from 'lumtor-store-platform';
import { defer, map, type Observable } from 'rxjs';
import * as v from 'valibot';
import { reportError } from '../monitoring';
import { arrayOf, maybe, parseOrThrow } from '../schema';
import { createSerialQueue } from '../utils';

const AccountSchema = v.looseObject({
  userId: v.string(),
  /** As typed at sign-in, until `updateEmail` replaces it. */
  email: v.string(),
  token: v.string(),
  countryCode: v.string(),
  city: maybe(v.string()),
  openConsentTopic: maybe(v.string()),
  lumtorMetaInfo: maybe(v.string()),
  baseUrl: maybe(v.string()),
});
/** An account that the customer can switch to without signing in again. */
export type AccountSwitchingData = v.InferOutput<typeof AccountSchema>;

/** Every change is a read-modify-write of the whole list, so changes must not overlap. */
const enqueue = createSerialQueue();

/** All instances share the same storage. Saving or deleting a single account never errors. */
export class AccountSwitchingRepositoryImpl {
  readonly accountSwitchingDataKey = 'accountSwitchingData.v1';
  readonly accountSwitchingEnabledDataKey = 'accountSwitchingEnabled.v1';

  /** Makes the next sign-in store its account, unless the customer leaves it or logs out before. */
  enableAccountSwitching = (): Observable<void> => defer(() => this.storeFlag(true));

  disableAccountSwitching = (): Observable<void> => defer(() => this.storeFlag(false));

  isAccountSwitchingEnabled = (): Observable<boolean> => defer(() => this.readFlag());

  getAllAccountSwitchingData = (): Observable<AccountSwitchingData[]> =>
    defer(() => enqueue(() => this.readAccounts()));

  getAccountSwitchingData = (userId: string): Observable<AccountSwitchingData | undefined> =>
    this.getAllAccountSwitchingData().pipe(
      map((accounts) => accounts.find((account) => account.userId === userId)),
    );

  saveAllAccountSwitchingData = (accounts: AccountSwitchingData[]): Observable<void> =>
    defer(() => enqueue(() => this.writeAccounts(accounts)));

  saveAccountSwitchingData = (account: AccountSwitchingData): Observable<void> =>
    defer(() => enqueue(() => this.saveAccount(account)));

  saveAccountSwitchingDataIfEnabled = (account: AccountSwitchingData): Observable<void> =>
    defer(async () => {
      if (await this.readFlag()) await enqueue(() => this.saveAccount(account));
      await this.storeFlag(false);
    });

  deleteAccountSwitchingData = (userId: string | undefined): Observable<void> =>
    defer(() => enqueue(() => this.deleteAccount(userId)));

  /** The e-mail address can change after the sign-in. Never errors. */
  updateEmail = (userId: string | undefined, email: string | undefined): Observable<void> =>
    defer(() => enqueue(() => this.saveEmail(userId, email)));

  /**
   * Call it when a customer logs out or deletes the account: the phone's next user must not be able
   * to switch into it. Never errors.
   */
  forgetAccount = (userId: string | undefined): Observable<void> =>
    defer(async () => {
      await this.storeFlag(false).catch(reportError);
      await enqueue(() => this.deleteAccount(userId));
    });

  /**
   * iOS keeps the keychain when the app is deleted, but not AsyncStorage. So accounts without a flag
   * were stored before the app was installed again, perhaps by somebody else.
   */
  forgetEarlierInstallation = (): Observable<void> =>
    defer(() =>
      enqueue(async () => {
        const flag = await AsyncStorage.getItem(this.accountSwitchingEnabledDataKey);
        if (flag !== null) return;
        await secureStorage.removeItem(this.accountSwitchingDataKey);
        await this.storeFlag(false);
      }),
    );

  private async storeFlag(enabled: boolean) {
    await AsyncStorage.setItem(this.accountSwitchingEnabledDataKey, String(enabled));
  }

  private async readFlag() {
    return (await AsyncStorage.getItem(this.accountSwitchingEnabledDataKey)) === 'true';
  }

  private async saveAccount(account: AccountSwitchingData) {
    try {
      // A corrupt list is overwritten rather than blocking new accounts.
      const accounts = await this.readAccounts().catch(() => []);
      const others = accounts.filter(({ userId }) => userId !== account.userId);
      await this.writeAccounts([...others, account]);
    } catch {
      // A storage error must not fail the sign-in.
    }
  }

  private async saveEmail(userId: string | undefined, email: string | undefined) {
    try {
      const accounts = await this.readAccounts();
      const account = accounts.find((stored) => stored.userId === userId);
      if (!email || !account || account.email === email) return;
      account.email = email;
      await this.writeAccounts(accounts);
    } catch {
      // The next attempt follows when the accounts are shown again.
    }
  }

  private async deleteAccount(userId: string | undefined) {
    try {
      const accounts = await this.readAccounts();
      await this.writeAccounts(accounts.filter((account) => account.userId !== userId));
    } catch {
      // Callers reload the list afterwards, so a failed deletion stays visible.
    }
  }

  private async readAccounts(): Promise<AccountSwitchingData[]> {
    const key = this.accountSwitchingDataKey;
    const stored = (await secureStorage.getItem(key)) ?? (await this.migrateFromAsyncStorage());
    if (stored === undefined) return [];
    return parseOrThrow(arrayOf(AccountSchema), JSON.parse(stored), 'stored accounts');
  }

  /** Migration: earlier app versions kept the tokens unencrypted in AsyncStorage. */
  private async migrateFromAsyncStorage() {
    const stored = await AsyncStorage.getItem(this.accountSwitchingDataKey);
    if (stored === null) return undefined;
    await secureStorage.setItem(this.accountSwitchingDataKey, stored);
    await AsyncStorage.removeItem(this.accountSwitchingDataKey);
    return stored;
  }

  private writeAccounts(accounts: AccountSwitchingData[]) {
    return secureStorage.setItem(this.accountSwitchingDataKey, JSON.stringify(accounts));
  }
}
