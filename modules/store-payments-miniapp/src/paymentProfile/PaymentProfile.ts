import { arrayOrEmpty, isRecord, maybe, maybeString, type ZMLRoot } from 'lumtor-store-core';
import * as v from 'valibot';

export enum PaymentMethod {
  ApplePay = 'APPLE_PAY',
  Card = 'CARD',
  DirectDebit = 'DIRECT_DEBIT',
  Ideal = 'IDEAL',
  Maestro = 'MAESTRO',
  PayPal = 'PAYPAL',
  PaymentLink = 'PAYMENT_LINK',
  Sofort = 'SOFORT',
}

export enum PaymentItemVisibilityStatus {
  Shown = 'SHOWN',
}

const text = v.fallback(v.string(), '');

// The renderer tolerates malformed documents.
const ZMLDocument = v.custom<ZMLRoot>(isRecord);

const BrandSchema = v.looseObject({
  /** The bank's id. */
  brand: v.string(),
  displayName: text,
  iconUrl: text,
  visibility: maybeString,
});
export type PaymentMethodBrand = v.InferOutput<typeof BrandSchema>;

const StoredOptionSchema = v.looseObject({
  id: v.string(),
  /** Usually a `PaymentMethod`. The server can also charge an option that this app cannot add. */
  paymentMethod: v.string(),
  /** A bank's id, or a card network's key. */
  brand: maybeString,
  /** The masked account or card number. */
  account: maybeString,
  displayName: text,
  iconUrl: text,
});
export type StoredPaymentOption = v.InferOutput<typeof StoredOptionSchema>;

const AvailableMethodSchema = v.looseObject({
  paymentMethod: v.string(),
  brands: arrayOrEmpty(BrandSchema),
  /** The card method's vault settings. */
  data: v.fallback(
    v.looseObject({
      vaultId: maybeString,
      vaultEnvironment: maybeString,
      vaultHostName: maybeString,
    }),
    {},
  ),
  displayName: text,
  iconUrl: text,
  visibility: maybeString,
  visibilityReason: text,
});
export type AvailablePaymentMethod = v.InferOutput<typeof AvailableMethodSchema>;

/** An available method that this app knows. */
export type OfferedPaymentMethod = AvailablePaymentMethod & { paymentMethod: PaymentMethod };

export const PaymentProfileSchema = v.looseObject({
  storedPaymentOptions: arrayOrEmpty(StoredOptionSchema),
  paymentMethods: arrayOrEmpty(AvailableMethodSchema),
  preferredPaymentOptionId: maybeString,
  /** Shown beside the available method named by `targetId`. */
  availablePaymentMethodItem: maybe(v.looseObject({ targetId: v.string(), content: ZMLDocument })),
  checkoutBanner: maybe(v.looseObject({ content: ZMLDocument })),
});
export type PaymentProfile = v.InferOutput<typeof PaymentProfileSchema>;

/** Card data is not part of it: the vault adds that. */
export interface NewPaymentOption {
  paymentMethod: PaymentMethod;
  selectedBankId?: string;
  iban?: string;
  directDebitAgreed?: boolean;
}

export const isPaymentMethod = (value: unknown): value is PaymentMethod =>
  Object.values<unknown>(PaymentMethod).includes(value);

const isOneOf =
  (...methods: string[]) =>
  ({ paymentMethod }: { paymentMethod: string }) =>
    methods.includes(paymentMethod);

export const isAvailableCardPaymentMethod = isOneOf(PaymentMethod.Card);
export const isAvailableIdealPaymentMethod = isOneOf(PaymentMethod.Ideal);
export const isAvailableMaestroPaymentMethod = isOneOf(PaymentMethod.Maestro);

/** The customer adds this method by picking a bank. */
export const shouldAvailablePaymentMethodShowBrands = isOneOf(
  PaymentMethod.Ideal,
  PaymentMethod.Maestro,
);

/** Adding this method needs a further screen. */
export const isAvailablePaymentMethodWithFollowUp = isOneOf(
  PaymentMethod.Card,
  PaymentMethod.DirectDebit,
  PaymentMethod.Ideal,
  PaymentMethod.Maestro,
);

export const createNewPaymentOptionFromAvailablePaymentMethod = ({
  brands,
  paymentMethod,
}: OfferedPaymentMethod): NewPaymentOption =>
  paymentMethod === PaymentMethod.PaymentLink
    ? { paymentMethod, selectedBankId: brands[0]?.brand }
    : { paymentMethod };

export const isStoredPaymentOption = (
  item: StoredPaymentOption | AvailablePaymentMethod,
): item is StoredPaymentOption => typeof item.id === 'string';

export const getBrandName = (
  brandId: string | undefined,
  brands: readonly PaymentMethodBrand[] = [],
): string | undefined => brands.find(({ brand }) => brand === brandId)?.displayName;

/** The four-letter bank code at the start of a BIC or an account number. */
export const getBrandId = (code: string): string => code.slice(0, 4).toUpperCase();
