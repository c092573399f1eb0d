import AsyncStorage from '@react-native-async-storage/async-storage';
import { maybe, recordOf, reportError, updateOrMergeValueInObservable } from 'lumtor-store-core';
import { observable, reaction, runInAction } from 'mobx';
import * as v from 'valibot';
import { readOwn } from './readOwn';

interface Entry {
  value?: unknown;
  /** In milliseconds since the epoch. */
  expiresAt?: number;
}

export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
}

const SavedState = v.looseObject({
  store: recordOf(v.object({ value: v.optional(v.unknown()), expiresAt: maybe(v.number()) })),
});

const expiryOf = (ttl?: number) => (ttl ? Date.now() + ttl : undefined);

/**
 * Observable values that all pages share and that survive a restart. A ttl is in milliseconds;
 * without one an entry never expires. An expired entry is deleted when its key is next used.
 */
export class PersistedPageStateRepository {
  /** Resolves once the saved entries have been read, or could not be. */
  readonly restored: Promise<void>;

  private readonly store = observable<Record<string, Entry>>({});
  /** Until the restore ends: the JSON of each default that a read stored, by key. */
  private earlyDefaults? = new Map<string, string>();

  constructor(
    private readonly name: string,
    private readonly storage: KeyValueStorage,
  ) {
    this.restored = this.restore();
  }

  /** Stores the default when the key has no entry. */
  get(key: string, defaultValue?: unknown, ttl?: number): unknown {
    runInAction(() => {
      if (this.prepare(key, defaultValue, ttl)) {
        this.earlyDefaults?.set(key, JSON.stringify(this.store[key]));
      }
    });
    return readOwn(this.store, key)?.value ?? defaultValue;
  }

  set(key: string, value: unknown, ttl?: number, merge = false, initial?: unknown): void {
    runInAction(() => {
      if (merge) this.prepare(key, initial, ttl);
      this.earlyDefaults?.delete(key);
      const entry: Entry = { value: value ?? undefined, expiresAt: expiryOf(ttl) };
      updateOrMergeValueInObservable(this.store, key, entry, !merge);
    });
  }

  /** The updater changes the stored value in place. It gets undefined when there is none. */
  update(key: string, updater: (value: unknown) => unknown, initial?: unknown, ttl?: number): void {
    runInAction(() => {
      this.prepare(key, initial, ttl);
      const entry = readOwn(this.store, key);
      if (entry && ttl) entry.expiresAt = expiryOf(ttl);
      updater(entry?.value);
    });
  }

  /** Deletes an expired entry and fills a missing one. Returns whether it stored `initial`. */
  private prepare(key: string, initial: unknown, ttl?: number): boolean {
    const expiresAt = readOwn(this.store, key)?.expiresAt;
    if (expiresAt !== undefined && expiresAt < Date.now()) delete this.store[key];
    if (initial === undefined || readOwn(this.store, key)) return false;
    const entry: Entry = { value: initial, expiresAt: expiryOf(ttl) };
    updateOrMergeValueInObservable(this.store, key, entry, true);
    return true;
  }

  private async restore(): Promise<void> {
    const saved = await this.load().catch((): Record<string, Entry> => ({}));
    const hasEarlyEntries = Object.keys(this.store).length > 0;

    runInAction(() => {
      for (const [key, entry] of Object.entries(saved)) {
        // What a page wrote in the meantime is newer. A default that it only read is not.
        const early = readOwn(this.store, key);
        if (early && this.earlyDefaults?.get(key) !== JSON.stringify(early)) continue;
        updateOrMergeValueInObservable(this.store, key, entry, true);
      }
    });
    this.earlyDefaults = undefined;

    // Start saving only after the restore, or a save would overwrite the stored entries.
    reaction(
      () => JSON.stringify({ store: this.store }),
      (json) => void this.save(json).catch(reportError),
      { fireImmediately: hasEarlyEntries },
    );
  }

  private async load(): Promise<Record<string, Entry>> {
    const json = await this.storage.getItem(this.name);
    return json ? v.parse(SavedState, JSON.parse(json)).store : {};
  }

  private async save(json: string): Promise<void> {
    await this.storage.setItem(this.name, json);
  }
}

export const PersistedPageStateRepositoryInstance = new PersistedPageStateRepository(
  'PagePersistedState',
  AsyncStorage,
);
