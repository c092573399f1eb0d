/*
 * Renders a one-button document around an action, presses the button, and checks what comes out:
 * events recorded in `hostEvents`, quantities in the shared `CartRepository`, or the loading
 * overlay. One test service runs for the whole suite and is reset and signed in again before each
 * test. The cart tests each use their own unit id, since the setup here makes no call on the cart.
 * State that must change within the press is read without awaiting; later effects are awaited with
 * `flushBridge` or `waitFor`.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CartRepository, type ZMLAction } from 'lumtor-store-core';
import { startTestService, type TestService } from 'lumtor-store-testing';
import { ActivityIndicator } from 'react-native';
import { recordHostEvents } from '../testing/recordHostEvents';
import { ZMLView } from './ZMLView';

const hostEvents = recordHostEvents();
let service: TestService;
beforeAll(async () => {
  service = await startTestService();
});
beforeEach(() => {
  // Emptied in place, because this one array is held for the whole suite.
  hostEvents.splice(0);
  service.reset();
  service.signInAs('noor@example.com');
});
afterAll(() => service.close());

/**
 * The keys are already camelCase and the document is an object, so `parseDocument` passes it
 * through without conversion.
 */
const documentWith = (onPress: ZMLAction) => ({
  zmlVersion: '0.5.0',
  component: { type: 'TEXT_BUTTON', title: 'Press', onPress },
});
const show = (onPress: ZMLAction) => render(<ZMLView viewId="v" zml={documentWith(onPress)} />);
const press = () => fireEvent.press(screen.getByText('Press'));
/**
 * The timer fires in a later task, after promise callbacks that are already pending, and `act`
 * applies the state updates they cause.
 */
const flushBridge = () => act(() => new Promise((resolve) => setTimeout(resolve)));
/**
 * The `queryAll` variant returns an empty array when there is no spinner, so the helper can check
 * for absence as well as presence.
 */
const isLoading = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0;

// Each row pairs an action with the single event it must emit. Only part of an action crosses the
// bridge: `method` and `popCount` are absent from the expected payloads. RELOAD ends in the error
// toast, whose translated text just has to contain a word character; 5 is `toastDuration` in
// `ZMLView`.
it.each<[ZMLAction, unknown[]]>([
  [
    { actionType: 'OPEN', target: 'store/home', method: 'REPLACE' },
    ['openTarget', { viewId: 'v', target: 'store/home' }],
  ],
  [
    { actionType: 'CLOSE', target: 'store/home', intention: 'BACK', popCount: 2 },
    ['close', { viewId: 'v', intention: 'BACK', target: 'store/home' }],
  ],
  [{ actionType: 'RELOAD' }, ['showToast', { message: expect.stringMatching(/\w/), duration: 5 }]],
])('emits the host event for %j', async (action, message) => {
  show(action);
  press();
  await flushBridge();
  expect(hostEvents).toEqual([message]);
});

it('updates the cart optimistically', async () => {
  const unit = { sellingUnitId: 'milk', quantity: 2, sellingUnitPrice: 119 };
  show({ actionType: 'MODIFY_CART', operations: [{ type: 'ADD', ...unit }], operationId: '1' });
  press();
  // Read straight after the press with no await, so the 2 can only come from the local update.
  expect(CartRepository.getInstance().getSellingUnitQuantity('milk')).toBe(2);
  await flushBridge();
});

it('counts each press of a burst, locally and on the server', async () => {
  const cart = CartRepository.getInstance();
  // Starts from an empty cart with a total of 0. The three local prices of 1 add up to 3, so a
  // total above 3 later on shows that the server's prices have arrived.
  cart.setCart({ sellingUnits: {}, sellingUnitsTotalPrice: 0 }, '1');
  // Shared by the local operation, which adds a price, and the request payload, which goes without
  // one.
  const operation = { type: 'ADD', sellingUnitId: 'eggs', quantity: 1 } as const;
  show({
    actionType: 'MODIFY_CART',
    operations: [{ ...operation, sellingUnitPrice: 1 }],
    operationId: 'more',
    onNext: {
      actionType: 'URL',
      path: 'cart/modify',
      payload: { operationId: 'more', operations: [operation] },
    },
  });
  // Each count is read right after its press, before a response can be handled, so a dropped or
  // merged press would break the sequence 1, 2, 3.
  const counts = [1, 2, 3].map(() => {
    press();
    return cart.getSellingUnitQuantity('eggs');
  });
  expect(counts).toEqual([1, 2, 3]);
  // The server's prices show once every press is confirmed.
  await waitFor(() => expect(cart.cartObservable.sellingUnitsTotalPrice).toBeGreaterThan(3));
  // The confirmed cart must replace the optimistic one: adding the server's 3 to the local 3 would
  // give 6.
  expect(cart.getSellingUnitQuantity('eggs')).toBe(3);
});

it('rolls the cart back when the server refuses a press', async () => {
  service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'error', status: 500 });
  // A function, because the quantity is read both before and after the rollback.
  const quantity = () => CartRepository.getInstance().getSellingUnitQuantity('tea');
  show({
    actionType: 'MODIFY_CART',
    operations: [{ type: 'ADD', sellingUnitId: 'tea', quantity: 1, sellingUnitPrice: 1 }],
    operationId: 'tea',
    onNext: { actionType: 'URL', path: 'cart/modify', payload: {} },
  });
  press();
  expect(quantity()).toBe(1);
  // The toast signals that the failure has been handled, so the rollback is checked only after it.
  // The exact match also rules out a second toast.
  await waitFor(() => expect(hostEvents).toEqual([['showToast', expect.anything()]]));
  expect(quantity()).toBe(0);
});

it('reports a malformed action instead of throwing', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  // The cast gets an OPEN action without its `target` past the type checker.
  show({ actionType: 'OPEN' } as never);
  press();
  await flushBridge();
  // No toast is expected either: the problem shows up only in the console.
  expect(hostEvents).toEqual([]);
  // Turning the argument list into a string joins the arguments, so the missing field's name is
  // found whichever argument holds it.
  expect(String(report.mock.lastCall)).toContain("'target'");
  report.mockRestore();
});

it('renders nothing for invalid JSON', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  // `parseJson` catches the syntax error, reports it and returns undefined, which makes `ZMLView`
  // return null.
  expect(render(<ZMLView viewId="v" zml="{oops" />).toJSON()).toBeNull();
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
});

describe('loading overlay', () => {
  const url: ZMLAction = { actionType: 'URL', path: 'cart/clear', payload: { operationId: '1' } };
  // Takes any string, and casts the result, so that a test can pass a method that the action type
  // may not allow.
  const endpoint = (method: string) =>
    ({ actionType: 'ENDPOINT', method, url: 'products' }) as ZMLAction;

  it.each<[string, ZMLAction, string | undefined]>([
    ['the response', url, undefined],
    ["an endpoint's response", endpoint('get'), undefined],
    ["a debounced request's response", { ...url, debounce: { delay: 30 } }, undefined],
    ['an error response', url, 'showToast'],
  ])('shows until %s', async (_, action, expected) => {
    if (expected) {
      service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'error', status: 500 });
    }
    show(action);
    press();
    // The flag is set before the action is handled, so the overlay shows at once, even while the
    // 30 ms debounce still holds back the request.
    expect(isLoading()).toBe(true);
    await waitFor(() => expect(isLoading()).toBe(false));
    await flushBridge();
    expect(hostEvents.map(([event]) => event)).toEqual(expected ? [expected] : []);
  });

  it('stays until the last of two requests has ended', async () => {
    // The delay keeps the second request open well after the first has finished.
    service.misbehave({ method: 'GET', path: 'products', delay: 200 });
    show({ ...url, onNext: endpoint('get') });
    press();
    await waitFor(() =>
      expect(CartRepository.getInstance().cartObservable.generatedAt).toBeTruthy(),
    );
    // The first request's end must not clear the flag, as the in-flight count has not reached zero
    // yet.
    expect(isLoading()).toBe(true);
    await waitFor(() => expect(isLoading()).toBe(false));
  });

  it('is hidden again when an unknown method sends no request', async () => {
    show(endpoint('patch'));
    press();
    // `isServerAction` looks only at the action type, so this press turns the overlay on. With no
    // response to wait for, it must be off again by the time the press returns.
    expect(isLoading()).toBe(false);
    await flushBridge();
  });
});
