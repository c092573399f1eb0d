import { SessionManager, type UserStorageManager } from 'lumtor-store-core';

export enum CheckoutStorageKey {
  CheckoutConfig = 'checkout_config',
  DeliverySlot = 'delivery_slot',
  OrderId = 'order_id',
  PaymentId = 'payment_id',
  TransactionId = 'transaction_id',
  PaymentBegunAt = 'payment_begun_at',
  GenericPaymentId = 'generic_payment_id',
  GenericTransactionId = 'generic_transaction_id',
  GenericPaymentBegunAt = 'generic_payment_begun_at',
  /** The `CheckoutMode` whose provider's page was opened last. */
  ProviderPageMode = 'provider_page_mode',
}

export type CheckoutStorage = Pick<
  UserStorageManager,
  'removeItem' | 'retrieveString' | 'storeString'
>;

interface Entry {
  value: string | undefined;
  isStored: boolean;
  isSameCustomer: () => boolean;
}

/**
 * Carries a checkout from one launch to the next. What this process wrote also stays in memory and
 * stands in when the device's storage fails, so that a full disk cannot fail a payment already made.
 */
export class CheckoutCache {
  private readonly written = new Map<CheckoutStorageKey, Entry>();

  constructor(private readonly storage: CheckoutStorage) {}

  async read(key: CheckoutStorageKey): Promise<string | undefined> {
    const last = this.written.get(key);
    const entry = last?.isSameCustomer() ? last : undefined;
    if (entry && !entry.isStored) return entry.value;
    try {
      return (await this.storage.retrieveString(key)) || undefined;
    } catch (error) {
      if (entry) return entry.value;
      throw error;
    }
  }

  async readObject(key: CheckoutStorageKey): Promise<unknown> {
    const json = await this.read(key);
    return json && JSON.parse(json);
  }

  /** `undefined` removes the key. Rejects if the storage fails. */
  async write(key: CheckoutStorageKey, input: string | object | undefined): Promise<void> {
    const value = typeof input === 'object' ? JSON.stringify(input) : input;
    const isSameCustomer = SessionManager.getInstance().captureCustomer();
    const entry = { value, isStored: false, isSameCustomer };
    this.written.set(key, entry);
    await (value === undefined
      ? this.storage.removeItem(key)
      : this.storage.storeString(value, key));
    entry.isStored = true;
  }

  async remove(...keys: CheckoutStorageKey[]): Promise<void> {
    await Promise.all(keys.map((key) => this.write(key, undefined)));
  }
}
