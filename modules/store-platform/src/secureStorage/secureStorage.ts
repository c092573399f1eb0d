import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { KeyValueStore } from './KeyValueStore';

/** The phone's keychain or keystore. */
export const secureStorage: KeyValueStore = {
  getItem: async (key) => (await getItemAsync(key)) ?? undefined,
  setItem: (key, text) => setItemAsync(key, text),
  removeItem: (key) => deleteItemAsync(key),
};
