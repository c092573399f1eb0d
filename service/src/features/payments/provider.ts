/*
 * Starts and completes payments on behalf of a payable, using the customer's stored options and
 * the ledger. initiatePayment opens a payment and either charges it at once or returns an action
 * for the app to carry out. After an action, completePayment checks the evidence in the query
 * string before it charges. Both charge through chargeAtProvider, which tests can hold, so the
 * payment's state may change while they wait.
 */
import { setTimeout } from 'node:timers/promises';
import { type ApiRequest, commonErrors, defineErrors, invalidData } from '../../http';
import type { Localized } from '../../language';
import { defineState } from '../../state';
import { type Denial, getPaymentProfile } from '../paymentProfile';
import { bankPageUrl } from './bankPage';
import {
  charge,
  getPayments,
  openPayment,
  type Payable,
  type Payment,
  setUnpaidStatus,
  voidOpenPayments,
} from './ledger';

export const errors = defineErrors({ PAYMENT_REQUEST_DENIED: 402 });

/**
 * The satisfies check demands all four languages for each text but keeps the exact keys, which
 * denied needs for its lookup.
 */
const texts = {
  title: {
    de: 'Zahlung abgelehnt',
    en: 'Payment declined',
    fr: 'Paiement refusé',
    nl: 'Betaling geweigerd',
  },
  expired: {
    de: 'Deine Karte ist abgelaufen.',
    en: 'Your card has expired.',
    fr: 'Votre carte a expiré.',
    nl: 'Je kaart is verlopen.',
  },
  declined: {
    de: 'Deine Bank hat die Zahlung abgelehnt. Es wurde nichts abgebucht.',
    en: 'Your bank declined the payment. You have not been charged.',
    fr: 'Votre banque a refusé le paiement. Rien n’a été débité.',
    nl: 'Je bank heeft de betaling geweigerd. Er is niets afgeschreven.',
  },
  cancel: { de: 'Zurück', en: 'Back', fr: 'Retour', nl: 'Terug' },
  change: { de: 'Anders zahlen', en: 'Change method', fr: 'Changer', nl: 'Anders betalen' },
} satisfies Record<string, Localized>;

/**
 * Only EXPIRED_CARD has a message of its own. EXPIRED_CVC, for example, shows the general declined
 * text, and type carries the exact reason.
 */
const denied = ({ language }: ApiRequest, type: Denial) =>
  errors.PAYMENT_REQUEST_DENIED('The payment was denied', {
    type,
    localized_title: texts.title[language],
    localized_message: texts[type === 'EXPIRED_CARD' ? 'expired' : 'declined'][language],
    localized_cancel_button_text: texts.cancel[language],
    localized_continue_button_text: texts.change[language],
  });

/**
 * Returning undefined means that the customer has nothing left to do, and initiatePayment then
 * charges. The default case covers IDEAL, MAESTRO, PAYMENT_LINK and SOFORT.
 */
function getAction(request: ApiRequest, payment: Payment) {
  switch (payment.option?.paymentMethod) {
    case 'CARD':
    case 'DIRECT_DEBIT':
      return undefined;
    case 'PAYPAL':
      return { type: 'PAYPAL_RECURRING' };
    case 'APPLE_PAY':
      return {
        type: 'APPLE_PAY',
        applePayData: {
          merchantId: 'merchant.example.lumtor',
          supportedNetworks: ['visa', 'masterCard', 'maestro'],
          countryCode: request.customer.country,
          currencyCode: 'EUR',
          label: 'Lumtor',
        },
      };
    default:
      return { type: 'REDIRECT', redirectUrl: bankPageUrl(request, payment) };
  }
}

/** For tests: while `isHeld`, nobody is charged, and the requests that charge get no response. */
export const getCharging = defineState(() => ({ isHeld: false }));

/** A newer payment or a cancel can void this one while it is held. */
async function chargeAtProvider(request: ApiRequest, payment: Payment): Promise<void> {
  // Polls every 5 ms. With ref set to false, a held request does not keep the process alive by
  // itself.
  while (getCharging(request).isHeld) await setTimeout(5, undefined, { ref: false });
  charge(request, payment);
}

/** Pays with the preferred option. It charges at once unless it responds with an action. */
export async function initiatePayment(request: ApiRequest, payable: Payable, returnUrl: string) {
  const { options, preferredId } = getPaymentProfile(request);
  const option = options.find(({ id }) => id === preferredId);
  // An absent preferredId matches no option, so a customer without stored options is denied here
  // as well. Open payments are voided first, so an earlier attempt cannot be charged after the
  // denial.
  if (!option || option.denial) {
    voidOpenPayments(request, payable);
    // A generic checkout that is not "ONGOING" could never be opened again.
    if (payable.kind === 'ORDER') setUnpaidStatus(payable, 'FAILED');
    throw denied(request, option?.denial ?? 'FAILED_TO_INITIATE');
  }

  const payment = openPayment(request, { option, payable, returnUrl });
  const action = getAction(request, payment);
  if (!action) {
    await chargeAtProvider(request, payment);
    // The state has to be read again after the wait, because charge silently skips a payment that
    // was voided meanwhile.
    if (payment.state === 'void') throw commonErrors.CONFLICT('A newer payment replaced this one');
  }
  return { paymentId: payment.paymentId, transactionId: payment.transactionId, action };
}

/**
 * A malformed query for Apple Pay or PayPal throws, whereas a bank payment without a pay decision
 * just returns false and stays uncharged.
 */
function isAuthorised({ bankDecision, option }: Payment, query: string): boolean {
  const expect = (pattern: RegExp) => {
    if (!pattern.test(query)) throw invalidData(['query_string']);
    return true;
  };
  if (option?.paymentMethod === 'APPLE_PAY') return expect(/^apple_pay_token=.+/);
  if (option?.paymentMethod === 'PAYPAL') return expect(/^paypal_client_metadata_id=[\da-f]{32}$/);
  return bankDecision === 'pay' && expect(/result=pay/);
}

export async function completePayment(
  request: ApiRequest,
  payable: Payable,
  { payment_id, query_string }: { payment_id: string; query_string: string },
) {
  const payment = getPayments(request).get(payment_id);
  // Compares object identity, so a payment id that belongs to another order is answered like an
  // unknown one.
  if (payment?.payable !== payable) throw commonErrors.NOT_FOUND('No such payment');
  if (payment.state === 'open' && isAuthorised(payment, query_string)) {
    await chargeAtProvider(request, payment);
  }
  // Read after the charge, so a fresh success gives FINISHED. A payment that was already charged
  // or voided skips the charge and reports the status as it stands.
  return { checkoutStatus: payable.status };
}
