import type { ArticleIssueRefundReason } from 'lumtor-store-basket';
import { arrayOf, arrayOrEmpty, type Decorator, enumOr, isRecord, maybe } from 'lumtor-store-core';
import * as v from 'valibot';

export enum WalletTransactionStatus {
  Chargeback = 'CHARGEBACK',
  Failed = 'FAILED',
  Paid = 'PAID',
  Pending = 'PENDING',
}

export enum WalletTransactionType {
  Payment = 'PAYMENT',
  Refund = 'REFUND',
}

export enum WalletTransactionMethod {
  ApplePay = 'APPLE_PAY',
  Card = 'CARD',
  DirectDebit = 'DIRECT_DEBIT',
  Ideal = 'IDEAL',
  Internal = 'INTERNAL',
  Maestro = 'MAESTRO',
  PayPal = 'PAYPAL',
  Sofort = 'SOFORT',
  Transfer = 'TRANSFER',
  Unknown = 'UNKNOWN',
}

const text = v.fallback(v.string(), '');
const numberOrZero = v.fallback(v.number(), 0);
const transactionMethod = enumOr(WalletTransactionMethod, WalletTransactionMethod.Unknown);
/** An unknown status claims neither a success nor a failure. */
const status = enumOr(WalletTransactionStatus, WalletTransactionStatus.Pending);

const TransactionSchema = v.looseObject({
  id: v.string(),
  timestamp: v.number(),
  amountInCents: v.number(),
  transactionType: enumOr(WalletTransactionType, WalletTransactionType.Payment),
  status,
  transactionMethod,
  displayName: text,
  account: text,
  iconUrl: text,
});

export type WalletTransaction = v.InferOutput<typeof TransactionSchema> & {
  /** Set by `selectWalletTransactions` on chargebacks, never by the server. */
  isDebtPayedOff?: boolean;
};

/** A malformed row leaves a gap instead of being dropped, because paging counts rows. */
export const TransactionPageSchema = v.array(maybe(TransactionSchema));
export type TransactionPage = (WalletTransaction | undefined)[];

export const TransactionSummarySchema = v.looseObject({ status });

/** Year, month (1 to 12) and day. */
const DeliveryDateSchema = v.tuple([v.number(), v.number(), v.number()]);
export type DeliveryDate = v.InferOutput<typeof DeliveryDateSchema>;

/** Not empty while a payment of the debt is under way. */
const pendingTransactions = arrayOrEmpty(v.unknown());

const DeliveryDebtSchema = v.looseObject({
  deliveryId: v.string(),
  deliveryDate: DeliveryDateSchema,
  amountInCents: v.number(),
  transactionsInDebt: arrayOrEmpty(v.looseObject({ id: v.string(), transactionMethod })),
  pendingTransactions,
});
export type DeliveryDebt = v.InferOutput<typeof DeliveryDebtSchema>;
/** What a press on a debt's payment button agrees to. */
export type PayableDebt = Pick<
  DeliveryDebt,
  'amountInCents' | 'deliveryId' | 'pendingTransactions'
>;

export const DebtsSchema = v.looseObject({ deliveryDebts: arrayOrEmpty(DeliveryDebtSchema) });
export type Debts = v.InferOutput<typeof DebtsSchema>;

export const DebtPaymentInitiationSchema = v.looseObject({
  transactionId: v.string(),
  redirectUrl: v.string(),
});

const decorators = arrayOrEmpty(v.custom<Decorator>(isRecord));
const articleLook = { name: maybe(v.string()), imageIds: arrayOrEmpty(v.string()) };

const orderLines = arrayOrEmpty(
  v.looseObject({
    id: v.string(),
    displayPrice: numberOrZero,
    decorators,
    items: arrayOf(v.looseObject({ id: v.string(), decorators, ...articleLook })),
  }),
);

const deposits = arrayOrEmpty(v.looseObject({ type: text, value: v.number(), count: v.number() }));

const RefundSchema = v.looseObject({
  articleId: v.string(),
  amount: v.number(),
  depositAmount: numberOrZero,
  quantity: v.fallback(v.number(), 1),
  // A reason that this app does not know still greys the line.
  reason: v.custom<ArticleIssueRefundReason>((reason) => typeof reason === 'string'),
  substitutions: arrayOrEmpty(
    v.looseObject({ articleId: v.string(), quantity: v.number(), ...articleLook }),
  ),
});

const ReceiptSchema = v.object({
  shopItems: orderLines,
  refundedItems: arrayOrEmpty(v.looseObject({ articleId: v.string(), ...articleLook })),
  articleIssueRefunds: arrayOrEmpty(RefundSchema),
  fees: arrayOrEmpty(v.looseObject({ name: v.string(), amount: v.number() })),
  deposits,
  returnedContainers: arrayOrEmpty(v.looseObject({ localizedName: text, price: v.number() })),
});
/** What one transaction charged or refunded. */
export type Receipt = v.InferOutput<typeof ReceiptSchema>;

export const TransactionDetailsSchema = v.looseObject({
  ...ReceiptSchema.entries,
  deliveryId: v.string(),
  deliveryDebt: maybe(DeliveryDebtSchema),
  debtResolution: maybe(v.looseObject({ timestamp: v.number() })),
});
export type WalletTransactionDetails = v.InferOutput<typeof TransactionDetailsSchema>;

export const DebtDetailsSchema = v.looseObject({
  summary: v.looseObject({ deliveryDate: DeliveryDateSchema, amount: v.number() }),
  pendingTransactions,
  debtTransactionDetails: arrayOrEmpty(
    v.looseObject({
      ...ReceiptSchema.entries,
      transaction: TransactionSchema,
      cancelledShopItems: orderLines,
      cancelledDeposits: deposits,
    }),
  ),
});
export type WalletDebtDetails = v.InferOutput<typeof DebtDetailsSchema>;
