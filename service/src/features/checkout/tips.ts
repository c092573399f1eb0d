import * as v from 'valibot';
import { type ApiRequest, invalidData, nonBlank, route } from '../../http';
import type { Localized } from '../../language';
import { completePayment, getPayments, initiatePayment, requirePayable } from '../payments';
import { Completion } from './orders';

const title: Localized = {
  de: 'Dein Trinkgeld',
  en: 'Your tip',
  fr: 'Votre pourboire',
  nl: 'Je fooi',
};

const requireTip = (request: ApiRequest) => requirePayable(request, 'TIP', request.params.id);

const Initiation = v.object({ tip_id: nonBlank, app_return_url: nonBlank });

/** A tip is a generic checkout: its first response names the other two endpoints. */
export const tipRoutes = [
  route('GET api/tips/:id/payment/checkout', {}, (request) => {
    const { amount, id, status } = requireTip(request);
    const path = `tips/${encodeURIComponent(id)}/payment`;
    return {
      checkoutStatus: status,
      amountInCents: amount,
      titleText: title[request.language],
      initiatePaymentUri: `${path}/initiate`,
      initiatePaymentRequest: { tipId: id },
      completePaymentUri: `${path}/complete`,
    };
  }),
  route('POST api/tips/:id/payment/initiate', { body: Initiation }, (request) =>
    initiatePayment(request, requireTip(request), request.body.app_return_url),
  ),
  route('POST api/tips/:id/payment/complete', { body: Completion }, (request) => {
    // "order_id" carries the transaction id here.
    const { order_id, payment_id } = request.body;
    if (getPayments(request).get(payment_id)?.transactionId !== order_id) {
      throw invalidData(['order_id']);
    }
    return completePayment(request, requireTip(request), request.body);
  }),
];
