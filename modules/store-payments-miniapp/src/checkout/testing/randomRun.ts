import fc from 'fast-check';
import type { Fault } from 'lumtor-service';
import { paths } from './checkoutHarness';

type Outcome = Omit<Fault, 'method' | 'path'>;

const outcome = (answeredWeight: number, errorStatuses = [409, 500]) =>
  fc.oneof(
    { weight: answeredWeight, arbitrary: fc.constant<Outcome>({}) },
    { weight: 2, arbitrary: fc.record({ delay: fc.constantFrom(30, 120) }) },
    {
      weight: 1,
      arbitrary: fc.record({
        outcome: fc.constant('error'),
        status: fc.constantFrom(...errorStatuses),
      }),
    },
    {
      weight: 4,
      arbitrary: fc.record({
        outcome: fc.constantFrom('break', 'drop', 'gateway', 'garble'),
        takesEffect: fc.boolean(),
        delay: fc.constantFrom(0, 60),
      }),
    },
  ) as fc.Arbitrary<Outcome>;

const OPTIONS = 'payment-profile/payment-options';
const SELECTION = 'payment-profile/preferred-payment-option';
const TIPS = 'tips/*';

/** With the weight of a plain response. Loading mostly works, or few runs would get to pay. */
export const endpoints = [
  ['GET', 'user', 200],
  ['GET', 'payment-profile', 100],
  ['PUT', `${SELECTION}/*`, 4],
  ['POST', OPTIONS, 4],
  ['DELETE', `${OPTIONS}/*`, 4],
  ['POST', paths.start, 120],
  ['POST', paths.current, 60],
  ['POST', paths.initiate, 12],
  ['POST', paths.complete, 5],
  ['POST', paths.order, 5],
  ['GET', paths.order, 8],
  ['POST', paths.cancel, 6],
  ['POST', paths.coupon, 4],
  ['GET', TIPS, 20],
  ['POST', TIPS, 9],
] as const;

const oneIn = (count: number) => fc.nat(count - 1).map((value) => value === 0);

export const randomRun = fc.record({
  scenario: fc.record({
    method: fc.constantFrom(
      'DIRECT_DEBIT',
      'CARD',
      'CARD',
      'IDEAL',
      'IDEAL',
      'PAYPAL',
      'APPLE_PAY',
    ),
    denial: oneIn(8).map((isDenied) => (isDenied ? 'FAILED_TO_INITIATE' : undefined)),
    age_check: oneIn(8),
    flags: fc.subarray(['CHECKOUT_INAPP_BROWSER', 'CHECKOUT_PAYMENT_LOADING'] as const),
  }),
  isBasketFirst: fc.boolean(),
  isOffline: oneIn(12),
  /** How long an initiation takes to reach the service, in milliseconds. */
  latency: fc.constantFrom(0, 60),
  outcomes: fc.tuple(
    ...endpoints.map(([method, path, weight]) => {
      // A tip that the server refuses to show can no longer be charged, unlike those of the service.
      const errorStatuses = method === 'GET' && path === TIPS ? [500] : undefined;
      return fc.array(outcome(weight, errorStatuses), { minLength: 4, maxLength: 4 });
    }),
  ),
  steps: fc.array(
    fc.record({
      /** The customer's or the network's move, by its index. */
      choice: fc.nat(99_999),
      /** Such as a press on the sheet behind a dialog. */
      isUnusual: oneIn(4),
      pause: fc.constantFrom(...([0, 15, 'idle', 'idle', 'idle'] as const)),
      /** The service charges while the app waits for it, rather than after the next launch. */
      isChargedSoon: oneIn(4),
      isChargeHeld: fc.boolean(),
      isHostSlow: oneIn(3),
      /** For the next launch. */
      isOtherCheckout: oneIn(4),
      isNewOrder: oneIn(8),
      /** Opened above the checkout first, and closed again. */
      visit: fc.oneof(
        { weight: 10, arbitrary: fc.constant(undefined) },
        {
          weight: 1,
          arbitrary: fc.record({ isSameCheckout: fc.boolean(), isPaid: fc.boolean() }),
        },
      ),
    }),
    { minLength: 8, maxLength: 16 },
  ),
});
export type Run = typeof randomRun extends fc.Arbitrary<infer Value> ? Value : never;
