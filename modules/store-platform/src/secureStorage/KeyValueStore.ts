/** Storage for secrets, such as session tokens. */
export interface KeyValueStore {
  getItem(key: string): Promise<string | undefined>;
  /** expo-secure-store allows only letters, digits, ".", "-" and "_" in keys. */
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}
