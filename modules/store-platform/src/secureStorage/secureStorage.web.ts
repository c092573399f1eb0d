import type { KeyValueStore } from './KeyValueStore';

/** expo-secure-store throws on the web. sessionStorage is at least cleared with the tab. */
export const secureStorage: KeyValueStore = {
  getItem: async (key) => sessionStorage.getItem(key) ?? undefined,
  setItem: async (key, value) => sessionStorage.setItem(key, value),
  removeItem: async (key) => sessionStorage.removeItem(key),
};
