import { renderHook } from '@testing-library/react-native';
import {
  CartRepository,
  RepositoryProviderImpl,
  SessionManager,
  type UserSession,
  type ZMLAction,
} from 'lumtor-store-core';
import { Subject } from 'rxjs';
import { useZMLActionHandler, withUniqueOperationId, type ZMLActionDependencies } from '.';
import { MAX_CHAINED_REQUESTS } from './createZMLActionHandler';

const cart = CartRepository.getInstance();
const dependencies = {
  onModifyCart: cart.modifyCart,
  onSetCart: cart.setCart,
} as Partial<ZMLActionDependencies> as ZMLActionDependencies;
const onReload = () => {};
const mount = () => {
  const { result, unmount } = renderHook(() => useZMLActionHandler('v', dependencies, onReload));
  return { handle: result.current, unmount };
};

/** Requests that still wait for their response, oldest first. */
let pending: Subject<unknown>[];
const send = () => {
  const request = new Subject<unknown>();
  pending.push(request);
  return request;
};
const respond = (response: ZMLAction) => pending.shift()?.next(response);
const fail = () => pending.shift()?.error(new Error('Request timeout'));

const repository = RepositoryProviderImpl.getInstance().asyncZMLRepository;
const sendUrlAction = jest.spyOn(repository, 'executeZMLAction').mockImplementation(send);
jest.spyOn(repository, 'executeZMLEndpointAction').mockImplementation(send);
const report = jest.spyOn(console, 'error').mockImplementation();

const signInAs = (userId?: string) =>
  SessionManager.getInstance().setUserSession(userId ? ({ userId } as UserSession) : undefined);

const url: ZMLAction = { actionType: 'URL', path: 'poll' };
const delayed = (action: ZMLAction): ZMLAction => ({ ...action, debounce: { delay: 500 } });
const addMilk = (onNext?: ZMLAction, operationId = 'add'): ZMLAction => ({
  actionType: 'MODIFY_CART',
  operationId,
  operations: [{ type: 'ADD', sellingUnitId: 'milk', quantity: 1, sellingUnitPrice: 100 }],
  onNext,
});
const setMilk = (quantity: number): ZMLAction => ({
  actionType: 'SET_CART',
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
  signInAs();
  signInAs('noor');
});

describe('a failed request', () => {
  it.each<[string, ZMLAction]>([
    ['URL', url],
    ['debounced URL', delayed(url)],
    ['ENDPOINT', { actionType: 'ENDPOINT', method: 'post', url: 'cart' }],
    ['URL behind another action', { actionType: 'RELOAD', onNext: url }],
  ])('rolls back the cart modification that a %s action follows', (_, request) => {
    const { handle } = mount();
    handle(setMilk(2));
    handle(addMilk(request));
    handle(addMilk(request));
    jest.advanceTimersByTime(500);
    expect(milk()).toBe(4);
    fail();
    expect(milk()).toBe(2);
  });

  it('leaves the cart alone when it follows no modification', () => {
    const { handle } = mount();
    handle(url);
    handle(addMilk(url));
    fail();
    expect(milk()).toBe(1);
  });
});

describe('after the customer changes', () => {
  it("drops the earlier customer's cart, and ignores the failure of their request", () => {
    const { handle } = mount();
    handle(addMilk(url));
    handle(addMilk(url));
    signInAs('sam');
    respond(setMilk(7));
    expect(milk()).toBe(0);
    handle(addMilk(url));
    fail();
    expect(milk()).toBe(1);
  });

  it('does not send a debounced cart change', () => {
    mount().handle(addMilk(delayed(url)));
    signInAs('sam');
    jest.advanceTimersByTime(500);
    expect(pending).toHaveLength(0);
  });
});

describe('responses that trigger requests', () => {
  it.each<[string, ZMLAction]>([
    ['repeats its action', url],
    ["has a debounce, which a response's own action ignores", delayed(url)],
    ['starts two requests', { ...url, onNext: url }],
  ])('stop and report when each response %s', (_, response) => {
    mount().handle(url);
    for (let round = 0; round < 200; round++) respond(response);
    expect(sendUrlAction).toHaveBeenCalledTimes(1 + MAX_CHAINED_REQUESTS);
    expect(String(report.mock.lastCall)).toContain('loop');
  });

  it('keep polling with a delay until the view unmounts', () => {
    const { handle, unmount } = mount();
    const poll = () => {
      respond({ actionType: 'RELOAD', onNext: delayed(url) });
      jest.advanceTimersByTime(500);
    };
    handle(url);
    for (let round = 0; round < 50; round++) poll();
    expect(pending).toHaveLength(1);
    unmount();
    poll();
    expect(pending).toHaveLength(0);
    expect(report).not.toHaveBeenCalled();
  });
});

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
  const { handle } = mount();
  const action = build({ ...url, payload: { operationId: 'burst' } });
  for (let press = 0; press < 3; press++) handle(action);
  jest.advanceTimersByTime(500);
  expect(sendUrlAction).toHaveBeenCalledTimes(1);
});

it('withUniqueOperationId numbers repeats in follow-ups too, and keeps functions', () => {
  const callback = () => {};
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
  expect([1, 2, 3].map(() => withUniqueOperationId(action))).toEqual(
    ['id', 'id-2', 'id-3'].map(build),
  );
  expect(action).toEqual(build('id'));
});
