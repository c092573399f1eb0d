/** Texts that nobody else on the device may read, such as session tokens. */
export interface KeyValueStore {
  getItem(key: string): Promise<string | undefined>;
  /** Keys consist of letters, digits, ".", "-" and "_". */
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}
