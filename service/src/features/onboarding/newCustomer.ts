/*
 * What registration and activation share: the schema for business details and its conversion, the
 * values to refuse, and the creation of a customer. Callers run checkValue on each value first and
 * addCustomer last, because addCustomer adds the customer to the owner's accounts immediately and
 * undoes nothing.
 */
import * as v from 'valibot';
import { type Customer, getAccounts } from '../../accounts';
import { type ApiRequest, count, invalidData, nonBlank } from '../../http';
import type { Localized } from '../../language';
import { defineState, type HasState } from '../../state';

export const BusinessDetails = v.object({
  business_name: v.optional(v.string()),
  business_registration_number: nonBlank,
  sector: v.optional(v.string()),
  employee_count: v.optional(count),
});

/**
 * Maps the snake case of requests to the camel case of Customer. Optional fields that were not
 * sent are present as undefined.
 */
export function toBusinessDetails(
  details: v.InferOutput<typeof BusinessDetails>,
): Customer['businessDetails'] {
  return {
    businessName: details.business_name,
    businessRegistrationNumber: details.business_registration_number,
    sector: details.sector,
    employeeCount: details.employee_count,
  };
}

/** Well-formed values that the service refuses, so that each refusal can be tried by hand. */
const refusals = {
  email: {
    pattern: /^bounce@/,
    message: {
      de: 'An diese Adresse können wir nichts zustellen.',
      en: "We can't deliver e-mail to this address.",
      fr: 'Nous ne pouvons pas écrire à cette adresse.',
      nl: 'We kunnen geen mail bezorgen op dit adres.',
    },
  },
  phone: {
    pattern: /0{6}$/,
    message: {
      de: 'Diese Nummer kann keine SMS empfangen.',
      en: "This number can't receive text messages.",
      fr: 'Ce numéro ne peut pas recevoir de SMS.',
      nl: 'Dit nummer kan geen sms ontvangen.',
    },
  },
  secret: {
    pattern: /^123456$/,
    message: {
      de: 'Dieses Passwort ist zu leicht zu erraten.',
      en: 'This password is too easy to guess.',
      fr: 'Ce mot de passe est trop facile à deviner.',
      nl: 'Dit wachtwoord is te makkelijk te raden.',
    },
  },
  business_registration_number: {
    pattern: /^0+$/,
    message: {
      de: 'Diese Nummer kennen wir nicht.',
      en: "We don't know this number.",
      fr: 'Nous ne connaissons pas ce numéro.',
      nl: 'Dit nummer kennen we niet.',
    },
  },
} satisfies Record<string, { pattern: RegExp; message: Localized }>;

/**
 * Throws an error that names the field and carries a message in the language of the request. A
 * phone number such as +31600000000 ends in six zeros and is refused; +31611111111 passes. The
 * patterns have no "g" flag, so test keeps no position between calls.
 */
export function checkValue(request: ApiRequest, field: keyof typeof refusals, value = ''): void {
  const { message, pattern } = refusals[field];
  if (!pattern.test(value)) return;
  const error = invalidData([field]);
  error.details.localized_message = message[request.language];
  throw error;
}

/** Never decreases, so the id of a deleted account is not reused. */
const getRegistrations = defineState(() => ({ count: 0 }));

/** With these, a newcomer is asked for building details, and reaches the wallet and the profile. */
const featureFlags = [
  'DELETE_ACCOUNT',
  'EXTENDED_ADDRESS_SPECIFICATION',
  'PAYMENTS_WALLET',
  'WAITLIST_ADDRESS_UPDATE',
  'WAITLIST_PROFILE',
  'WALLET_DEBTS',
];

/**
 * The fields for which addCustomer has no default, so that the compiler makes each caller supply
 * them.
 */
type Required = 'address' | 'country' | 'customerType' | 'email' | 'phone' | 'secret';

/**
 * The data is spread last and wins over the defaults: activation can turn twoFactorAuthentication
 * on this way. A key that is present but undefined also overwrites its default.
 */
export function addCustomer(owner: HasState, data: Pick<Customer, Required> & Partial<Customer>) {
  // The counter is raised before it is read, so the first newcomer is customer-1.
  const customer: Customer = {
    id: `customer-${++getRegistrations(owner).count}`,
    firstname: '',
    lastname: '',
    householdDetails: { adults: 1, children: 0, dogs: 0, cats: 0 },
    featureToggles: featureFlags.map((name) => ({ name })),
    totalDeliveries: 0,
    consentDecisions: {},
    twoFactorAuthentication: false,
    hasOpenOrder: false,
    ...data,
  };
  getAccounts(owner).customers.push(customer);
  // The same object that was stored, not a copy, so a change made to it by the caller shows in the
  // accounts.
  return customer;
}
