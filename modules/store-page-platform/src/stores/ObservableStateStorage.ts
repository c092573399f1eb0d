import type { InternalState } from '../data';

/** Holds the live state of each page view's boundaries, by page view id. */
export class ObservableStateStorage {
  private readonly storage = new Map<string, InternalState>();

  get(key: string): InternalState | undefined {
    return this.storage.get(key);
  }

  set(key: string, value: InternalState): void {
    this.storage.set(key, value);
  }

  remove(key: string): void {
    this.storage.delete(key);
  }
}

export const defaultStateStorage = new ObservableStateStorage();
