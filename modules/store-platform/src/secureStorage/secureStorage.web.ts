import type { KeyValueStore } from './KeyValueStore';

/** A browser has no keychain: what is stored ends with the tab. */
export const secureStorage: KeyValueStore = {
  getItem: async (key) => sessionStorage.getItem(key) ?? undefined,
  setItem: async (key, text) => sessionStorage.setItem(key, text),
  removeItem: async (key) => sessionStorage.removeItem(key),
};
