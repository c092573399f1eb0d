/*
 * Holds shared values in one MobX object, which pages read and change by key. Reserved keys cannot
 * be written, and the cart is handed out directly instead of being stored. Reads and writes both
 * go through initialize, which fills in a default for a missing value.
 */
import {
  type Cart,
  ReservedGlobalStateKeys,
  SessionManager,
  updateOrMergeValueInObservable,
} from 'lumtor-store-core';
import { observable, runInAction } from 'mobx';
import type { Observable } from 'rxjs';
import { readOwn } from './readOwn';

/** Observable values that all pages share until the app ends or the customer changes. */
export class GlobalPageStateRepository {
  private static instance?: GlobalPageStateRepository;

  /** Only the first call's cart is used. */
  static getInstance(cartObservable: Cart): GlobalPageStateRepository {
    GlobalPageStateRepository.instance ??= new GlobalPageStateRepository(cartObservable);
    return GlobalPageStateRepository.instance;
  }

  private readonly store = observable<Record<string, unknown>>({});
  private readonly reservedKeys = new Set<string>(Object.values(ReservedGlobalStateKeys));

  constructor(
    private readonly cartObservable: Cart,
    customerChanges: Observable<unknown> = SessionManager.getInstance().getCustomerChangeObservable(),
  ) {
    customerChanges.subscribe(() => this.clear());
  }

  /**
   * The key is lowercased but the reserved values are not, so a reserved value must be lower case
   * to match.
   */
  isReserved(key: string): boolean {
    return this.reservedKeys.has(key.toLowerCase());
  }

  /** Stores the default when the key has no value. */
  get(key: string, defaultValue?: unknown): unknown {
    // Must come before the reserved check, which would throw for the cart as well.
    if (key.toLowerCase() === ReservedGlobalStateKeys.CART) return this.cartObservable;
    if (this.isReserved(key)) throw new Error(`${key} is reserved but did not have a value`);
    runInAction(() => this.initialize(key, defaultValue));
    // Read outside the action, because MobX does not track reads made inside one.
    return readOwn(this.store, key);
  }

  set(key: string, value: unknown, merge = false, initial: unknown = {}): void {
    this.assertWritable(key);
    runInAction(() => {
      if (merge) this.initialize(key, initial);
      updateOrMergeValueInObservable(this.store, key, value, !merge);
    });
  }

  /** The updater changes the stored value in place. It is not called when there is none. */
  update(key: string, updater: (value: unknown) => unknown, initial?: unknown): void {
    this.assertWritable(key);
    runInAction(() => {
      this.initialize(key, initial);
      if (this.has(key)) updater(this.store[key]);
    });
  }

  /**
   * A stored null counts as missing, so a later default replaces it; 0, false and an empty string
   * stay.
   */
  private has(key: string): boolean {
    return readOwn(this.store, key) != null;
  }

  private initialize(key: string, value: unknown): void {
    if (value !== undefined && !this.has(key)) {
      updateOrMergeValueInObservable(this.store, key, value, true);
    }
  }

  private assertWritable(key: string): void {
    if (this.isReserved(key)) throw new Error(`${key} is reserved and should not be modified`);
  }

  private clear(): void {
    runInAction(() => {
      // Emptied key by key, so observers keep watching the same object.
      for (const key of Object.keys(this.store)) delete this.store[key];
    });
  }
}
