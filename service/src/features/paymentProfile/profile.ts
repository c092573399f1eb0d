/*
 * Holds the payment methods, denial reasons and stored options that the payment code works from,
 * and gives a customer a starting profile. The const arrays feed the union types, so the runtime
 * lists and the compile-time checks cannot drift apart. Sample options come from a function that
 * builds new objects on each call, so setting a denial on one copy leaves the others untouched.
 */
import type { Localized } from '../../language';
import { defineCustomerState } from '../../state';

export const paymentMethods = [
  'APPLE_PAY',
  'CARD',
  'DIRECT_DEBIT',
  'IDEAL',
  'MAESTRO',
  'PAYMENT_LINK',
  'PAYPAL',
  'SOFORT',
] as const;
export type PaymentMethod = (typeof paymentMethods)[number];

/**
 * FAILED_TO_INITIATE is also what initiatePayment reports when no stored option matches the
 * preferred id.
 */
export const denials = [
  'EXPIRED_CARD',
  'EXPIRED_CVC',
  'FAILED_TO_INITIATE',
  'INVALID_CVC_NUMBER',
] as const;
export type Denial = (typeof denials)[number];

export interface PaymentOption {
  id: string;
  /**
   * Decides the next step in getAction: CARD and DIRECT_DEBIT are charged at once, while the other
   * methods first return an action.
   */
  paymentMethod: PaymentMethod;
  /** A key of `banks`, or a card network. */
  brand?: string;
  account?: string;
  /** Initiations with this option are denied while it is set. */
  denial?: Denial;
}

const everywhere = (name: string): Localized => ({ de: name, en: name, fr: name, nl: name });

/**
 * The Record type makes a method that is added to paymentMethods a compile error until it has a
 * name here.
 */
export const methodNames: Record<PaymentMethod, Localized> = {
  APPLE_PAY: everywhere('Apple Pay'),
  CARD: { de: 'Kreditkarte', en: 'Credit card', fr: 'Carte bancaire', nl: 'Creditcard' },
  DIRECT_DEBIT: { de: 'Lastschrift', en: 'Direct debit', fr: 'Prélèvement', nl: 'Incasso' },
  IDEAL: everywhere('iDEAL'),
  MAESTRO: everywhere('Maestro'),
  PAYMENT_LINK: {
    de: 'Zahlungslink',
    en: 'Payment link',
    fr: 'Lien de paiement',
    nl: 'Betaallink',
  },
  PAYPAL: everywhere('PayPal'),
  SOFORT: everywhere('Sofort'),
};

/** Made-up banks, by the four-letter code in their IBANs. */
export const banks: Record<string, { name: string; colour: string; hasMaestro?: boolean }> = {
  DUIN: { name: 'Duinbank', colour: '#d9a700', hasMaestro: true },
  GRAC: { name: 'Grachtenbank', colour: '#2378C8' },
  MOLN: { name: 'Molen Spaarbank', colour: '#4B8505', hasMaestro: true },
  POLD: { name: 'Polderbank', colour: '#CE4A00' },
};

/** One of each kind of initiation. */
export const sampleOptions = (): PaymentOption[] => [
  {
    id: 'option-direct-debit',
    paymentMethod: 'DIRECT_DEBIT',
    brand: 'POLD',
    account: 'NL•• POLD •••• 4300',
  },
  { id: 'option-card', paymentMethod: 'CARD', brand: 'visa', account: '•••• 4242' },
  { id: 'option-ideal', paymentMethod: 'IDEAL', brand: 'DUIN' },
  { id: 'option-paypal', paymentMethod: 'PAYPAL', account: 'n•••@example.com' },
  { id: 'option-apple-pay', paymentMethod: 'APPLE_PAY' },
];

/** Only Noor starts with stored options. */
export const getPaymentProfile = defineCustomerState(
  (customerId): { options: PaymentOption[]; preferredId?: string } =>
    customerId === 'customer-noor'
      ? { options: sampleOptions(), preferredId: 'option-direct-debit' }
      : { options: [] },
);
