import * as v from 'valibot';
import {
  type ApiRequest,
  commonErrors,
  count,
  type Feature,
  invalidData,
  nonBlank,
  route,
  validate,
} from '../../http';
import { toOrderLineResponse } from '../cart';
import { optionResponse } from '../paymentProfile';
import { createPayable, findPayable, getLedger, getPayments, openBankPayment } from '../payments';
import type { Product } from '../products';
import {
  getChargebacks,
  getTransactions,
  type Receipt,
  refundAmount,
  type Transaction,
  totalOf,
} from './history';
import { saldoPage } from './saldoPage';

export { seededTransactions } from './history';

const pageSize = 20;

function transactionResponse(
  request: ApiRequest,
  { id, option, receipt, status, timestamp, type }: Transaction,
) {
  const { account, displayName, iconUrl, paymentMethod } = optionResponse(
    request,
    option ?? { id, paymentMethod: 'IDEAL' },
  );
  return {
    id,
    timestamp,
    amountInCents: Math.abs(totalOf(receipt)),
    transactionType: type,
    status,
    transactionMethod: paymentMethod,
    displayName,
    account,
    iconUrl,
  };
}

function receiptResponse(
  { language }: ApiRequest,
  {
    cancelledLines = [],
    deposits = [],
    fees = [],
    lines,
    refunds = [],
    returnedContainers = [],
  }: Receipt,
) {
  const article = ({ id, name }: Product) => ({
    articleId: id,
    name: name[language],
    imageIds: [id],
  });
  return {
    shopItems: lines.map((line) => toOrderLineResponse(line, language)),
    cancelledShopItems: cancelledLines.map((line) => toOrderLineResponse(line, language)),
    cancelledDeposits: [],
    refundedItems: refunds.map(({ product }) => article(product)),
    articleIssueRefunds: refunds.map((refund) => ({
      articleId: refund.product.id,
      amount: refundAmount(refund),
      depositAmount: refund.product.deposit * refund.quantity,
      quantity: refund.quantity,
      reason: refund.reason,
      substitutions: refund.substitute && [
        { ...article(refund.substitute), quantity: refund.quantity },
      ],
    })),
    deposits,
    fees,
    returnedContainers,
  };
}

const getOwnPayments = (request: ApiRequest) =>
  [...getPayments(request).values()].filter(
    ({ payable }) => payable.customerId === request.customer.id,
  );

const getUnpaid = (request: ApiRequest) =>
  getTransactions(request).filter(
    ({ resolvedAt, status }) => status === 'CHARGEBACK' && !resolvedAt,
  );

/** Undefined when the delivery owes nothing. */
function findDebt(request: ApiRequest, deliveryId: string | undefined) {
  const transactions = getUnpaid(request)
    .filter((each) => each.deliveryId === deliveryId)
    .reverse();
  const [first] = transactions;
  if (!first) return undefined;
  const date = new Date(first.timestamp);
  const response = {
    deliveryId: first.deliveryId,
    deliveryDate: [date.getFullYear(), date.getMonth() + 1, date.getDate()],
    amountInCents: transactions.reduce((sum, { receipt }) => sum + totalOf(receipt), 0),
    transactionsInDebt: transactions.map(({ id, option }) => ({
      id,
      transactionMethod: option?.paymentMethod,
    })),
    pendingTransactions: getOwnPayments(request)
      .filter(
        ({ payable, state }) =>
          state === 'open' && payable.kind === 'DEBT' && payable.id === deliveryId,
      )
      .map(({ transactionId }) => ({ id: transactionId })),
  };
  return { response, transactions };
}

function requireDebt(request: ApiRequest, deliveryId: string | undefined) {
  const debt = findDebt(request, deliveryId);
  if (!debt) throw commonErrors.NOT_FOUND('No such debt');
  return debt;
}

function listDebts(request: ApiRequest) {
  const deliveryIds = new Set(getUnpaid(request).map(({ deliveryId }) => deliveryId));
  return { deliveryDebts: [...deliveryIds].map((id) => requireDebt(request, id).response) };
}

function debtDetails(request: ApiRequest) {
  const { response, transactions } = requireDebt(request, request.params.id);
  return {
    summary: { deliveryDate: response.deliveryDate, amount: response.amountInCents },
    pendingTransactions: response.pendingTransactions,
    debtTransactionDetails: transactions.map((transaction) => ({
      ...receiptResponse(request, transaction.receipt),
      transaction: transactionResponse(request, transaction),
    })),
  };
}

const DebtPayment = v.object({ delivery_id: nonBlank, return_url: nonBlank });

function payDebt(request: ApiRequest<v.InferOutput<typeof DebtPayment>>) {
  const { amountInCents: amount, deliveryId } = requireDebt(
    request,
    request.body.delivery_id,
  ).response;
  const payable =
    findPayable(request, 'DEBT', deliveryId) ??
    createPayable(request, { kind: 'DEBT', id: deliveryId, amount, deliveryId });
  return openBankPayment(request, payable, request.body.return_url);
}

const Page = v.object({ page_number: v.pipe(count, v.minValue(1)) });

function listTransactions(request: ApiRequest<v.InferOutput<typeof Page>>) {
  const end = request.body.page_number * pageSize;
  return getTransactions(request)
    .slice(end - pageSize, end)
    .map((transaction) => transactionResponse(request, transaction));
}

function transactionDetails(request: ApiRequest) {
  const transaction = getTransactions(request).find(({ id }) => id === request.params.id);
  if (!transaction) throw commonErrors.NOT_FOUND('No such transaction');
  const { deliveryId, receipt, resolvedAt } = transaction;
  return {
    ...receiptResponse(request, receipt),
    deliveryId,
    deliveryDebt: findDebt(request, deliveryId)?.response,
    debtResolution: resolvedAt && { timestamp: resolvedAt },
  };
}

const paymentStatuses = { charged: 'PAID', open: 'PENDING', void: 'FAILED' };

function transactionSummary(request: ApiRequest) {
  const payment = getOwnPayments(request).find(
    ({ transactionId }) => transactionId === request.params.id,
  );
  if (!payment) throw commonErrors.NOT_FOUND('No such payment');
  return { status: paymentStatuses[payment.state] };
}

export const walletFeature: Feature = {
  register(app, context) {
    app.post('/_control/chargeback', async ({ body }) => {
      const { order_id } = validate(v.object({ order_id: nonBlank }), body);
      const isPaid = getLedger(context).some(
        ({ kind, payableId, type }) =>
          type === 'charge' && kind === 'ORDER' && payableId === order_id,
      );
      if (!isPaid) throw invalidData(['order_id'], 'No such paid order');
      getChargebacks(context).add(order_id);
      return {};
    });
  },
  routes: [
    route('GET api/wallet/debts', {}, listDebts),
    route('GET api/wallet/debts/:id', {}, debtDetails),
    route('POST api/wallet/debts/payments', { body: DebtPayment }, payDebt),
    route('POST api/wallet/transactions', { body: Page }, listTransactions),
    route('GET api/wallet/transactions/:id', {}, transactionDetails),
    route('GET api/wallet/transactions/:id/summary', {}, transactionSummary),
    route('GET api/pages/saldo-balance-page', {}, saldoPage),
  ],
};
