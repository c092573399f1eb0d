/*
 * Serves a test bank's page and turns the button pressed there into a change of the payment. The
 * GET route renders the page, whose script posts the decision back to the same address and then
 * follows the returned link. A debt is charged within that POST, and so is another payment if the
 * request asks for it with notifies. Otherwise the stored decision waits until completePayment
 * reads it.
 */
import * as v from 'valibot';
import { type ApiRequest, commonErrors, type Feature, validate } from '../../http';
import {
  charge,
  getPayments,
  openPayment,
  type Payable,
  type Payment,
  setUnpaidStatus,
} from './ledger';

export const bankPageUrl = ({ baseUrl }: ApiRequest, { paymentId }: Payment) =>
  `${baseUrl}/bank/${paymentId}`;

/** For a debt, which has no completion request: Pay on the bank's page charges it. */
export function openBankPayment(request: ApiRequest, payable: Payable, returnUrl: string) {
  // No option is passed, which is how a debt's payment is told apart in the ledger. Opening it
  // voids an earlier open payment of the same debt.
  const payment = openPayment(request, { payable, returnUrl });
  return { transactionId: payment.transactionId, redirectUrl: bankPageUrl(request, payment) };
}

/**
 * For an order or tip, pay and fail lead to the completion path and cancel leads back to the plain
 * address. With payment-3, fail gives returnUrl followed by
 * /complete-payment?payment_id=payment-3&result=fail.
 */
function getReturnUrl({ bankDecision, payable, paymentId, returnUrl }: Payment): string {
  if (payable.kind === 'DEBT') return returnUrl;
  const path = bankDecision === 'cancel' ? '' : '/complete-payment';
  return `${returnUrl}${path}?payment_id=${paymentId}&result=${bankDecision}`;
}

// A browser cannot follow the app's URL scheme, so a framed page hands the link to its parent.
const renderPage = ({ amount }: Payment) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Test bank</title>
<style>
  body { margin: 0; background: #f1f5f9; color: #1e293b; font: 16px system-ui, sans-serif }
  main { max-width: 360px; margin: auto; padding: 32px 20px; text-align: center }
  h1 { margin: 0 0 24px; color: #1d4e89; font-size: 20px }
  p { margin: 8px 0 }
  strong { display: block; margin-bottom: 24px; font-size: 36px }
  button { width: 100%; height: 48px; margin-top: 12px; border: 1px solid #1d4e89;
    border-radius: 8px; background: #fff; color: #1d4e89; font: inherit; cursor: pointer }
  button[value=pay] { background: #1d4e89; color: #fff; font-weight: 600 }
</style>
<main>
  <h1>Test bank</h1>
  <p>Payment to Lumtor</p>
  <strong>€${(amount / 100).toFixed(2)}</strong>
  <button value="pay">Pay</button>
  <button value="cancel">Cancel</button>
  <button value="fail">Fail</button>
</main>
<script>
  for (const button of document.querySelectorAll('button')) {
    button.onclick = async () => {
      const response = await fetch(location.href, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ decision: button.value }),
      });
      const { returnUrl } = await response.json();
      if (parent === window) location.href = returnUrl;
      else parent.postMessage({ openLink: returnUrl }, '*');
    };
  }
</script>
</html>`;

const Decision = v.object({
  decision: v.picklist(['pay', 'cancel', 'fail']),
  /** The bank tells the service at once, so the payment does not depend on the return link. */
  notifies: v.optional(v.boolean(), false),
});

export const registerBankPage: NonNullable<Feature['register']> = (app, context) => {
  type Params = { Params: { id: string } };
  // Both routes go through this lookup, so an unknown id ends in NOT_FOUND before anything is
  // rendered or changed.
  const requirePayment = (id: string) => {
    const payment = getPayments(context).get(id);
    if (!payment) throw commonErrors.NOT_FOUND('No such payment');
    return payment;
  };

  app.get<Params>('/bank/:id', async ({ params }, reply) =>
    reply.type('text/html').send(renderPage(requirePayment(params.id))),
  );

  app.post<Params>('/bank/:id', async ({ body, params }) => {
    const payment = requirePayment(params.id);
    const { decision, notifies } = validate(Decision, body);
    // The first decision sticks: after cancel, a later pay still returns the cancel link.
    payment.bankDecision ??= decision;
    if (payment.state === 'open' && payment.bankDecision !== 'pay') {
      payment.state = 'void';
      // Cancel voids the payment but leaves the payable's status alone; fail also marks an unpaid
      // payable as FAILED.
      if (decision === 'fail') setUnpaidStatus(payment.payable, 'FAILED');
    }
    // This is reached after cancel and fail too. It relies on charge ignoring a payment that is
    // not open, which also keeps a repeated Pay from charging twice.
    if (payment.payable.kind === 'DEBT' || notifies) charge(context, payment);
    return { returnUrl: getReturnUrl(payment) };
  });
};
