/*
 * Lists a customer's payments and refunds, each with a receipt from which its total can be
 * computed. Two sources are merged: a seeded history, built anew on every call relative to the
 * current time, and the charges in the payment ledger. Both take the same shape, after which
 * chargebacks are matched with later debt payments by delivery and everything is sorted by time.
 * The set of reversed orders is the one piece of state kept here.
 */
import type { ApiRequest } from '../../http';
import type { Localized } from '../../language';
import { defineState } from '../../state';
import type { OrderLine } from '../cart';
import { type PaymentOption, sampleOptions } from '../paymentProfile';
import { findPayable, getLedger, type LedgerEntry } from '../payments';
import { findProduct, type Product } from '../products';

interface Refund {
  /**
   * The refund is computed from this product's own price and deposit, so it does not depend on a
   * matching order line.
   */
  product: Product;
  quantity: number;
  reason: string;
  substitute?: Product;
}

/** All amounts are in cents. */
export interface Receipt {
  lines: OrderLine[];
  /**
   * Not part of `totalOf`: these lines are shown but neither charged nor refunded.
   */
  cancelledLines?: OrderLine[];
  /**
   * Quantities and prices are positive here, and `totalOf` subtracts them.
   */
  refunds?: Refund[];
  /**
   * `value` is the deposit for one item, so two bags at 39 add 78 to the total.
   */
  deposits?: { type: string; value: number; count: number }[];
  returnedContainers?: { localizedName: string; price: number }[];
  /**
   * An amount can be negative, which is how a coupon lowers the total.
   */
  fees?: { name: string; amount: number }[];
}

export interface Transaction {
  id: string;
  /**
   * Transactions can share a delivery. One debt payment then resolves all chargebacks of that
   * delivery.
   */
  deliveryId: string;
  timestamp: number;
  type: 'PAYMENT' | 'REFUND';
  status: 'CHARGEBACK' | 'PAID' | 'PENDING';
  option?: PaymentOption;
  receipt: Receipt;
  /** For a chargeback whose debt was paid. */
  resolvedAt?: number;
}

const texts = {
  bags: { de: 'Tüten', en: 'Bags', fr: 'Sacs', nl: 'Tasjes' },
  bottles: { de: 'Flaschen', en: 'Bottles', fr: 'Bouteilles', nl: 'Flessen' },
  debt: {
    de: 'Offener Betrag',
    en: 'Outstanding amount',
    fr: 'Montant dû',
    nl: 'Openstaand bedrag',
  },
  discount: { de: 'Gutschein', en: 'Coupon', fr: 'Code promo', nl: 'Kortingscode' },
  evening: {
    de: 'Abendlieferung',
    en: 'Evening delivery',
    fr: 'Livraison en soirée',
    nl: 'Avondbezorging',
  },
  tip: { de: 'Trinkgeld', en: 'Tip', fr: 'Pourboire', nl: 'Fooi' },
} satisfies Record<string, Localized>;

const DAY = 24 * 60 * 60 * 1000;

/**
 * A missing list adds up to 0, so the optional parts of a receipt need no check of their own.
 */
const sum = <T>(items: readonly T[] | undefined, value: (item: T) => number) =>
  (items ?? []).reduce((total, item) => total + value(item), 0);

/** A substitute costs nothing extra, and the article that it replaces is refunded. */
export const refundAmount = ({ product, quantity }: Refund) => product.price * quantity;

/** Negative when the customer gets money back. */
export const totalOf = ({ deposits, fees, lines, refunds, returnedContainers }: Receipt) =>
  sum(lines, ({ price }) => price) +
  sum(deposits, ({ count, value }) => count * value) +
  sum(fees, ({ amount }) => amount) -
  sum(refunds, (refund) => refundAmount(refund) + refund.product.deposit * refund.quantity) -
  sum(returnedContainers, ({ price }) => price);

/**
 * Throws on an unknown id, so a typing error in the seed data fails at once and does not end up as
 * a receipt line without a product.
 */
function product(id: string): Product {
  const found = findProduct(id);
  if (!found) throw new Error(`No such product: ${id}`);
  return found;
}

/** More than one product makes a bundle. */
function line(quantities: Record<string, number>): OrderLine {
  const articles = Object.entries(quantities).map(([id, quantity]) => ({
    product: product(id),
    quantity,
    contexts: [],
  }));
  // For `{ pasta: 1, 'tomato-sauce': 2, mozzarella: 1 }` this adds one pasta, two sauces and one
  // mozzarella. Deposits are not included, as receipts list them separately.
  const price = sum(articles, (article) => article.product.price * article.quantity);
  // The id joins the product ids, as in `line-pasta-mozzarella`, so two lines with the same
  // products on one receipt would share an id.
  return { id: `line-${Object.keys(quantities).join('-')}`, articles, price, regularPrice: price };
}

/**
 * Baskets pick from this list by index, so inserting or moving a product changes the seeded
 * baskets and their totals. Seed 1 skips the indexes 4, 6 and 11, where `(index * 3 + 1) % 7` is 5
 * or more: apples, yoghurt and olive oil. Quantities go by the position after filtering, so it
 * starts with 2 bananas, 3 milk and 1 bread.
 */
const staples = [
  'bananas',
  'milk',
  'bread',
  'eggs',
  'apples',
  'coffee',
  'yoghurt',
  'butter',
  'rice',
  'broccoli',
  'tea',
  'olive-oil',
  'croissants',
];

/** A different basket for every seed. */
const groceries = (seed: number): Receipt => ({
  lines: staples
    .filter((_, index) => (index * 3 + seed) % 7 < 5)
    .map((id, index) => line({ [id]: 1 + ((seed + index) % 3) })),
  deposits: [{ type: 'BAG', value: 39, count: 2 + (seed % 2) }],
});

/** Noor's past two years. Other customers start without transactions. */
export function seededTransactions({ customer, language, now }: ApiRequest): Transaction[] {
  if (customer.id !== 'customer-noor') return [];
  // Taken by position, so this depends on the order in which `sampleOptions` returns them.
  const [directDebit, card, ideal] = sampleOptions();
  // Counting back from now keeps the history equally recent whenever it is requested. A negative
  // number lies ahead: `expected` is two days in the future.
  const at = (daysAgo: number) => now() - daysAgo * DAY;
  // The sign of the total decides the type, so a receipt with nothing but refunds becomes a
  // `REFUND` and a total of zero counts as a `PAYMENT`. `fields` is spread last and can override
  // any of the defaults.
  const create = (
    id: string,
    daysAgo: number,
    receipt: Receipt,
    fields?: Partial<Transaction>,
  ): Transaction => ({
    id,
    deliveryId: `delivery-${id}`,
    timestamp: at(daysAgo),
    type: totalOf(receipt) < 0 ? 'REFUND' : 'PAYMENT',
    status: 'PAID',
    option: directDebit,
    receipt,
    ...fields,
  });
  const returned = (name: 'bags' | 'bottles', price: number) => ({
    localizedName: texts[name][language],
    price,
  });
  // Adds the common prefix: `DAMAGED` becomes `PRODUCT_DAMAGED`.
  const refund = (id: string, quantity: number, reason: string): Refund => ({
    product: product(id),
    quantity,
    reason: `PRODUCT_${reason}`,
  });
  // A single fee without lines makes the total equal to the debt.
  const debt = (amount: number) => ({ lines: [], fees: [{ name: texts.debt[language], amount }] });
  // `as const` keeps the status a literal type, which `Partial<Transaction>` requires when this
  // object is spread.
  const chargeback = { status: 'CHARGEBACK' } as const;

  // `debt-payment` and `paid-off` belong together: both use `groceries(4)`, so the amounts agree,
  // and `resolvedAt` is the day of the payment, 33 days ago. Change them as a pair. The generated
  // entries run from 45 to 45 + 38 * 18 = 729 days ago. Among them, `past-5`, `past-14`, `past-23`
  // and `past-32` are refunds, because their index leaves 4 when divided by 9.
  return [
    create('expected', -2, groceries(1), { status: 'PENDING', deliveryId: 'upcoming' }),
    create(
      'with-everything',
      1,
      {
        lines: [
          line({ bananas: 1 }),
          line({ milk: 3 }),
          line({ eggs: 2 }),
          line({ pasta: 1, 'tomato-sauce': 2, mozzarella: 1 }),
          line({ water: 12 }),
          line({ tea: 1 }),
        ],
        refunds: [
          refund('eggs', 1, 'DAMAGED'),
          refund('water', 2, 'ABSENT'),
          { ...refund('pasta', 1, 'SUBSTITUTED'), substitute: product('rice') },
        ],
        deposits: [
          { type: 'BAG', value: 39, count: 2 },
          { type: 'DEFAULT', value: product('water').deposit, count: 12 },
        ],
        returnedContainers: [returned('bags', 117), returned('bottles', 150)],
        fees: [
          { name: texts.evening[language], amount: 150 },
          { name: `#(GREEN1)${texts.discount[language]}#(GREEN1)`, amount: -250 },
        ],
      },
      { deliveryId: 'yesterday' },
    ),
    create(
      'refund',
      6,
      {
        lines: [],
        refunds: [refund('apples', 2, 'LOW_QUALITY')],
        returnedContainers: [returned('bags', 78)],
      },
      { deliveryId: 'last-week', option: card },
    ),
    create('in-debt', 12, groceries(2), chargeback),
    create(
      'in-debt-second',
      20,
      {
        lines: [line({ croissants: 2 })],
        cancelledLines: [line({ honey: 1 }), line({ pasta: 1, mozzarella: 1 })],
      },
      { ...chargeback, deliveryId: 'delivery-in-debt-twice', option: card },
    ),
    create('in-debt-first', 21, groceries(3), {
      ...chargeback,
      deliveryId: 'delivery-in-debt-twice',
    }),
    create('debt-payment', 33, debt(totalOf(groceries(4))), {
      deliveryId: 'delivery-paid-off',
      option: ideal,
    }),
    create('paid-off', 36, groceries(4), { ...chargeback, resolvedAt: at(33) }),
    ...Array.from({ length: 39 }, (_, index) =>
      create(
        `past-${index + 1}`,
        45 + index * 18,
        index % 9 === 4
          ? { lines: [], refunds: [refund('coffee', 1, 'NOT_SHIPPED')] }
          : groceries(index),
        { option: [directDebit, directDebit, card, ideal][index % 4] },
      ),
    ),
  ];
}

/**
 * The ledger entry supplies an amount but no lines, so the receipt of an order is put together
 * from its cart and then made to add up to what was charged.
 */
function receiptOf(request: ApiRequest, { amount, kind, payableId }: LedgerEntry): Receipt {
  const fee = (name: keyof typeof texts, cents: number) => ({
    name: texts[name][request.language],
    amount: cents,
  });
  // Tips and debts become a single fee. Any kind other than `ORDER` and `TIP` is labelled as a
  // debt.
  if (kind !== 'ORDER') return { lines: [], fees: [fee(kind === 'TIP' ? 'tip' : 'debt', amount)] };

  // Falls back to empty parts when no payable or cart is found, so the list of transactions still
  // loads.
  const { deposits, fees = [], lines = [] } = findPayable(request, kind, payableId)?.cart ?? {};
  // Lines without a price add nothing to the total and are left off the receipt.
  const receipt = { deposits, fees, lines: lines.filter(({ price }) => price > 0) };
  // Parts that add up to 5000 with a charge of 4500 give -500. Added as a fee, that brings the
  // total of the receipt back to 4500.
  const discount = amount - totalOf(receipt);
  return discount === 0 ? receipt : { ...receipt, fees: [...fees, fee('discount', discount)] };
}

/**
 * Shown for charges that were recorded without a payment option.
 */
const bankPayment: PaymentOption = { id: 'bank', paymentMethod: 'IDEAL' };

/** The ids of the orders whose payment the bank has reversed. */
export const getChargebacks = defineState(() => new Set<string>());

/** Newest first: the seeded history, and what was paid in the app. */
export function getTransactions(request: ApiRequest): Transaction[] {
  // The ledger holds entries of other customers and of other types, so both are filtered out
  // before anything is shown.
  const charges = getLedger(request).filter(
    ({ customerId, type }) => type === 'charge' && customerId === request.customer.id,
  );
  // A charge without a transaction id goes by the id of what was paid. The chargeback set is
  // looked up by that payable id too, not by the transaction id.
  const paidInApp = charges.map(
    (charge): Transaction => ({
      id: charge.transactionId ?? charge.payableId,
      deliveryId: charge.deliveryId ?? '',
      timestamp: charge.timestamp,
      type: 'PAYMENT',
      status: getChargebacks(request).has(charge.payableId) ? 'CHARGEBACK' : 'PAID',
      option: charge.option ?? bankPayment,
      receipt: receiptOf(request, charge),
    }),
  );
  // A debt paid in the app for the same delivery settles a chargeback, and the time of that
  // payment becomes `resolvedAt`. This also works for seeded chargebacks such as `in-debt`.
  // Because those are rebuilt on each call, the link is worked out here every time and not stored.
  const resolve = (transaction: Transaction) => {
    const payment = charges.find(
      ({ deliveryId, kind }) => kind === 'DEBT' && deliveryId === transaction.deliveryId,
    );
    return payment && transaction.status === 'CHARGEBACK'
      ? { ...transaction, resolvedAt: payment.timestamp }
      : transaction;
  };
  // The sort is stable, so reversing matters for charges with equal timestamps: the later ledger
  // entry stays in front. Resolving comes before sorting but does not affect it, as `timestamp`
  // stays the same.
  return [...paidInApp.reverse(), ...seededTransactions(request)]
    .map(resolve)
    .sort((a, b) => b.timestamp - a.timestamp);
}
