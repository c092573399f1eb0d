import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import fc from 'fast-check';
import { type Fault, getLedger } from 'lumtor-service';
import {
  isRecord,
  messageName,
  type NetworkClient,
  RepositoryProviderImpl,
  serverErrorOf,
} from 'lumtor-store-core';
import { APPLE_PAY_CANCELLED, hostBridge } from 'lumtor-store-platform';
import { defer, finalize, firstValueFrom, tap } from 'rxjs';
import { brandSelectionSlice, directDebitFormSlice } from '../paymentMethods/optionCreation';
import { paymentSettingsSlice } from '../paymentMethods/settings/paymentSettingsSlice';
import { PaymentMethod } from '../paymentProfile/PaymentProfile';
import {
  selectAvailablePaymentMethods,
  selectPreferredPaymentOptionId,
  selectStoredPaymentOptions,
} from '../paymentProfile/paymentProfileSelectors';
import type { configureAppStore, RootState } from '../store';
import { couponFormSlice } from './forms/couponForm';
import { isPaymentInFlight } from './state/CheckoutOverviewState';
import { initiatePayment } from './state/checkoutOverviewSlice';
import { selectCheckoutData, selectGenericCheckoutData } from './state/checkoutSelectors';
import { CART, FINAL_EVENTS, paths, setUpCheckoutTests, TIP } from './testing/checkoutHarness';

const RUNS = Number(process.env.CHECKOUT_RUNS ?? 24);
const SEED = Number(process.env.CHECKOUT_SEED ?? 1);

// To end a launch as a killed process would, and for what the forms above the checkout dispatch.
let mockStore: ReturnType<typeof configureAppStore>;
jest.mock('../store', () => ({
  configureAppStore: () => {
    mockStore = jest.requireActual('../store').configureAppStore();
    return mockStore;
  },
}));

const { arrange, decideAtBank, device, host, launch, service } = setUpCheckoutTests();

type Outcome = Omit<Fault, 'method' | 'path'>;

const outcome = (answeredWeight: number) =>
  fc.oneof(
    { weight: answeredWeight, arbitrary: fc.constant<Outcome>({}) },
    { weight: 2, arbitrary: fc.record({ delay: fc.constantFrom(30, 120) }) },
    {
      weight: 1,
      arbitrary: fc.record({ outcome: fc.constant('error'), status: fc.constantFrom(409, 500) }),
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

/** The weight is that of a plain answer. Loading mostly works, or few runs would get to pay. */
const endpoints = [
  ['GET', 'user', 80],
  ['GET', 'payment-profile', 50],
  ['PUT', `${SELECTION}/*`, 4],
  ['POST', OPTIONS, 4],
  ['DELETE', `${OPTIONS}/*`, 4],
  ['POST', paths.start, 60],
  ['POST', paths.current, 8],
  ['POST', paths.initiate, 4],
  ['POST', paths.complete, 5],
  ['POST', paths.order, 5],
  ['GET', paths.order, 8],
  ['POST', paths.cancel, 6],
  ['POST', paths.coupon, 4],
  ['GET', paths.tip, 14],
  ['POST', paths.tipInitiate, 4],
  ['POST', paths.tipComplete, 5],
] as const;

const run = fc.record({
  mode: fc.constantFrom('cart', 'cart', 'generic'),
  scenario: fc.record({
    method: fc.constantFrom('DIRECT_DEBIT', 'CARD', 'IDEAL', 'IDEAL', 'PAYPAL', 'APPLE_PAY'),
    denial: fc.constantFrom(...Array<undefined>(7).fill(undefined), 'FAILED_TO_INITIATE'),
    age_check: fc.constantFrom(false, false, false, true),
    flags: fc.subarray(['CHECKOUT_INAPP_BROWSER', 'CHECKOUT_PAYMENT_LOADING'] as const),
  }),
  isConnected: fc.constantFrom(true, true, true, true, true, true, false),
  outcomes: fc.tuple(
    ...endpoints.map(([, , weight]) => fc.array(outcome(weight), { minLength: 4, maxLength: 4 })),
  ),
  steps: fc.array(
    fc.record({
      choice: fc.nat(999),
      pause: fc.constantFrom(...([0, 15, 'idle', 'idle'] as const)),
    }),
    { minLength: 8, maxLength: 16 },
  ),
});
type Run = typeof run extends fc.Arbitrary<infer Value> ? Value : never;

/** What the test has seen of one launch, from outside the mini-app. */
interface Launch {
  root: ReturnType<typeof launch>;
  finalEvents: string[];
  paymentsInFlight: number;
  isInDoubt: boolean;
  hasSentCompletion: boolean;
  hasOpenedProvider: boolean;
  /** The method and the total on the sheet at the customer's latest press. */
  shownTerms?: string;
  /** What the customer can do on a provider's page or sheet that is open. */
  external?: Move[];
  closeExternal?: () => void;
}

type Move = () => unknown;

let current: Launch | undefined;
/** The bank's latest ones. The customer can return to them later. */
let bankPage: unknown;
let returnLink: string | undefined;
let violations: string[] = [];
let requestsInFlight = 0;
/** What the customer saw when paying, by transaction. Lost initiations share one entry. */
const shownTerms = new Map<unknown, Set<string | undefined>>();
const seen: Record<string, number> = {};
const count = (what: string) => {
  seen[what] = (seen[what] ?? 0) + 1;
};

const forbid = (condition: unknown, violation: string) => condition && violations.push(violation);
const charges = () => getLedger(service).filter(({ type }) => type === 'charge');

const isInitiation = (path: string) => path === paths.initiate || path === paths.tipInitiate;
const isCompletion = (path: string) => /complete|confirm$/.test(path);

const checkRequest = (own: Launch, path: string) => {
  if (!isInitiation(path) && path !== paths.cancel) return;
  forbid(own.finalEvents.length > 0, `Rule 1: ${path} after the final event`);
  forbid(own.paymentsInFlight > 0, `Rule 2: ${path} during a payment`);
  forbid(own.isInDoubt, `Rule 3: ${path} while in doubt`);
  forbid(path === paths.cancel && own.hasOpenedProvider, 'Rule 3: cancel after the provider');
  forbid(own.hasSentCompletion, `Rule 4: ${path} after a completion or confirmation`);
};

const rememberShownTerms = (transactionId: unknown, shown: string | undefined) =>
  shownTerms.set(transactionId, new Set(shownTerms.get(transactionId)).add(shown));

const observeResponse = (
  own: Launch,
  path: string,
  shown: string | undefined,
  body: unknown,
  error?: unknown,
) => {
  const { checkoutStatus, paymentId, transactionId } = isRecord(body)
    ? body
    : ({} as Record<string, unknown>);
  if (isInitiation(path)) rememberShownTerms(transactionId, shown);
  if (isInitiation(path) && !paymentId && !serverErrorOf(error)) {
    own.isInDoubt = true;
    count('lost initiations');
  }
  if (checkoutStatus === (path === paths.tip ? 'ONGOING' : 'FAILED')) own.isInDoubt = false;
};

const watchRequests = (client: NetworkClient, method: 'delete' | 'get' | 'post' | 'put') => {
  const send: NetworkClient['get'] = client[method].bind(client);
  jest.spyOn(client, method).mockImplementation((...args: Parameters<typeof send>) =>
    defer(() => {
      const [path, body, headers, timeout] = args;
      const own = current;
      const shown = own?.shownTerms;
      const payments = isInitiation(path) || isCompletion(path) ? 1 : 0;
      requestsInFlight += 1;
      if (own) {
        checkRequest(own, path);
        own.paymentsInFlight += payments;
        own.hasSentCompletion ||= isCompletion(path);
      }
      let hasEnded = false;
      const end = (body?: unknown, error?: unknown) => {
        if (hasEnded) return;
        hasEnded = true;
        requestsInFlight -= 1;
        if (!own) return;
        own.paymentsInFlight -= payments;
        observeResponse(own, path, shown, body, error);
      };
      return send(path, body, headers, timeout).pipe(
        tap({ next: (response) => end(response), error: (error) => end(undefined, error) }),
        finalize(end),
      );
    }),
  );
};

/** Not inside `act`, which would hold back every render until it ends. */
const sleep = async (ms: number) => {
  for (let slept = 0; slept <= ms; slept += 5) await new Promise((wake) => setTimeout(wake, 5));
};

const find = (testID: string) => screen.queryAllByTestId(testID, { includeHiddenElements: true });
const presses = (...testIDs: string[]): Move[] =>
  testIDs.flatMap(find).map((element) => () => fireEvent.press(element));

const waitUntilIdle = async () => {
  const isBusy = () =>
    requestsInFlight > 0 ||
    (current?.finalEvents.length === 0 && screen.queryByText('One moment, please...') !== null);
  const deadline = Date.now() + 20_000;
  do await sleep(10);
  while (isBusy() && Date.now() < deadline);
};

const unmount = async ({ isKilled }: { isKilled: boolean }) => {
  if (!current) return;
  const { finalEvents, root } = current;
  root.unmount();
  if (isKilled) mockStore.stop();
  // What was sent reaches the service before the host can ask it anything.
  await sleep(30);
  forbid(finalEvents.length > 1, `Rule 1: final events ${finalEvents}`);
  current = undefined;
};

const mount = (properties: object, hasSentCompletion = false) => {
  const flags = { isInDoubt: false, hasOpenedProvider: false, hasSentCompletion };
  current = { ...flags, finalEvents: [], paymentsInFlight: 0, root: undefined as never };
  current.root = launch(properties);
  count('launches');
};

/** The host's duty before a start or resume. Resolves with true if it showed a paid order. */
const startAsHost = async (mode: Run['mode'], prefersResume: boolean) => {
  if (mode === 'generic') return void mount(TIP);
  const { orderId } = (await host.request('checkoutStateData')) as { orderId?: string };
  if (orderId) {
    const { networkClient } = RepositoryProviderImpl.getInstance();
    const response = await firstValueFrom(
      networkClient.get(`cart/checkout/order/${orderId}/status`),
    ).catch(() => undefined);
    if (!isRecord(response)) return false;
    if (response.checkoutStatus === 'FINISHED') {
      await host.request('resetCheckoutStateData');
      return true;
    }
  }
  mount(orderId && prefersResume ? { state: 'CHECKOUT_INIT_RESUME' } : CART);
  return false;
};

const relaunchAfterProvider = async (mode: Run['mode'], link: string, isKilled: boolean) => {
  await unmount({ isKilled });
  count('returns from the bank');
  mount(
    mode === 'cart'
      ? { state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl: link }
      : { state: 'CHECKOUT_COMPLETION', deeplink: link },
    link.includes('complete-payment'),
  );
};

const openProviderPage = (mode: Run['mode'], url: unknown, close: (own: Launch) => void) => {
  const own = current;
  if (!own) return;
  own.hasOpenedProvider = true;
  bankPage = url;
  own.closeExternal = () => {
    own.external = undefined;
    close(own);
  };
  const returnWith = (decision: 'pay' | 'cancel' | 'fail') => async () => {
    returnLink = await decideAtBank(url, decision);
    await relaunchAfterProvider(mode, returnLink, decision === 'fail');
  };
  const payWithoutReturning = async () => {
    await decideAtBank(url, 'pay', true);
    own.closeExternal?.();
  };
  own.external = [
    ...(['pay', 'pay', 'pay', 'cancel', 'fail'] as const).map(returnWith),
    payWithoutReturning,
    payWithoutReturning,
    own.closeExternal,
    own.closeExternal,
  ];
};

let currentMode: Run['mode'];

const scriptDevice = () => {
  device.openBrowser.mockImplementation(
    (url) => new Promise((resolve) => openProviderPage(currentMode, url, () => resolve('cancel'))),
  );
  device.requestApplePay.mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        const own = current as Launch;
        const finish = (answer: () => void) => () => {
          own.external = undefined;
          answer();
        };
        const authorise = finish(() =>
          resolve({ details: { paymentToken: 'token' }, complete: () => undefined }),
        );
        own.closeExternal = finish(() => reject(new Error(APPLE_PAY_CANCELLED)));
        own.external = [authorise, authorise, authorise, own.closeExternal];
      }),
  );
};

beforeAll(() => {
  // Injected faults are reported to monitoring, which logs them in development.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { networkClient } = RepositoryProviderImpl.getInstance();
  for (const method of ['delete', 'get', 'post', 'put'] as const) {
    watchRequests(networkClient, method);
  }

  const listen = (event: string, listener: (data: unknown) => void) =>
    hostBridge.listen(messageName('paymentsapi', 'event', event), listener);
  listen('openUrl', (url) => openProviderPage(currentMode, url, () => undefined));
  for (const event of FINAL_EVENTS) {
    listen(event, () => {
      count(event);
      current?.finalEvents.push(event);
      forbid(current?.paymentsInFlight, `Rule 2: ${event} during a payment`);
      forbid(/success/i.test(event) && charges().length === 0, `${event} for an unpaid order`);
    });
  }
});

const { reset: resetCoupon, submitCoupon } = couponFormSlice.actions;

const isSheetLocked = ({ checkoutOverview }: RootState) =>
  isPaymentInFlight(checkoutOverview) ||
  checkoutOverview.checkoutStatusRetrieval.state === 'pending';

const getShownTerms = (state: RootState) => {
  const total =
    selectCheckoutData(state)?.totalPriceInCents ?? selectGenericCheckoutData(state)?.amountInCents;
  return `${total} by ${selectPreferredPaymentOptionId(state)}`;
};

/** Changes of the order whose form is left before the response arrives. */
const getChanges = (state: RootState): Move[] => {
  const settings = paymentSettingsSlice.actions;
  const bank = brandSelectionSlice.actions;
  const account = directDebitFormSlice.actions;
  const change = (submit: Action, leave: () => Action) => () =>
    act(() => {
      count('changes of the order');
      mockStore.dispatch(submit);
      mockStore.dispatch(leave());
    });
  const ids = selectStoredPaymentOptions(state)?.map(({ id }) => id) ?? [];
  const sofort = selectAvailablePaymentMethods(state)?.find(
    ({ paymentMethod }) => paymentMethod === PaymentMethod.Sofort,
  );
  return [
    ...['WELCOME', 'FRESH10', 'unknown'].map((code) => change(submitCoupon(code), resetCoupon)),
    ...ids.map((id) => change(settings.selectPaymentOption(id), settings.reset)),
    ...ids.slice(0, 1).map((id) => change(settings.deletePaymentOption(id), settings.reset)),
    ...(sofort ? [change(settings.createPaymentOption(sofort), settings.reset)] : []),
    change(
      bank.createPaymentOption({ paymentMethod: PaymentMethod.Ideal, selectedBankId: 'POLD' }),
      bank.reset,
    ),
    change(
      account.createPaymentOption({
        paymentMethod: PaymentMethod.DirectDebit,
        iban: 'NL91ABNA0417164300',
        directDebitAgreed: true,
      }),
      account.reset,
    ),
  ];
};

/** Includes presses that only a race allows, such as on the sheet behind a dialog. */
const getMoves = (mode: Run['mode'], own: Launch): Move[] => {
  const pay = presses('Checkout.Details.CheckoutButton');
  const dialog = presses('ConfirmationDialog.Button1', 'ConfirmationDialog.Button2');
  const retry = presses('ConfirmationDialog.Button2');
  const yes = screen.queryAllByText('Yes').map((button) => () => fireEvent.press(button));
  const closeForm = presses('Generic.Action.CloseScreen');
  const likely = [...(own.external ?? []), ...dialog, ...retry, ...yes, ...closeForm];
  return [
    ...Array.from({ length: 4 }, () => (likely.length > 0 ? likely : [...pay, ...pay])).flat(),
    ...pay,
    ...presses('BottomSheet.Backdrop', 'BottomSheet.Backdrop'),
    () => pay.length > 0 && act(() => void mockStore.dispatch(initiatePayment(mode))),
    ...(pay.length > 0 && !isSheetLocked(mockStore.getState())
      ? getChanges(mockStore.getState())
      : []),
    // A generic checkout does not know of the payments of earlier launches.
    ...(bankPage && mode === 'cart' ? [() => decideAtBank(bankPage, 'pay', true)] : []),
    ...(returnLink ? [() => relaunchAfterProvider(mode, returnLink ?? '', false)] : []),
    ...(pay.length > 0 || own.paymentsInFlight > 0
      ? [() => unmount({ isKilled: requestsInFlight % 2 === 0 })]
      : []),
  ];
};

/** Rule 5: a customer who only wants out is always offered something to close. */
const leave = async (own: Launch) => {
  const deadline = Date.now() + 20_000;
  while (own.finalEvents.length === 0 && Date.now() < deadline) {
    const [close] = presses('ConfirmationDialog.Button1', 'BottomSheet.Backdrop');
    (own.external ? own.closeExternal : close)?.();
    await sleep(20);
  }
  forbid(own.finalEvents.length === 0, 'Rule 5: the customer cannot leave');
};

const play = async ({ isConnected, mode, outcomes, scenario, steps }: Run) => {
  // Mocks remember the props they were called with, several megabytes in each run.
  jest.clearAllMocks();
  service.reset();
  service.signInAs('noor@example.com');
  await arrange(scenario);
  scriptDevice();
  device.setConnected(isConnected);
  currentMode = mode;
  bankPage = undefined;
  returnLink = undefined;
  violations = [];
  shownTerms.clear();
  endpoints.forEach(([method, path], index) => {
    for (const fault of outcomes[index] ?? []) service.misbehave({ method, path, ...fault });
  });

  for (const { choice, pause } of steps) {
    // A slow host leaves the root mounted for some more presses.
    if (current?.finalEvents.length && choice % 3 > 0) {
      const isPaid = /success/i.test(current.finalEvents[0] ?? '');
      await unmount({ isKilled: false });
      if (isPaid) break;
    }
    if (!current) {
      if (await startAsHost(mode, choice % 2 === 0)) break;
      await waitUntilIdle();
    }
    if (!current) continue;
    const moves = getMoves(mode, current);
    if (!isSheetLocked(mockStore.getState())) {
      current.shownTerms = getShownTerms(mockStore.getState());
    }
    await moves[choice % moves.length]?.();
    if (pause === 'idle') await waitUntilIdle();
    else if (pause > 0) await sleep(pause);
  }

  if (current) await leave(current);
  await waitUntilIdle();
  await unmount({ isKilled: true });

  const paid = charges().map(({ payableId }) => payableId);
  forbid(paid.length > 1, `Charged more than once: ${paid}`);
  for (const { amount, option, payableId, transactionId, type } of getLedger(service)) {
    const shown = shownTerms.get(transactionId) ?? shownTerms.get(undefined);
    const terms = `${amount} by ${option?.id}`;
    forbid(type === 'charge' && !shown?.has(terms), `Charged ${terms}, not as shown`);
    forbid(type === 'cancel' && paid.includes(payableId), `Cancelled the paid ${payableId}`);
    count(`${type}s`);
  }
  expect(violations).toEqual([]);
};

test(
  'an order is paid at most once, whatever the network and the customer do',
  async () => {
    // No shrinking: a run takes about a second and depends on timing.
    await fc.assert(fc.asyncProperty(run, play), { endOnFailure: true, numRuns: RUNS, seed: SEED });

    if (process.env.CHECKOUT_RUNS) process.stdout.write(`${RUNS} runs: ${JSON.stringify(seen)}\n`);
    // Runs that never got as far as a payment would prove nothing.
    expect(seen.charges).toBeGreaterThan(RUNS / 5);
    expect(seen['lost initiations']).toBeGreaterThan(RUNS / 10);
  },
  60_000 + RUNS * 10_000,
);
