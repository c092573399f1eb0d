import { arrayOf, isRecord, maybe, maybeString } from 'lumtor-store-core';
import * as v from 'valibot';

export enum AppInputState {
  CheckoutStart = 'CHECKOUT_INIT_START',
  CheckoutResume = 'CHECKOUT_INIT_RESUME',
  GenericCheckout = 'CHECKOUT',
  GenericCheckoutCompletion = 'CHECKOUT_COMPLETION',
  PaymentCompletion = 'CHECKOUT_PAYMENT_COMPLETION',
  WalletStart = 'WALLET_START',
}

const LaunchProperties = v.object({
  /** An `AppInputState`. Any other value ends in a checkout error. */
  state: maybeString,
  /** The basket's modification stamp. */
  mts: maybe(v.number()),
  unavailableItems: maybe(arrayOf(v.string())),
  resolveKey: maybeString,
  stateToken: maybeString,
  performUpsellCheck: maybe(v.boolean()),
  upsellCheckTimeout: maybe(v.number()),
  checkoutConfigUrl: maybeString,
  consumer: maybeString,
  consumerData: maybe(v.custom<Record<string, unknown>>(isRecord)),
  completionUrl: maybeString,
  deeplink: maybeString,
  viewId: maybeString,
});

export type AppInput = v.InferOutput<typeof LaunchProperties> & {
  /** Set by the checkout after the age question, never by the host. */
  isAgeConfirmed?: boolean;
};

/** Never throws: a malformed property is absent. */
export const parseAppInput = (properties: object): AppInput =>
  v.parse(LaunchProperties, properties);

export type CheckoutMode = 'cart' | 'generic';

export const getCheckoutMode = ({ state }: AppInput): CheckoutMode =>
  state === AppInputState.GenericCheckout || state === AppInputState.GenericCheckoutCompletion
    ? 'generic'
    : 'cart';
