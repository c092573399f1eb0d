/*
 * Drives the handler that `useZMLActionHandler` returns, with the real cart repository behind it
 * and a hand-made network. The two repository calls that send requests are replaced by `send`,
 * which queues an open Subject, so a test decides with `respond` or `fail` when the oldest request
 * ends and how. In between, the quantity of milk in the cart shows which presses still count. The
 * cart and session are singletons that outlive a test, and timers are fake, so debounces and toast
 * times pass only when a test advances them.
 */
import { renderHook } from '@testing-library/react-native';
import {
  CartRepository,
  LumtorError,
  RepositoryProviderImpl,
  requestCancelled,
  SessionManager,
  type UserSession,
  type ZMLAction,
} from 'lumtor-store-core';
import { Subject } from 'rxjs';
import { useZMLActionHandler, withUniqueOperationId, type ZMLActionDependencies } from '.';
import { MAX_CHAINED_REQUESTS } from './createZMLActionHandler';

const cart = CartRepository.getInstance();
const onOpenDeeplink = jest.fn();
const onRefresh = jest.fn();
const onShowToast = jest.fn();
const dependencies = {
  onOpenDeeplink,
  onRefresh,
  onShowToast,
  onModifyCart: cart.modifyCart,
  onSetCart: cart.setCart,
} as Partial<ZMLActionDependencies> as ZMLActionDependencies;
/**
 * Kept outside `mount`, because the hook makes a new handler with empty debounce state whenever
 * this reference changes.
 */
const onReload = () => {};
const mount = () => {
  const { result, unmount } = renderHook(() => useZMLActionHandler('v', dependencies, onReload));
  // The handler is read once, so a test can go on calling it after `unmount`.
  return { handle: result.current, unmount };
};

/** Requests that still wait for their response, oldest first. */
let pending: Subject<unknown>[];
const send = () => {
  const request = new Subject<unknown>();
  pending.push(request);
  return request;
};
/**
 * Emits a value without completing the request. With nothing pending it does nothing, which the
 * tests with many rounds rely on.
 */
const respond = (response: ZMLAction) => pending.shift()?.next(response);
/**
 * Ends the oldest request with an error, by default the one that stands for a request without a
 * response.
 */
const fail = (error: unknown = requestCancelled) => pending.shift()?.error(error);

const repository = RepositoryProviderImpl.getInstance().asyncZMLRepository;
/**
 * Set up once for all tests: `clearAllMocks` forgets the calls but keeps these implementations.
 */
const sendUrlAction = jest.spyOn(repository, 'executeZMLAction').mockImplementation(send);
jest.spyOn(repository, 'executeZMLEndpointAction').mockImplementation(send);
/**
 * Keeps expected reports out of the test output and lets tests look at them.
 */
const report = jest.spyOn(console, 'error').mockImplementation();

const signInAs = (userId?: string) =>
  SessionManager.getInstance().setUserSession(userId ? ({ userId } as UserSession) : undefined);

const url: ZMLAction = { actionType: 'URL', path: 'poll' };
/**
 * The debounce has no key, so the handler itself must tell which presses belong together.
 */
const delayed = (action: ZMLAction): ZMLAction => ({ ...action, debounce: { delay: 500 } });
const addMilk = (onNext?: ZMLAction, operationId = 'add'): ZMLAction => ({
  actionType: 'MODIFY_CART',
  operationId,
  operations: [{ type: 'ADD', sellingUnitId: 'milk', quantity: 1, sellingUnitPrice: 100 }],
  onNext,
});
/**
 * The server's cart as a whole. With an `operationId` it also says up to which press that cart
 * counts.
 */
const setMilk = (quantity: number, operationId?: string): ZMLAction => ({
  actionType: 'SET_CART',
  operationId,
  cart: {
    sellingUnits: { milk: { quantity, availabilityStatus: { type: 'AVAILABLE' } } },
    sellingUnitsTotalPrice: 100 * quantity,
  },
});
const milk = () => cart.getSellingUnitQuantity('milk');

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  pending = [];
  // Signing out first makes the next line a change of customer even if the last test ended as the
  // same one, and such a change empties the cart.
  signInAs();
  signInAs('noor');
});

describe('a failed request', () => {
  it.each<[string, ZMLAction]>([
    ['URL', url],
    ['ENDPOINT', { actionType: 'ENDPOINT', method: 'post', url: 'cart' }],
    ['URL behind another action', { actionType: 'RELOAD', onNext: url }],
  ])('takes back only the cart modification that its %s action follows', (_, request) => {
    // The server's 2 and three presses make 5. Losing the first leaves 4. The server then answers
    // 3 for the second, and the third press, still open, comes on top: 4. When that one fails too,
    // the server's 3 remains.
    const { handle } = mount();
    handle(setMilk(2));
    handle(addMilk(request, 'first'));
    handle(addMilk(request, 'second'));
    handle(addMilk(request, 'third'));
    fail();
    expect(milk()).toBe(4);
    respond(setMilk(3, 'second'));
    expect(milk()).toBe(4);
    fail();
    expect(milk()).toBe(3);
  });

  it('leaves the cart alone when it follows no modification', () => {
    const { handle } = mount();
    // The bare request is the oldest, so `fail` ends that one, and the milk of the later press
    // must stay.
    handle(url);
    handle(addMilk(url));
    fail();
    expect(milk()).toBe(1);
    expect(onShowToast).not.toHaveBeenCalled();
    expect(onRefresh).not.toHaveBeenCalled();
  });

  // The last column lists the expected refreshes. A 409 is the server's own refusal, so its cart
  // did not change; after a 502 or no response at all the change may still have been made, and
  // only the server's cart can tell.
  it.each<[string, unknown, unknown[][]]>([
    ['was refused', { message: '', response: { status: 409 } }, []],
    ['got no response', requestCancelled, [['v', 'CART', {}]]],
    [
      'got a response from a proxy',
      { message: '', response: { status: 502 } },
      [['v', 'CART', {}]],
    ],
  ])(
    "shows a toast, and asks for the host's cart if it may have succeeded: it %s",
    (_, error, refreshes) => {
      mount().handle(addMilk(url));
      fail(error);
      expect(onShowToast.mock.calls).toEqual([['v', LumtorError.generic.getMessage(), 5]]);
      expect(onRefresh.mock.calls).toEqual(refreshes);
    },
  );

  it('passes on why the server refused each press', () => {
    const { handle } = mount();
    // The third reason repeats the first with no time passing in between, and must still get a
    // toast of its own.
    const reasons = ['Uitverkocht', 'Maximaal 2', 'Uitverkocht'];
    for (const reason of reasons) {
      // The toast takes this text from the details, not the general `message` beside it.
      const details = { localized_message: reason };
      const error = { code: 'CONFLICT', message: 'Refused', details };
      handle(addMilk(url));
      fail({ message: '', response: { status: 409, data: { error } } });
    }
    expect(onShowToast.mock.calls).toEqual(reasons.map((reason) => ['v', reason, 5]));
  });

  it('shares its toast with other presses that fail for the same reason', () => {
    const { handle } = mount();
    // All three presses are sent before the first one fails, so the same failure arrives three
    // times and gives one toast.
    for (let press = 0; press < 3; press++) handle(addMilk(url));
    for (let press = 0; press < 3; press++) fail();
    expect(onShowToast).toHaveBeenCalledTimes(1);
    // After these 5000 ms the same reason counts as news again.
    jest.advanceTimersByTime(5000);
    handle(addMilk(url));
    fail();
    expect(onShowToast).toHaveBeenCalledTimes(2);
  });

  it('shows no toast when a newer cart has long replaced the modification', () => {
    const { handle } = mount();
    handle(addMilk(url));
    jest.advanceTimersByTime(5000);
    // This cart names no operation. The milk must stay at 1 when the old request fails, not drop
    // to 0, and the customer hears nothing of it.
    handle(setMilk(1));
    fail();
    expect(milk()).toBe(1);
    expect(onShowToast).not.toHaveBeenCalled();
  });
});

describe('a debounced request', () => {
  const press = (handle: (action: ZMLAction) => void) => {
    handle(setMilk(2));
    // Both presses show in the cart at once, 2 + 1 + 1 = 4, while their requests merge into one
    // that leaves after 500 ms.
    handle(addMilk(delayed(url), 'first'));
    handle(addMilk(delayed(url), 'second'));
    jest.advanceTimersByTime(500);
    expect(milk()).toBe(4);
  };

  it('takes back every press that it stands for when it fails', () => {
    press(mount().handle);
    // One failure takes back both presses, from 4 to the server's 2.
    fail();
    expect(milk()).toBe(2);
  });

  it('confirms every press that it stands for', () => {
    press(mount().handle);
    // The answer names only the second press, yet the first is settled with it. Were it still
    // open, it would be added to the server's 3 and give 4.
    respond(setMilk(3, 'second'));
    expect(milk()).toBe(3);
  });
});

describe('after the customer changes', () => {
  it("starts from an empty cart, whatever becomes of the earlier customer's request", () => {
    const { handle } = mount();
    handle(addMilk(url));
    signInAs('sam');
    expect(milk()).toBe(0);
    handle(addMilk(url));
    // Ends the earlier customer's request, the oldest one. The new customer's press is still open,
    // so the milk stays at 1.
    fail();
    expect(milk()).toBe(1);
  });

  it.each<[string, ZMLAction]>([
    ['cart change', addMilk(delayed(url))],
    ['link', { actionType: 'OPEN', target: 'app://orders', debounce: { delay: 500 } }],
  ])('drops a debounced %s', (_, action) => {
    mount().handle(action);
    signInAs('sam');
    // The delay runs out under the new customer, and neither a request nor a link may come of it.
    jest.advanceTimersByTime(500);
    expect(pending).toHaveLength(0);
    expect(onOpenDeeplink).not.toHaveBeenCalled();
  });
});

describe('responses that trigger requests', () => {
  it.each<[string, ZMLAction]>([
    ['repeats its action', url],
    ["has a debounce, which a response's own action ignores", delayed(url)],
    ['starts two requests', { ...url, onNext: url }],
  ])('stop and report when each response %s', (_, response) => {
    mount().handle(url);
    // Each response starts at least one new request until the limit is reached; after that the
    // remaining rounds find nothing pending. `MAX_CHAINED_REQUESTS` must stay below 200 for this
    // loop to reach it. The last case starts two requests per response but shares the one limit.
    for (let round = 0; round < 200; round++) respond(response);
    expect(sendUrlAction).toHaveBeenCalledTimes(1 + MAX_CHAINED_REQUESTS);
    // `lastCall` is the list of arguments, so the word may be in any of them.
    expect(String(report.mock.lastCall)).toContain('loop');
  });

  it('keep polling with a delay until the view unmounts', () => {
    const { handle, unmount } = mount();
    const poll = () => {
      // The delay sits on the follow-up, because a debounce on the response's own action is
      // ignored.
      respond({ actionType: 'RELOAD', onNext: delayed(url) });
      jest.advanceTimersByTime(500);
    };
    handle(url);
    for (let round = 0; round < 50; round++) poll();
    // Each round leaves exactly one open request, and 50 delayed rounds are not reported as a
    // loop.
    expect(pending).toHaveLength(1);
    unmount();
    // The request that was open at unmount still gets its response, but the follow-up is no longer
    // sent.
    poll();
    expect(pending).toHaveLength(0);
    expect(report).not.toHaveBeenCalled();
  });
});

// Unmounting stops polling but not a press: what the customer asked for before leaving still
// reaches the server.
it('still sends a debounced press after unmount, and applies its response', () => {
  const { handle, unmount } = mount();
  handle(delayed(url));
  unmount();
  jest.advanceTimersByTime(500);
  respond(setMilk(3));
  expect(milk()).toBe(3);
});

it.each<[string, (request: ZMLAction) => ZMLAction]>([
  ['its request', (request) => addMilk(delayed(request), 'burst')],
  ['the modification', (request) => delayed(addMilk(request, 'burst'))],
  [
    'an earlier action',
    (request) => delayed({ actionType: 'RELOAD', onNext: addMilk(request, 'burst') }),
  ],
])('sends only the last press of a burst when %s has a debounce without a key', (_, build) => {
  // The hook gives each press its own operation id, so the three actions differ when they reach
  // the debounce. They must still count as the same press, or three requests would leave.
  const { handle } = mount();
  const action = build({ ...url, payload: { operationId: 'burst' } });
  for (let press = 0; press < 3; press++) handle(action);
  jest.advanceTimersByTime(500);
  expect(sendUrlAction).toHaveBeenCalledTimes(1);
});

it('withUniqueOperationId numbers repeats in follow-ups too, and keeps functions', () => {
  const callback = () => {};
  // Builds the expected result for a given id. The id changes in the cart change, in the payload
  // and in the nested `operation_id`, while the other id `x` and the text under `of` stay as they
  // are.
  const build = (id: string): ZMLAction => ({
    actionType: 'CALLBACK',
    callback,
    onNext: addMilk(
      {
        ...url,
        payload: { operationId: id, items: [{ operation_id: id }, { operationId: 'x' }], of: 'id' },
        onNext: { actionType: 'CALLBACK', callback },
      },
      id,
    ),
  });
  const action = build('id');
  // The first use keeps its id and repeats get a number from 2 on. Functions are equal only by
  // reference, so a copied or dropped callback would fail here.
  expect([1, 2, 3].map(() => withUniqueOperationId(action))).toEqual(
    ['id', 'id-2', 'id-3'].map(build),
  );
  // The action passed in must not be altered, as a view hands over the same object at each press.
  expect(action).toEqual(build('id'));
});
