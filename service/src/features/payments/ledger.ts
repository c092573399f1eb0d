import { type ApiRequest, commonErrors } from '../../http';
import { defineState } from '../../state';
import type { priceCart } from '../cart';
import type { PaymentOption } from '../paymentProfile';

export type PayableKind = 'ORDER' | 'TIP' | 'DEBT';

/** Anything that a customer can pay for. */
export interface Payable {
  kind: PayableKind;
  id: string;
  customerId: string;
  /** In cents. */
  amount: number;
  /** Only "FINISHED" is charged. */
  status: 'ONGOING' | 'FINISHED' | 'FAILED' | 'ABANDONED';
  deliveryId?: string;
  /** What an order consists of, for the wallet. */
  cart?: ReturnType<typeof priceCart>;
  /** Runs with the first charge. */
  onPaid?: () => void;
}

export interface Payment {
  paymentId: string;
  transactionId: string;
  payable: Payable;
  /** In cents. A coupon that is redeemed later does not change a payment that was begun. */
  amount: number;
  /** Absent for a debt, which is always paid at the bank's page. */
  option?: PaymentOption;
  state: 'open' | 'void' | 'charged';
  returnUrl: string;
  /** What the customer chose on the bank's page. */
  bankDecision?: 'pay' | 'cancel' | 'fail';
}

export interface LedgerEntry {
  type: 'charge' | 'cancel';
  kind: PayableKind;
  payableId: string;
  customerId: string;
  amount: number;
  timestamp: number;
  transactionId?: string;
  deliveryId?: string;
  option?: PaymentOption;
}

/** Every charge and every cancel request, of all customers, in order. */
export const getLedger = defineState((): LedgerEntry[] => []);

export const getPayments = defineState(() => new Map<string, Payment>());

const getPayables = defineState((): Payable[] => []);

type Owner = Pick<ApiRequest, 'state'> & { customer: { id: string } };
type Clock = Pick<ApiRequest, 'state' | 'now'>;

export const getOwnPayables = (owner: Owner, kind: PayableKind) =>
  getPayables(owner).filter(
    (payable) => payable.kind === kind && payable.customerId === owner.customer.id,
  );

export const findPayable = (owner: Owner, kind: PayableKind, id: string | undefined) =>
  getOwnPayables(owner, kind).findLast((payable) => payable.id === id);

export function requirePayable(owner: Owner, kind: PayableKind, id: string | undefined): Payable {
  const payable = findPayable(owner, kind, id);
  if (!payable) throw commonErrors.NOT_FOUND(`No such ${kind.toLowerCase()}`);
  return payable;
}

export function createPayable(
  owner: Owner,
  fields: Pick<Payable, 'amount' | 'cart' | 'deliveryId' | 'kind' | 'onPaid'> & { id?: string },
): Payable {
  const payables = getPayables(owner);
  const id = fields.id ?? `${fields.kind.toLowerCase()}-${payables.length + 1}`;
  const payable: Payable = { ...fields, id, customerId: owner.customer.id, status: 'ONGOING' };
  payables.push(payable);
  return payable;
}

/** A paid payable stays "FINISHED", whatever happens to later payments. */
export function setUnpaidStatus(payable: Payable, status: Payable['status']): void {
  if (payable.status !== 'FINISHED') payable.status = status;
}

export function voidOpenPayments(context: Pick<ApiRequest, 'state'>, payable: Payable): void {
  for (const payment of getPayments(context).values()) {
    if (payment.payable === payable && payment.state === 'open') payment.state = 'void';
  }
}

/** Voids the payment that was open before. */
export function openPayment(
  context: Clock,
  fields: Pick<Payment, 'option' | 'payable' | 'returnUrl'>,
): Payment {
  voidOpenPayments(context, fields.payable);
  setUnpaidStatus(fields.payable, 'ONGOING');
  const payments = getPayments(context);
  const number = payments.size + 1;
  const payment: Payment = {
    ...fields,
    amount: fields.payable.amount,
    paymentId: `payment-${number}`,
    transactionId: `transaction-${number}`,
    state: 'open',
  };
  payments.set(payment.paymentId, payment);
  return payment;
}

function record(context: Clock, type: LedgerEntry['type'], payable: Payable, payment?: Payment) {
  const { customerId, deliveryId, id: payableId, kind } = payable;
  getLedger(context).push({
    type,
    kind,
    payableId,
    customerId,
    amount: (payment ?? payable).amount,
    deliveryId,
    timestamp: context.now(),
    transactionId: payment?.transactionId,
    option: payment?.option && { ...payment.option },
  });
}

/** Once per payment. It does not shield the app: a second payment of one order charges again. */
export function charge(context: Clock, payment: Payment): void {
  if (payment.state !== 'open') return;
  payment.state = 'charged';
  const { payable } = payment;
  if (payable.status !== 'FINISHED') payable.onPaid?.();
  payable.status = 'FINISHED';
  record(context, 'charge', payable, payment);
}

/** Cancels a paid order too, so that the ledger shows an app's mistake. */
export function cancel(context: Clock, payable: Payable): void {
  voidOpenPayments(context, payable);
  payable.status = 'ABANDONED';
  record(context, 'cancel', payable);
}
