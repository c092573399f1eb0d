import * as v from 'valibot';
import { customers, findCustomer } from '../../accounts';
import { count, type Feature, invalidData, nonBlank, validate } from '../../http';
import { defineCustomerState } from '../../state';
import { denials, getPaymentProfile, paymentMethods, sampleOptions } from '../paymentProfile';
import { createPayable } from '../payments';

/** The detours of a customer's next checkout. */
export const getDetours = defineCustomerState(() => ({ ageCheck: false, upsell: false }));

const checkoutFlags = [
  'AUTOMATED_FIRST_CHECKOUT',
  'CHECKOUT_INAPP_BROWSER',
  'CHECKOUT_PAYMENT_LOADING',
  'EXTENDED_ADDRESS_SPECIFICATION',
  'PAYMENT_ICON_GLARE',
] as const;

const flag = v.optional(v.boolean(), false);

const Scenario = v.object({
  customer_id: nonBlank,
  /** The preferred option's method, or null for none. */
  method: v.optional(v.nullable(v.picklist(paymentMethods)), 'DIRECT_DEBIT'),
  denial: v.optional(v.picklist(denials)),
  flags: v.optional(v.array(v.picklist(checkoutFlags)), []),
  age_check: flag,
  upsell: flag,
  /** No name and no earlier delivery. */
  first_order: flag,
  /** An address without building details. */
  new_address: flag,
  /** Creates the unpaid tip "sample-tip" of this amount. */
  tip: v.optional(count),
});
export type Scenario = v.InferInput<typeof Scenario>;

/** `POST /_control/checkout` sets a customer up for a checkout, undoing the previous set-up. */
export const registerScenarioRoute: NonNullable<Feature['register']> = (app, context) => {
  app.post('/_control/checkout', async ({ body }) => {
    const scenario = validate(Scenario, body);
    const customer = findCustomer(context, scenario.customer_id);
    const seed = customers.find(({ id }) => id === scenario.customer_id);
    if (!customer || !seed) throw invalidData(['customer_id']);
    const owner = { state: context.state, customer };

    const { firstname, lastname, totalDeliveries } = scenario.first_order
      ? { firstname: '', lastname: '', totalDeliveries: 0 }
      : seed;
    Object.assign(customer, { firstname, lastname, totalDeliveries });
    customer.address = { ...seed.address };
    if (scenario.new_address) customer.address.id = `address-${context.nextTimestamp()}`;
    customer.featureToggles = [
      ...customer.featureToggles.filter(({ name }) => !checkoutFlags.some((own) => own === name)),
      ...scenario.flags.map((name) => ({ name })),
    ];

    const options = sampleOptions();
    const preferred = options.find(({ paymentMethod }) => paymentMethod === scenario.method);
    if (scenario.method && !preferred) throw invalidData(['method']);
    if (preferred) preferred.denial = scenario.denial;
    Object.assign(getPaymentProfile(owner), {
      options: preferred ? options : [],
      preferredId: preferred?.id,
    });

    Object.assign(getDetours(owner), { ageCheck: scenario.age_check, upsell: scenario.upsell });
    if (scenario.tip)
      createPayable(owner, {
        kind: 'TIP',
        id: 'sample-tip',
        amount: scenario.tip,
        deliveryId: 'yesterday',
      });
    return {};
  });
};
