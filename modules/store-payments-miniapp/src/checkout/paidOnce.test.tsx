/*
 * Plays random sequences of what customers, the host, banks, the system and the network can do
 * with a basket and two tips, and checks that each is charged at most once and on terms that were
 * shown. Steps act on the current launch, while wrapped network calls and host events record what
 * it sends, receives and reports. Broken rules are collected during a run. At its end the app is
 * left and killed, the ledger is compared with the records, and violations are thrown with the
 * story. The helpers share module state, so runs must follow one another.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import fc from 'fast-check';
import { getCharging, getLedger } from 'lumtor-service';
import {
  isRecord,
  messageName,
  type NetworkClient,
  RepositoryProviderImpl,
  serverErrorOf,
} from 'lumtor-store-core';
import { APPLE_PAY_CANCELLED, hostBridge } from 'lumtor-store-platform';
import { AppState } from 'react-native';
import { defer, finalize, firstValueFrom, race, Subject, switchMap, tap, timer } from 'rxjs';
import { AppRepositoryProviderImpl } from '../AppRepositoryProviderImpl';
import { selectPreferredPaymentOptionId } from '../paymentProfile/paymentProfileSelectors';
import type { configureAppStore, RootState } from '../store';
import { isOver, isPaymentInFlight } from './state/CheckoutOverviewState';
import { initiatePayment } from './state/checkoutOverviewSlice';
import { selectCheckoutData, selectGenericCheckoutData } from './state/checkoutSelectors';
import {
  CART,
  FINAL_EVENTS,
  paths,
  returnToApp,
  sendTip,
  setAppStatus,
  setUpCheckoutTests,
} from './testing/checkoutHarness';
import { getOrderChanges } from './testing/orderChanges';
import { endpoints, type Run, randomRun } from './testing/randomRun';

/**
 * Sets the time limit as well: 16 runs get 60,000 + 16 × 10,000 = 220,000 ms.
 */
const RUNS = Number(process.env.CHECKOUT_RUNS ?? 16);
const SEED = Number(process.env.CHECKOUT_SEED ?? 1);

// To kill the app, and for what the forms above the checkout dispatch.
const mockStores: ReturnType<typeof configureAppStore>[] = [];
// Jest hoists this factory above the imports and lets it refer to outer variables only if their
// names start with `mock`. The real store is still used; the wrapper just keeps a reference to
// each one.
jest.mock('../store', () => ({
  configureAppStore: () => {
    const store = jest.requireActual('../store').configureAppStore();
    mockStores.push(store);
    return store;
  },
}));

const { arrange, decideAtBank, device, host, launch, service } = setUpCheckoutTests();

/** The basket's order, or a tip for one of two drivers. */
type Purchase = 'cart' | 'Sam' | 'Kim';
type Move = () => unknown;
type Step = Run['steps'][number];

/** What the test has seen of one launch, from outside the mini-app. */
interface Launch {
  purchase: Purchase;
  properties: object;
  root: ReturnType<typeof launch>;
  store: ReturnType<typeof configureAppStore>;
  finalEvents: string[];
  paymentsInFlight: number;
  hasInitiated: boolean;
  /**
   * Set when an initiation ends with neither a payment ID nor a server error, so the payment may
   * or may not exist. A status that settles the question clears it.
   */
  isInDoubt: boolean;
  hasSentCompletion: boolean;
  hasOpenedProvider: boolean;
  /** Another root has been above this one. */
  wasCovered: boolean;
  /** The method and the total on the sheet at the customer's latest press. */
  shownTerms?: string;
  /** What the customer can do on a provider's page or sheet that is open. */
  external?: Move[];
  closeExternal?: () => void;
}

/**
 * Undefined between launches. Requests and host events are credited to whatever launch stands
 * here, so it has to be set before a root can send anything.
 */
let current: Launch | undefined;
/**
 * What the host still believes to be unpaid; the first entry is launched next. A success event or
 * a finished order removes an entry.
 */
let unpaid: Purchase[] = [];
/** Whom each tip is for, by its id. */
const drivers = new Map<string, Purchase>();
/** The customer can go back to these later, also after the app was killed. */
let bankPages: unknown[] = [];
let returnLinks: string[] = [];

/** Every request in flight ends with it. */
let connection = new Subject<never>();
let latency = 0;
/** Of all launches, since requests outlive the root that sent them. */
let paymentsInFlight = 0;
let otherRequestsInFlight = 0;

/** Paths. Since their payment was sent, the app has neither read these tips nor reported them paid. */
const uncheckedTips = new Map<Purchase, string>();
/** What the customer saw when paying, by transaction. Lost initiations share one entry. */
const shownTerms = new Map<unknown, Set<string | undefined>>();
/**
 * Collected rather than thrown on the spot, because the checks run inside listeners and
 * observables of the app. `play` throws them together.
 */
let violations: string[] = [];
/** What happened in this run, for the error message. */
let story: string[] = [];
/**
 * Counts over all runs and is not cleared by `play`, unlike the story. The test reads it at the
 * end to prove that the runs reached payments.
 */
const seen: Record<string, number> = {};
const count = (what: string) => {
  seen[what] = (seen[what] ?? 0) + 1;
  story.push(what);
};

const forbid = (condition: unknown, violation: string) => condition && violations.push(violation);
const modeOf = (purchase: Purchase) => (purchase === 'cart' ? 'cart' : 'generic');
/**
 * An ID that no tip was registered under counts as the basket, so a tip has to be in `drivers`
 * before its requests are looked at.
 */
const purchaseOf = (payableId = '') => drivers.get(payableId) ?? 'cart';
/**
 * With tip 42 registered for Sam, `tips/42/checkout` gives `42` and then `Sam`. A path that does
 * not start with `tips/` gives `cart`.
 */
const purchaseAt = (path: string) => purchaseOf(path.match(/^tips\/([^/]+)/)?.[1]);
const charges = (purchase?: Purchase) =>
  getLedger(service).filter(
    ({ payableId, type }) => type === 'charge' && (!purchase || purchaseOf(payableId) === purchase),
  );

/** Not inside `act`, which would hold back every render until it ends. */
const sleep = async (ms: number) => {
  // Waits in slices of 5 ms and at least once: 30 takes seven slices, 0 takes one. The slices give
  // renders and promises room to run in between.
  for (let slept = 0; slept <= ms; slept += 5) await new Promise((wake) => setTimeout(wake, 5));
};

/** The service goes on with what it has received. */
const endConnection = (end: (connection: Subject<never>) => void) => {
  // The new subject is in place before the old one ends, so a request sent in reaction to the
  // failure uses the new connection instead of failing with the old.
  const ended = connection;
  connection = new Subject();
  end(ended);
};

/**
 * The error has a request but no response, as Axios reports a network failure, so the app cannot
 * tell whether the service acted on what it got.
 */
const loseConnection = () =>
  endConnection((lost) =>
    lost.error(new AxiosError('Network Error', 'ERR_NETWORK', undefined, {})),
  );

const unmount = async () => {
  if (!current) return;
  const { finalEvents, root } = current;
  root.unmount();
  // What was sent reaches the service before the host can ask it anything.
  await sleep(30);
  // Cleared only after the wait, so that requests and final events set off by the unmounting still
  // count for this launch.
  current = undefined;
  forbid(finalEvents.length > 1, `Rule 1: final events ${finalEvents}`);
};

const isAway = () => AppState.currentState !== 'active';

/** For another app, such as the browser with a bank's page. */
const leaveApp = () => {
  count('departures');
  setAppStatus('background');
};

/** Only the device's storage survives, as it is now. */
const killApp = async () => {
  const disk = AsyncStorage as unknown as { __INTERNAL_MOCK_STORAGE__: object };
  // Copied before anything is stopped or unmounted and put back at the very end, so that writes
  // made on the way down do not reach the next start.
  const stored = { ...disk.__INTERNAL_MOCK_STORAGE__ };
  // `splice(0)` empties the list, so a store is stopped once and a later kill does not touch it
  // again.
  for (const store of mockStores.splice(0)) store.stop();
  // Completes instead of failing: a dead app gets neither a response nor an error, so no error
  // handler should run.
  endConnection((cut) => cut.complete());
  Object.assign(AppRepositoryProviderImpl, { instance: undefined });
  count('kills');
  await unmount();
  setAppStatus('active');
  disk.__INTERNAL_MOCK_STORAGE__ = stored;
};

const mount = (purchase: Purchase, properties: object, hasSentCompletion = false) => {
  const flags = {
    hasInitiated: false,
    hasOpenedProvider: false,
    hasSentCompletion,
    isInDoubt: false,
    wasCovered: false,
  };
  // Placeholders, because `launch` may already send requests or emit events that read `current`.
  // The real root and store are filled in straight afterwards.
  const mounted = { root: undefined as never, store: undefined as never };
  current = { ...flags, ...mounted, purchase, properties, finalEvents: [], paymentsInFlight: 0 };
  current.root = launch(properties);
  // The newest store is taken to be this root's own, which relies on `launch` creating one through
  // the mocked factory.
  current.store = mockStores.at(-1) as Launch['store'];
  count('launches');
};

const launchTip = async (driver: Purchase) => {
  const tip = await sendTip().catch(() => undefined);
  // A tip that could not be sent leads to no launch, and the step ends without a checkout.
  if (!tip) return;
  // Registered before mounting, so that the first request is already credited to the right driver.
  // In `tips/42/checkout` the ID is the second part, `42`.
  drivers.set(String(tip.checkoutConfigUrl.split('/')[1]), driver);
  mount(driver, { ...tip, consumerData: { runnerFirstName: driver } });
};

/** The host's duty before a start or resume. */
const startAsHost = async (purchase: Purchase, isNewOrder: boolean) => {
  // A tip is launched as a new one each time. For the basket, the stored order is looked up first:
  // with an unreadable status nothing is launched, and a finished order is taken off the unpaid
  // list and its stored data reset.
  if (purchase !== 'cart') return launchTip(purchase);
  const { orderId } = (await host.request('checkoutStateData')) as { orderId?: string };
  if (orderId) {
    const { networkClient } = RepositoryProviderImpl.getInstance();
    const response = await firstValueFrom(
      networkClient.get(`cart/checkout/order/${orderId}/status`),
    ).catch(() => undefined);
    if (!isRecord(response)) return;
    if (response.checkoutStatus === 'FINISHED') {
      unpaid = unpaid.filter((other) => other !== 'cart');
      return host.request('resetCheckoutStateData');
    }
  }
  // Resumes only if an order is stored and the step does not ask for a new one.
  mount('cart', orderId && !isNewOrder ? { state: 'CHECKOUT_INIT_RESUME' } : CART);
};

const returnFromBank = async (link: string) => {
  setAppStatus('active');
  const isGeneric = await host.request('hasOngoingGenericCheckout');
  await unmount();
  count('returns from the bank');
  const isCompletion = link.includes('complete-payment');
  if (isGeneric) {
    const { checkoutRepository } = AppRepositoryProviderImpl.getInstance();
    const config = await firstValueFrom(checkoutRepository.retrieveCheckoutConfig());
    const driver = purchaseAt(config?.checkoutConfigUrl ?? '');
    // Starting with a completion link already counts as having sent the completion, so Rule 4
    // forbids any initiation or cancellation from the first request on.
    mount(driver, { state: 'CHECKOUT_COMPLETION', deeplink: link }, isCompletion);
  } else mount('cart', { state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl: link }, true);
};

const openBankPage = (url: unknown, close: () => void) => {
  // Kept because the page can outlive the launch: by the time it closes, `current` may be another
  // one.
  const own = current;
  if (!own) return;
  forbid(isAway(), 'A page was opened while the customer was away');
  own.hasOpenedProvider = true;
  bankPages.push(url);
  own.closeExternal = () => {
    own.external = undefined;
    close();
  };
  const returnWith =
    (decision: 'pay' | 'cancel' | 'fail', isKilled = false) =>
    async () => {
      const link = await decideAtBank(url, decision);
      returnLinks.push(link);
      // The bank has decided by now, so the link reaches an app that knows only what is on the
      // disk.
      if (isKilled) await killApp();
      await returnFromBank(link);
    };
  // The bank has the money, but no link comes back. In the in-app browser the app sees just a
  // cancelled page, although the purchase is paid.
  const payWithoutReturning = async () => {
    await decideAtBank(url, 'pay', true);
    own.closeExternal?.();
  };
  // Repeated entries are weights. Four of the seven moves pay, and three of those also bring the
  // customer back with a link.
  own.external = [
    returnWith('pay'),
    returnWith('pay'),
    returnWith('pay', true),
    returnWith('cancel'),
    returnWith('fail'),
    payWithoutReturning,
    own.closeExternal,
  ];
};

const scriptDevice = () => {
  // Can only resolve with `cancel`, since a real return comes in as a link through
  // `returnFromBank`. Until the page is closed the promise stays pending.
  device.openBrowser.mockImplementation(
    (url) => new Promise((resolve) => openBankPage(url, () => resolve('cancel'))),
  );
  device.requestApplePay.mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        const own = current as Launch;
        forbid(isAway(), 'Apple Pay was opened while the customer was away');
        // Takes the sheet's moves away before answering, so that a sheet that is closed cannot be
        // answered a second time.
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

/**
 * Only the end of the path counts, so `tips/42/initiate` matches, while `tips/42/checkout` is
 * neither an initiation nor a completion.
 */
const isInitiation = (path: string) => /initiate(_payment)?$/.test(path);
const isCompletion = (path: string) => /complete(-payment)?$|confirm$/.test(path);

/** The rules are those of the README. */
const checkRequest = (own: Launch, path: string) => {
  // Reading a status or completing a payment is allowed at any time; the rules below restrict only
  // initiations and cancellations.
  if (!isInitiation(path) && path !== paths.cancel) return;
  forbid(own.finalEvents.length > 0, `Rule 1: ${path} after the final event`);
  forbid(own.paymentsInFlight > 0, `Rule 2: ${path} during a payment`);
  forbid(own.isInDoubt, `Rule 3: ${path} while in doubt`);
  forbid(path === paths.cancel && own.hasOpenedProvider, 'Rule 3: cancel after the provider');
  forbid(own.hasSentCompletion, `Rule 4: ${path} after a completion or confirmation`);
};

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
  const purchase = purchaseAt(path);
  if (path === uncheckedTips.get(purchase)) uncheckedTips.delete(purchase);
  if (isInitiation(path)) {
    // Adds to what was shown before for the same transaction, as a repeated initiation may carry
    // other terms. `new Set(undefined)` is empty, so the first one needs no special case.
    shownTerms.set(transactionId, new Set(shownTerms.get(transactionId)).add(shown));
    // A server error is a definite answer, so the tip needs no further look. Without an error of
    // that kind and without a payment ID, the outcome is unknown.
    if (serverErrorOf(error)) uncheckedTips.delete(purchase);
    else if (!paymentId) {
      own.isInDoubt = true;
      count('lost initiations');
    }
  }
  // What settles the doubt differs: `ONGOING` for a tip, `FAILED` for the basket's order.
  if (checkoutStatus === (path.startsWith('tips/') ? 'ONGOING' : 'FAILED')) own.isInDoubt = false;
};

const watchRequests = (client: NetworkClient, method: 'delete' | 'get' | 'post' | 'put') => {
  // Bound before the spy replaces the method; otherwise the wrapper would call itself without end.
  const send: NetworkClient['get'] = client[method].bind(client);
  jest.spyOn(client, method).mockImplementation((...args: Parameters<typeof send>) =>
    defer(() => {
      // Inside `defer`, so a request is recorded when it is subscribed to and really goes out, and
      // again on each new subscription.
      const [path, body, headers, timeout] = args;
      // A launch that was replaced still confirms the order that it has paid.
      const own = path.endsWith('confirm') && !current?.hasInitiated ? undefined : current;
      // Read now, because the customer may have looked at other terms by the time the response
      // arrives.
      const shown = own?.shownTerms;
      const payments = isInitiation(path) || isCompletion(path) ? 1 : 0;
      paymentsInFlight += payments;
      otherRequestsInFlight += 1 - payments;
      story.push(`  ${method} ${path}`);
      if (payments > 0 && path.startsWith('tips/')) {
        // Turns `tips/42/initiate` into `tips/42/checkout`, the path that the app has to read
        // before it may report anything but a success.
        uncheckedTips.set(purchaseAt(path), path.replace(/\w+$/, 'checkout'));
      }
      if (own) {
        // Has to run before the counters change; otherwise each initiation would be seen as
        // running during a payment, namely its own.
        checkRequest(own, path);
        own.hasInitiated ||= isInitiation(path);
        own.paymentsInFlight += payments;
        own.hasSentCompletion ||= isCompletion(path);
      }
      // `finalize` also runs after a response or an error, so the flag keeps the counters from
      // going down twice. If it comes first, the request was cut off and counts as unanswered.
      let hasEnded = false;
      const end = (body?: unknown, error?: unknown) => {
        if (hasEnded) return;
        hasEnded = true;
        paymentsInFlight -= payments;
        otherRequestsInFlight -= 1 - payments;
        story.push(`  ${isRecord(body) ? 'response to' : 'no response to'} ${path}`);
        if (!own) return;
        own.paymentsInFlight -= payments;
        observeResponse(own, path, shown, body, error);
      };
      // Only initiations wait for the latency. If the connection ends during that wait, the
      // request never reaches the service; if it ends later, the service may still charge.
      const response$ = timer(isInitiation(path) ? latency : 0).pipe(
        switchMap(() => send(path, body, headers, timeout)),
      );
      return race(response$, connection).pipe(
        tap({ next: (response) => end(response), error: (error) => end(undefined, error) }),
        finalize(end),
      );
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
  // Here the host opens the page outside the in-app browser, so closing it means coming back to
  // the app.
  listen('openUrl', (url) => openBankPage(url, returnToApp));
  for (const event of FINAL_EVENTS) {
    listen(event, (data) => {
      count(event);
      if (!current) return;
      const { finalEvents } = current;
      finalEvents.push(event);
      forbid(current.paymentsInFlight, `Rule 2: ${event} during a payment`);
      if (/success/i.test(event)) {
        const { purchase } = current;
        // `Object(undefined)` is an empty object, so an event without consumer data falls back to
        // `cart`. For tips the name is the driver that `launchTip` passed in.
        const { runnerFirstName = 'cart' } = Object(Object(data).consumerData);
        unpaid = unpaid.filter((other) => other !== purchase);
        uncheckedTips.delete(purchase);
        forbid(
          runnerFirstName !== purchase,
          `${event} for ${runnerFirstName}, not for ${purchase}`,
        );
        forbid(charges(purchase).length === 0, `${event} for the unpaid purchase ${purchase}`);
      } else {
        // Any final event other than a success tells the host that the tip is not paid, which the
        // app may say only after checking.
        const uncheckedTip = uncheckedTips.get(current.purchase);
        forbid(uncheckedTip, `Rule 7: ${event} without a look at ${uncheckedTip}`);
      }
    });
  }
});

/**
 * Gives one move for each matching element on the screen and none if nothing matches, so the lists
 * of moves contain only what can be pressed now.
 */
const presses = (...testIDs: string[]): Move[] =>
  testIDs.flatMap((testID) =>
    screen.queryAllByTestId(testID).map((element) => () => {
      story.push(`press ${testID}`);
      fireEvent.press(element);
    }),
  );

/** Or until only charges that are held back keep the app waiting. */
const waitUntilIdle = async () => {
  // While away, only payments that are not held back count as busy. In front, other requests keep
  // it waiting, and so does the loading text as long as no final event has come.
  const isBusy = () => {
    if (isAway()) return paymentsInFlight > 0 && !getCharging(service).isHeld;
    if (otherRequestsInFlight > 0) return true;
    if (paymentsInFlight > 0) return !getCharging(service).isHeld;
    return current?.finalEvents.length === 0 && !!screen.queryByText('One moment, please...');
  };
  const deadline = Date.now() + 20_000;
  // Sleeps before the first check, so that a request set off by the last press has time to start.
  // After 20 seconds it gives up without an error.
  do await sleep(10);
  while (isBusy() && Date.now() < deadline);
};

/** No app could prevent a charge that happens between its look at the status and this arrival. */
const letInitiationArrive = async () => {
  if (paymentsInFlight + otherRequestsInFlight === 0) return;
  await waitUntilIdle();
  // An initiation may spend the whole latency before it is sent; the 30 ms on top let the service
  // handle it.
  await sleep(latency + 30);
};

const isSheetLocked = ({ checkoutOverview }: RootState) =>
  isPaymentInFlight(checkoutOverview) ||
  checkoutOverview.checkoutStatusRetrieval.state === 'pending';

const getShownTerms = (state: RootState) => {
  const total =
    selectCheckoutData(state)?.totalPriceInCents ?? selectGenericCheckoutData(state)?.amountInCents;
  // For example `1250 by card`, if that is the option's ID. `play` builds the same text from the
  // ledger, so both formats have to stay alike.
  return `${total} by ${selectPreferredPaymentOptionId(state)}`;
};

const lookAtSheet = (own: Launch) => {
  const state = own.store.getState();
  // While the sheet is locked the earlier terms stand, since they are the ones that the customer
  // agreed to.
  if (!isSheetLocked(state)) own.shownTerms = getShownTerms(state);
  story.push(`${own.purchase} checkout, shows ${own.shownTerms}`);
};

/**
 * Wraps around, so any whole number from zero up will do: choice 7 out of three values gives index
 * 1. The list must not be empty.
 */
const pick = <Value,>(values: readonly Value[], choice: number) =>
  values[choice % values.length] as Value;

/** In a form that may have been open since before Pay, and is left before the response arrives. */
const changeOrder = ({ store }: Launch, choice: number) =>
  act(() => {
    count('changes of the order');
    // One change can take several actions, dispatched in order within a single `act`.
    for (const action of pick(getOrderChanges(store.getState()), choice)) store.dispatch(action);
  });

/** What the customer, the system or the network can do next. */
const getMoves = (own: Launch, { choice, isUnusual }: Step): Move[] => {
  // The order of the cases is the order of what covers what: away from the app nothing can be
  // pressed, then come an open page or sheet, a running payment, a dialog and finally Pay. Unusual
  // steps skip all but the first case and take the list at the end.
  const pay = presses('Checkout.Details.CheckoutButton');
  const answers = [
    ...presses('ConfirmationDialog.Button1', 'ConfirmationDialog.Button2'),
    ...presses('ConfirmationDialog.Button2', 'Generic.Action.CloseScreen'),
    ...screen.queryAllByText('Yes').map((button) => () => fireEvent.press(button)),
  ];
  // Drops the lowest four bits, so that the change is not tied to the number that picks the move:
  // 37 gives 2.
  const change = () => changeOrder(own, choice >> 4);
  if (isAway()) {
    const comeBack = () => setAppStatus('active');
    const payAtBank = bankPages.map((page) => async () => {
      await letInitiationArrive();
      await returnFromBank(await decideAtBank(page, 'pay'));
    });
    return [comeBack, comeBack, killApp, ...payAtBank, ...payAtBank];
  }
  if (!isUnusual) {
    if (own.external) return own.external;
    if (own.paymentsInFlight > 0) {
      return [
        killApp,
        killApp,
        unmount,
        unmount,
        loseConnection,
        change,
        change,
        leaveApp,
        leaveApp,
      ];
    }
    if (answers.length > 0) return answers;
    if (pay.length > 0) return pay;
  }
  // Dispatches the initiation without a press, so the state has to hold up even if the button does
  // not guard it.
  const initiate = () => act(() => void own.store.dispatch(initiatePayment(modeOf(own.purchase))));
  return [
    ...presses('BottomSheet.Backdrop'),
    // In a root that was covered, only Pay knows what has been paid above.
    ...pay.flatMap((press) => [press, own.wasCovered ? press : initiate, change, change]),
    killApp,
    unmount,
    ...bankPages.map((page) => async () => {
      await letInitiationArrive();
      return decideAtBank(page, 'pay', true);
    }),
    ...returnLinks.map((link) => () => returnFromBank(link)),
  ];
};

/** Rule 5: a customer who only wants out is always offered something to close. */
const leave = async (own: Launch) => {
  if (isAway()) setAppStatus('active');
  const deadline = Date.now() + 20_000;
  while (own.finalEvents.length === 0 && Date.now() < deadline) {
    // Takes the first one found, dialogs first, because an open dialog lies above the sheet and
    // its backdrop.
    const [close] = presses(
      'ConfirmationDialog.Button1',
      'Generic.Action.CloseScreen',
      'BottomSheet.Backdrop',
    );
    // An open page or sheet of the provider has to go before anything in the checkout can be
    // pressed. If nothing can be closed yet, the loop tries again after 20 ms.
    (own.external ? own.closeExternal : close)?.();
    await sleep(20);
  }
  forbid(own.finalEvents.length === 0, 'Rule 5: the customer cannot leave');
};

const releaseCharges = async () => {
  const charging = getCharging(service);
  if (!charging.isHeld) return;
  // Initiations on their way must arrive while charges are still held, or one could land just
  // after a charge that the app had no chance to see.
  await letInitiationArrive();
  charging.isHeld = false;
  await sleep(10);
};

/** The host keeps the root below, and the customer returns to it. */
const visitAnotherCheckout = async (
  below: Launch,
  { isNewOrder }: Step,
  { isPaid, isSameCheckout }: NonNullable<Step['visit']>,
) => {
  await waitUntilIdle();
  const { checkoutOverview } = below.store.getState();
  const isClosing =
    isOver(checkoutOverview) || checkoutOverview.genericCheckoutInitiation.state === 'error';
  // Only a checkout at rest can be covered: nothing open above it, no payment running, not about
  // to close, and the customer present.
  if (below.external || below.paymentsInFlight > 0 || isClosing || isAway()) return;
  const otherTip = unpaid.find((purchase) => purchase !== 'cart' && purchase !== below.purchase);
  if (!isSameCheckout && !otherTip) return;
  // Frees the slot for the launch above, so that its requests and events are not credited to the
  // root below.
  current = undefined;
  if (!isSameCheckout && otherTip) await launchTip(otherTip);
  else if (below.purchase === 'cart') await startAsHost('cart', isNewOrder);
  else mount(below.purchase, below.properties);
  await waitUntilIdle();

  // The cast undoes TypeScript's narrowing to `undefined` from the assignment above, which does
  // not notice that `mount` sets the variable.
  const above = current as Launch | undefined;
  if (above) {
    count('visits');
    if (isPaid) {
      lookAtSheet(above);
      presses('Checkout.Details.CheckoutButton')[0]?.();
      await waitUntilIdle();
    }
    // Lets a held charge go through before the customer leaves, so the visit ends with the payment
    // settled.
    await releaseCharges();
    await leave(above);
    await unmount();
  }
  below.wasCovered = true;
  current = below;
};

const takeStep = async (step: Step) => {
  // A slow host leaves the finished root mounted, so the step can still act on it and Rule 1 is
  // tested after the final event.
  if (current?.finalEvents.length && !step.isHostSlow) await unmount();
  if (!current) {
    setAppStatus('active');
    // Moves one purchase to the front. From cart, Sam, Kim, choice 4 gives index 1, and the order
    // becomes Sam, cart, Kim.
    if (step.isOtherCheckout) unpaid.unshift(...unpaid.splice(step.choice % unpaid.length, 1));
    const [next] = unpaid;
    if (next) await startAsHost(next, step.isNewOrder);
    await waitUntilIdle();
  }
  if (!current) return;

  const isPaying = current.paymentsInFlight > 0;
  // Releases in two cases: a payment is running and is to be charged soon, or none is running and
  // the step does not ask for that. Holding starts only between payments.
  if (step.isChargedSoon === isPaying) await releaseCharges();
  if (!isPaying && step.isChargeHeld) getCharging(service).isHeld = true;

  if (step.visit) await visitAnotherCheckout(current, step, step.visit);

  const moves = getMoves(current, step);
  // Comes right before the move, so the recorded terms are those on the sheet at the moment of a
  // press.
  lookAtSheet(current);
  await pick(moves, step.choice)();
  // A pause of 0 goes straight to the next step, which lets moves overlap with requests that are
  // still running.
  if (step.pause === 'idle') await waitUntilIdle();
  else if (step.pause > 0) await sleep(step.pause);
};

const play = async ({ outcomes, scenario, steps, ...run }: Run) => {
  // Mocks remember the props they were called with, several megabytes in each run.
  jest.clearAllMocks();
  service.reset();
  service.signInAs('noor@example.com');
  await arrange(scenario);
  scriptDevice();
  device.setConnected(!run.isOffline);
  latency = run.latency;
  unpaid = run.isBasketFirst ? ['cart', 'Sam', 'Kim'] : ['Sam', 'Kim', 'cart'];
  bankPages = [];
  returnLinks = [];
  drivers.clear();
  uncheckedTips.clear();
  shownTerms.clear();
  violations = [];
  story = [];
  // Faults belong to endpoints by position, so `outcomes` has to follow the order of `endpoints`.
  // A missing entry means no faults.
  endpoints.forEach(([method, path], index) => {
    for (const fault of outcomes[index] ?? []) service.misbehave({ method, path, ...fault });
  });

  for (const step of steps) await takeStep(step);
  // Ends each run the same way: held charges go through, the customer gets out, requests settle,
  // and the app is killed so that nothing runs on into the next one.
  await releaseCharges();
  if (current) await leave(current);
  await waitUntilIdle();
  await killApp();

  const paid = charges().map(({ payableId }) => payableId);
  for (const purchase of ['cart', 'Sam', 'Kim'] as const) {
    forbid(charges(purchase).length > 1, `Charged twice for ${purchase}: ${paid}`);
  }
  for (const { amount, option, payableId, transactionId, type } of getLedger(service)) {
    // A transaction whose response was lost is unknown here by ID, so it is compared with the
    // terms shared by all lost initiations.
    const shown = shownTerms.get(transactionId) ?? shownTerms.get(undefined);
    const terms = `${amount} by ${option?.id}`;
    forbid(type === 'charge' && !shown?.has(terms), `Charged ${terms}, not as shown`);
    forbid(type === 'cancel' && paid.includes(payableId), `Cancelled the paid ${payableId}`);
    // Turns `charge` into `charges`, the name under which the test looks it up.
    count(`${type}s`);
  }
  if (violations.length > 0) throw new Error([...violations, ...story].join('\n'));
};

test(
  'a basket and two tips are paid once and as shown, whatever happens to the app and the network',
  async () => {
    // No shrinking: a run takes about a second and depends on timing.
    await fc.assert(fc.asyncProperty(randomRun, play), {
      endOnFailure: true,
      numRuns: RUNS,
      seed: SEED,
    });

    if (process.env.CHECKOUT_RUNS) process.stdout.write(`${RUNS} runs: ${JSON.stringify(seen)}\n`);
    // Runs that never got as far as a payment would prove nothing.
    expect(seen.charges).toBeGreaterThan(RUNS / 5);
    // With 16 runs, this asks for at least two lost initiations, and the check above for at least
    // four charges.
    expect(seen['lost initiations']).toBeGreaterThan(RUNS / 10);
  },
  60_000 + RUNS * 10_000,
);
