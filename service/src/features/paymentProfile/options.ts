/*
 * Adds, updates, deletes and prefers the payment options of a customer. A new option is parsed by
 * its method, passes the checks for that method, and is then stored as the preferred one. Card
 * data arrives as tokens that the vault reveals, and only the last four digits of a number are
 * kept. Certain test values are denied at once, others only when they pay.
 */
import * as v from 'valibot';
import { type ApiRequest, commonErrors, defineErrors, nonBlank, route } from '../../http';
import { defineState } from '../../state';
import { reveal } from '../vault';
import { banks, type Denial, getPaymentProfile, type PaymentOption } from './profile';

export const errors = defineErrors({ ENROLLMENT_REQUEST_DENIED: 400 });

// The README lists these test values.

const deniedNumbers: Record<string, string> = {
  '4000000000000010': 'INVALID_CARD_FORMAT',
  '4000000000000028': 'INVALID_CARD_NUMBER',
  '4000000000000036': 'EXPIRED_CARD',
  '4000000000000044': 'INVALID_CARD_DETAILS',
  '4000000000000051': 'PROCESSING_ERROR',
};

/**
 * Applies both to a new card and to a new code for a stored card.
 */
const deniedCVCs: Record<string, string> = {
  '000': 'INVALID_CVC_NUMBER',
  '001': 'INVALID_CVC_FORMAT',
  '002': 'INVALID_CARD_NUMBER',
  '003': 'EXPIRED_CARD',
};

/** These cards are stored, and denied when they pay. */
const numbersDeniedLater: Record<string, Denial> = {
  '4000000000000069': 'EXPIRED_CVC',
  '4000000000000077': 'INVALID_CVC_NUMBER',
  '4000000000000085': 'EXPIRED_CARD',
  '4000000000000093': 'FAILED_TO_INITIATE',
};

const deniedBank = 'NOPE';

/**
 * Does nothing for undefined or false, so a caller can pass the result of a table lookup or of a
 * condition joined to a type with "&&".
 */
function denyIf(type: string | false | undefined): void {
  if (type) throw errors.ENROLLMENT_REQUEST_DENIED('The payment option was denied', { type });
}

/**
 * Built from the keys of banks, so a bank added there is accepted here as well.
 */
const bankId = v.picklist(Object.keys(banks));

const CVCUpdate = v.object({ payment_method: v.literal('CARD'), tokenized_cvc: nonBlank });
const NewCard = v.object({
  ...CVCUpdate.entries,
  tokenized_number: nonBlank,
  expiration_date: nonBlank,
});
/**
 * The payment method decides which of the schemas applies. An IBAN has 15 to 34 characters (4 and
 * then 11 to 30), in upper case and without spaces, and direct debit requires explicit agreement.
 */
const NewOption = v.variant('payment_method', [
  NewCard,
  v.object({
    payment_method: v.literal('DIRECT_DEBIT'),
    iban: v.pipe(v.string(), v.regex(/^[A-Z]{2}\d{2}[0-9A-Z]{11,30}$/)),
    direct_debit_agreed: v.literal(true),
  }),
  v.object({ payment_method: v.literal('IDEAL'), selected_bank_id: bankId }),
  v.object({ payment_method: v.literal('MAESTRO'), selected_bank_id: bankId }),
  v.object({ payment_method: v.picklist(['APPLE_PAY', 'PAYMENT_LINK', 'PAYPAL', 'SOFORT']) }),
]);

type OptionDetails = Omit<PaymentOption, 'id' | 'paymentMethod'>;

function enrollCard(request: ApiRequest, card: v.InferOutput<typeof NewCard>): OptionDetails {
  // The first check that fails decides the type of the denial, so the listed numbers come before
  // the more general rules.
  const number = reveal(request, card, 'tokenized_number');
  denyIf(deniedNumbers[number]);
  denyIf(!/^[245]/.test(number) && 'UNSUPPORTED_CARD');
  // Only the form is checked, as in "12/30"; the date is not compared with today.
  denyIf(!/^\d\d\/\d\d$/.test(reveal(request, card, 'expiration_date')) && 'EXPIRED_CARD');
  denyIf(deniedCVCs[reveal(request, card, 'tokenized_cvc')]);
  // After the check above the number begins with 2, 4 or 5, so what is not "visa" is "mc". The
  // denial is undefined for ordinary numbers.
  return {
    brand: number.startsWith('4') ? 'visa' : 'mc',
    account: `•••• ${number.slice(-4)}`,
    denial: numbersDeniedLater[number],
  };
}

/**
 * Characters five to eight are taken as the bank: NL00BANK0123456789 becomes "NL•• BANK ••••
 * 6789", and with NOPE in that place the account is denied.
 */
function enrollAccount(iban: string): OptionDetails {
  const brand = iban.slice(4, 8);
  denyIf(brand === deniedBank && 'INVALID_ACCOUNT');
  return { brand, account: `${iban.slice(0, 2)}•• ${brand} •••• ${iban.slice(-4)}` };
}

function enroll(request: ApiRequest, body: v.InferOutput<typeof NewOption>): OptionDetails {
  if (body.payment_method === 'CARD') return enrollCard(request, body);
  if (body.payment_method === 'DIRECT_DEBIT') return enrollAccount(body.iban);
  return 'selected_bank_id' in body ? { brand: body.selected_bank_id } : {};
}

const getCounter = defineState(() => ({ created: 0 }));

/** The option becomes the preferred one. Adding the same one again replaces it. */
function createOption(request: ApiRequest<v.InferOutput<typeof NewOption>>) {
  // Runs first because it throws on a denial, which then leaves the counter and the profile as
  // they were.
  const details = { paymentMethod: request.body.payment_method, ...enroll(request, request.body) };
  const option = { ...details, id: `option-${++getCounter(request).created}` };
  const profile = getPaymentProfile(request);
  // Options are the same if all three fields are equal. As the account is masked, two cards of one
  // brand with the same last four digits count as one.
  const isOther = (other: PaymentOption) =>
    (['paymentMethod', 'brand', 'account'] as const).some((key) => other[key] !== option[key]);
  // A replaced option moves to the end and gets a new id, so its old id is no longer found.
  profile.options = [...profile.options.filter(isOther), option];
  profile.preferredId = option.id;
}

/**
 * Searches only the profile of the customer who asks, so the id of someone else's option gives
 * NOT_FOUND.
 */
function requireOption(request: ApiRequest): PaymentOption {
  const option = getPaymentProfile(request).options.find(({ id }) => id === request.params.id);
  if (!option) throw commonErrors.NOT_FOUND('No such payment option');
  return option;
}

function updateCVC(request: ApiRequest<v.InferOutput<typeof CVCUpdate>>) {
  const option = requireOption(request);
  denyIf(deniedCVCs[reveal(request, request.body, 'tokenized_cvc')]);
  // A good code lifts only a denial about the code: EXPIRED_CVC goes away, EXPIRED_CARD stays.
  if (option.denial?.includes('CVC')) option.denial = undefined;
}

function deleteOption(request: ApiRequest) {
  const option = requireOption(request);
  const profile = getPaymentProfile(request);
  profile.options = profile.options.filter((other) => other !== option);
  // No other option takes its place: the customer has no preference until one is chosen or added.
  if (profile.preferredId === option.id) profile.preferredId = undefined;
}

export const optionRoutes = [
  route('POST api/payment-profile/payment-options', { body: NewOption }, createOption),
  route('POST api/payment-profile/payment-options/:id', { body: CVCUpdate }, updateCVC),
  route('DELETE api/payment-profile/payment-options/:id', {}, deleteOption),
  route('PUT api/payment-profile/preferred-payment-option/:id', {}, (request) => {
    // An unknown id throws before the assignment, so the old preference survives.
    getPaymentProfile(request).preferredId = requireOption(request).id;
  }),
];
