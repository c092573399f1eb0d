import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { KeyValueStore } from './KeyValueStore';

/** Backed by the iOS Keychain or the Android Keystore. */
export const secureStorage: KeyValueStore = {
  getItem: async (key) => (await getItemAsync(key)) ?? undefined,
  setItem: (key, value) => setItemAsync(key, value),
  removeItem: (key) => deleteItemAsync(key),
};
