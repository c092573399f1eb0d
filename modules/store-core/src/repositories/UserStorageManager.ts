import AsyncStorage from '@react-native-async-storage/async-storage';
import { SessionManager } from '../session';

/**
 * AsyncStorage namespaced by user id, so that one account's data, such as a pending payment, does
 * not leak to the next after an account switch.
 */
export class UserStorageManager {
  async storeString(value: string, key: string): Promise<void> {
    await AsyncStorage.setItem(this.keyOfUser(key), value);
  }

  async retrieveString(key: string): Promise<string | undefined> {
    return (await AsyncStorage.getItem(this.keyOfUser(key))) ?? undefined;
  }

  async storeObject(value: object, key: string): Promise<void> {
    await this.storeString(JSON.stringify(value), key);
  }

  async retrieveObject(key: string): Promise<unknown> {
    const stored = await this.retrieveString(key);
    return stored === undefined ? undefined : JSON.parse(stored);
  }

  async removeItem(key: string): Promise<void> {
    await AsyncStorage.removeItem(this.keyOfUser(key));
  }

  private keyOfUser(key: string) {
    const userId = SessionManager.getInstance().getUserSession()?.userId ?? '';
    return `user/${encodeURIComponent(userId)}/${key}`;
  }
}
