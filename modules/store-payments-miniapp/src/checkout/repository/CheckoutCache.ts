import {
  arrayOrEmpty,
  createSerialQueue,
  maybe,
  recordOf,
  reportError,
  SessionManager,
  type UserStorageManager,
} from 'lumtor-store-core';
import * as v from 'valibot';
import type { CheckoutMode } from '../../launchProperties';
import {
  type CheckoutDeliverySlot,
  DeliverySlotSchema,
  type GenericCheckoutConfig,
  GenericCheckoutConfigSchema,
  type PaymentInitiationResponse,
} from './checkoutSchemas';

export enum CheckoutStorageKey {
  CheckoutConfig = 'checkout_config',
  DeliverySlot = 'delivery_slot',
  OrderId = 'order_id',
  PaymentId = 'payment_id',
  TransactionId = 'transaction_id',
  PaymentBegunAt = 'payment_begun_at',
  GenericPaymentId = 'generic_payment_id',
  GenericTransactionId = 'generic_transaction_id',
  /** When each payment began, by its config as it was cached. */
  GenericPaymentsBegunAt = 'generic_payment_begun_at',
  /** The `CheckoutMode` whose provider's page was opened last. */
  ProviderPageMode = 'provider_page_mode',
}

export type CheckoutStorage = Pick<
  UserStorageManager,
  'removeItem' | 'retrieveString' | 'storeString'
>;

/** Missing ids are absent. */
export interface CheckoutStateData {
  orderId?: string;
  transactionId?: string;
}

export interface CurrentOrderDetails {
  deliverySlot: CheckoutDeliverySlot;
  orderId: string;
  paymentId: string;
  transactionId: string;
}

/** Neither kind of checkout touches the other's keys: a basket can be at the bank while a tip is paid. */
const keysOf = {
  cart: {
    checkout: CheckoutStorageKey.OrderId,
    deliverySlot: CheckoutStorageKey.DeliverySlot,
    paymentBegunAt: CheckoutStorageKey.PaymentBegunAt,
    paymentId: CheckoutStorageKey.PaymentId,
    transactionId: CheckoutStorageKey.TransactionId,
  },
  generic: {
    checkout: CheckoutStorageKey.CheckoutConfig,
    paymentId: CheckoutStorageKey.GenericPaymentId,
    transactionId: CheckoutStorageKey.GenericTransactionId,
  },
};

/** In milliseconds. Less than the time between two deliveries by the same driver. */
const MAX_AGE_OF_GENERIC_PAYMENT = 12 * 60 * 60 * 1000;

/** Anything malformed counts as no payment. */
const GenericPaymentsSchema = v.fallback(
  v.pipe(v.string(), v.parseJson(), recordOf(v.string())),
  () => ({}),
);
const CachedConfigSchema = v.pipe(v.string(), v.parseJson(), GenericCheckoutConfigSchema);

/** For cache writes after the server may have taken the money: they never fail the payment. */
export const reportOnly = (write: Promise<unknown>) =>
  write.catch((error) => reportError(error, 'Could not update the checkout cache'));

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
  /** Of this process, by checkout. */
  private readonly paymentCounts = new Map<string, number>();
  /** For updates of the record of generic payments, which is read, changed and written back. */
  private readonly enqueue = createSerialQueue();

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

  async clear(mode: CheckoutMode): Promise<void> {
    await Promise.all(Object.values(keysOf[mode]).map((key) => this.write(key, undefined)));
  }

  clearUnlessReplaced(mode: CheckoutMode, checkout: string): Promise<unknown> {
    return this.unlessReplaced(mode, checkout, () => this.clear(mode));
  }

  /** Another one that is cached stays: its provider's page may be open. */
  async endGenericCheckout(config: GenericCheckoutConfig): Promise<void> {
    const checkout = JSON.stringify(config);
    await this.clearUnlessReplaced('generic', checkout);
    // Last, since the app can be killed before the customer hears of the payment.
    await this.writeBegunAt('generic', checkout, undefined);
  }

  /** Keeps the ids of this very checkout's payment, which may still be open. */
  async clearOtherGenericCheckout(config: GenericCheckoutConfig): Promise<void> {
    const cached = await this.read(CheckoutStorageKey.CheckoutConfig);
    if (cached !== JSON.stringify(config)) await this.clear('generic');
  }

  /** Call it before the initiation is sent: the app may be killed while the customer is charged. */
  async beginPayment(mode: CheckoutMode, checkout: string) {
    const count = (this.paymentCounts.get(checkout) ?? 0) + 1;
    this.paymentCounts.set(checkout, count);
    const begunAt = await this.readBegunAt(mode, checkout);
    await this.writeBegunAt(mode, checkout, begunAt ?? String(Date.now()));
    return {
      accept: (response: PaymentInitiationResponse) =>
        this.unlessReplaced(mode, checkout, () => this.writePayment(mode, response)),
      /** Another payment of the same checkout may still be open, or on its way in the next launch. */
      refuse: async () => {
        if (begunAt !== undefined || count !== this.paymentCounts.get(checkout)) return;
        await this.writeBegunAt(mode, checkout, undefined);
      },
    };
  }

  /** `checkout` defaults to the cached one. */
  async hasBegunPayment(mode: CheckoutMode, checkout?: string): Promise<boolean> {
    const known = checkout ?? (await this.read(keysOf[mode].checkout));
    return known !== undefined && (await this.readBegunAt(mode, known)) !== undefined;
  }

  /** Not only the cached one. */
  async readBegunGenericCheckouts(): Promise<GenericCheckoutConfig[]> {
    const checkouts = Object.keys(await this.readGenericPayments());
    return v.parse(arrayOrEmpty(CachedConfigSchema), checkouts);
  }

  async hasOngoingGenericCheckout(): Promise<boolean> {
    const config = await this.read(CheckoutStorageKey.CheckoutConfig);
    return (
      config !== undefined && (await this.read(CheckoutStorageKey.ProviderPageMode)) !== 'cart'
    );
  }

  async readConfig(): Promise<GenericCheckoutConfig | undefined> {
    return v.parse(
      maybe(GenericCheckoutConfigSchema),
      await this.readObject(CheckoutStorageKey.CheckoutConfig),
    );
  }

  async readStateData(): Promise<CheckoutStateData> {
    const [orderId, transactionId] = await Promise.all([
      this.read(CheckoutStorageKey.OrderId),
      this.read(CheckoutStorageKey.TransactionId),
    ]);
    return { ...(orderId && { orderId }), ...(transactionId && { transactionId }) };
  }

  /** Undefined if any of them is missing. */
  async readOrderDetails(): Promise<CurrentOrderDetails | undefined> {
    const [slot, orderId, paymentId, transactionId] = await Promise.all([
      this.readObject(CheckoutStorageKey.DeliverySlot),
      this.read(CheckoutStorageKey.OrderId),
      this.read(CheckoutStorageKey.PaymentId),
      this.read(CheckoutStorageKey.TransactionId),
    ]);
    const deliverySlot = v.parse(maybe(DeliverySlotSchema), slot);
    if (!deliverySlot || !orderId || !paymentId || !transactionId) return undefined;
    return { deliverySlot, orderId, paymentId, transactionId };
  }

  private async readObject(key: CheckoutStorageKey): Promise<unknown> {
    const json = await this.read(key);
    return json && JSON.parse(json);
  }

  private async readGenericPayments(): Promise<Record<string, string>> {
    const stored = await this.read(CheckoutStorageKey.GenericPaymentsBegunAt);
    const cached = await this.read(CheckoutStorageKey.CheckoutConfig);
    // Earlier versions stored a single time, that of the cached checkout.
    const isSingleTime = stored !== undefined && cached !== undefined && Number(stored) > 0;
    const payments = isSingleTime ? { [cached]: stored } : v.parse(GenericPaymentsSchema, stored);
    return Object.fromEntries(
      Object.entries(payments).filter(
        ([, begunAt]) => Date.now() - Number(begunAt) <= MAX_AGE_OF_GENERIC_PAYMENT,
      ),
    );
  }

  private async readBegunAt(mode: CheckoutMode, checkout: string): Promise<string | undefined> {
    return mode === 'cart'
      ? this.read(CheckoutStorageKey.PaymentBegunAt)
      : (await this.readGenericPayments())[checkout];
  }

  private writeBegunAt(mode: CheckoutMode, checkout: string, begunAt: string | undefined) {
    if (mode === 'cart') {
      return this.unlessReplaced('cart', checkout, () =>
        this.write(CheckoutStorageKey.PaymentBegunAt, begunAt),
      );
    }
    const isSameCustomer = SessionManager.getInstance().captureCustomer();
    const update = async () => {
      const payments = { ...(await this.readGenericPayments()), [checkout]: begunAt };
      if (!isSameCustomer()) return;
      await this.write(CheckoutStorageKey.GenericPaymentsBegunAt, payments);
    };
    return reportOnly(this.enqueue(update));
  }

  private writePayment(
    mode: CheckoutMode,
    { paymentId, transactionId }: PaymentInitiationResponse,
  ) {
    const keys = keysOf[mode];
    return Promise.all([
      reportOnly(this.write(keys.paymentId, paymentId)),
      reportOnly(this.write(keys.transactionId, transactionId)),
    ]);
  }

  /** A response can arrive when the next launch has already cached its own checkout. */
  private unlessReplaced(mode: CheckoutMode, checkout: string, update: () => Promise<unknown>) {
    const isCached = async () => (await this.read(keysOf[mode].checkout)) === checkout;
    return reportOnly(isCached().then((isSame) => isSame && update()));
  }
}
