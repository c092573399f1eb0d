/*
 * Renders documents with a single button, presses it and checks where the action ends up: at the
 * host as an event, in the shared cart, or at a test service that answers requests. The service is
 * started once, then reset before each test along with the list of heard events. The last group
 * follows the loading indicator, which appears on a press and goes away when no request is left.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CartRepository, type ZMLAction } from 'lumtor-store-core';
import { startTestService, type TestService } from 'lumtor-store-testing';
import { ActivityIndicator } from 'react-native';
import { hearHost } from '../testing/hearHost';
import { ZMLView } from './ZMLView';

const heard = hearHost();
let service: TestService;
beforeAll(async () => {
  service = await startTestService();
});
beforeEach(() => {
  heard.splice(0);
  service.reset();
  service.signInAs('noor@example.com');
});
afterAll(() => service.close());

const documentWith = (onPress: ZMLAction) => ({
  zmlVersion: '0.5.0',
  component: { type: 'TEXT_BUTTON', title: 'Press', onPress },
});
const show = (onPress: ZMLAction) => render(<ZMLView viewId="v" zml={documentWith(onPress)} />);
const press = () => fireEvent.press(screen.getByText('Press'));
/**
 * Waits one timer turn inside `act`, so that events and state updates caused by a press have come
 * through.
 */
const delivered = () => act(() => new Promise((resolve) => setTimeout(resolve)));
const isLoading = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0;

// The host's events have no field for `method` or `popCount`, so these are absent from the
// expected payloads. `RELOAD` ends in the error toast, whose text only has to contain a word
// character.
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
])('asks the host for %j', async (action, message) => {
  show(action);
  press();
  await delivered();
  expect(heard).toEqual([message]);
});

it('changes the cart at once', async () => {
  const unit = { sellingUnitId: 'milk', quantity: 2, sellingUnitPrice: 119 };
  show({ actionType: 'MODIFY_CART', operations: [{ type: 'ADD', ...unit }], operationId: '1' });
  press();
  // Read before anything is awaited: the cart must change within the press itself, not after an
  // answer.
  expect(CartRepository.getInstance().getSellingUnitQuantity('milk')).toBe(2);
  await delivered();
});

it('counts each press of a burst, here and at the service', async () => {
  const cart = CartRepository.getInstance();
  // The repository is one instance for all tests, so the count has to start from an empty cart.
  cart.setCart({ sellingUnits: {}, sellingUnitsTotalPrice: 0 }, '1');
  const operation = { type: 'ADD', sellingUnitId: 'eggs', quantity: 1 } as const;
  // Every press carries the same id `more`, in the cart change and in the request that follows,
  // yet each must count as an addition of its own. The local price of 1 makes three presses total
  // 3, so a higher total shows that the service's prices have arrived.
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
  // Nothing is awaited between the presses, so each count shows the local change alone.
  const counts = [1, 2, 3].map(() => {
    press();
    return cart.getSellingUnitQuantity('eggs');
  });
  expect(counts).toEqual([1, 2, 3]);
  // Once every press is settled, the service's prices show.
  await waitFor(() => expect(cart.cartObservable.sellingUnitsTotalPrice).toBeGreaterThan(3));
  // The service's answers must neither drop a press nor count one twice.
  expect(cart.getSellingUnitQuantity('eggs')).toBe(3);
});

it('survives an action that lacks what it needs', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  // The cast gets an `OPEN` without its `target` past the type checker. The event then throws for
  // the missing field, and that error must end up in the console instead of escaping from the
  // press.
  show({ actionType: 'OPEN' } as never);
  press();
  await delivered();
  expect(heard).toEqual([]);
  expect(String(report.mock.lastCall)).toContain("'target'");
  report.mockRestore();
});

it('draws nothing for a text that is no document', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  expect(render(<ZMLView viewId="v" zml="{oops" />).toJSON()).toBeNull();
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
});

describe('while it waits for the server', () => {
  const url: ZMLAction = { actionType: 'URL', path: 'cart/clear', payload: { operationId: '1' } };
  const endpoint = (method: string) =>
    ({ actionType: 'ENDPOINT', method, url: 'products' }) as ZMLAction;

  it.each<[string, ZMLAction, string | undefined]>([
    ['the answer', url, undefined],
    ['the answer of an endpoint', endpoint('get'), undefined],
    ['the answer of a debounced request', { ...url, debounce: { delay: 30 } }, undefined],
    ['a refusal', url, 'showToast'],
  ])('covers the document until %s', async (_, action, expected) => {
    // Only the refusal expects an event, so the expected value also decides whether the service
    // answers with status 500.
    if (expected) {
      service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'error', status: 500 });
    }
    show(action);
    press();
    // The indicator must be there right after the press, even for the debounced request, which is
    // held back for 30 ms first.
    expect(isLoading()).toBe(true);
    await waitFor(() => expect(isLoading()).toBe(false));
    await delivered();
    expect(heard.map(([event]) => event)).toEqual(expected ? [expected] : []);
  });

  it('stays covered as long as one of two requests runs', async () => {
    // Holding this answer back for 200 ms lets the cart request finish while the second one still
    // runs.
    service.misbehave({ method: 'GET', path: 'products', delay: 200 });
    show({ ...url, onNext: endpoint('get') });
    press();
    await waitFor(() =>
      expect(CartRepository.getInstance().cartObservable.generatedAt).toBeTruthy(),
    );
    expect(isLoading()).toBe(true);
    await waitFor(() => expect(isLoading()).toBe(false));
  });

  // The view turns loading on for any `ENDPOINT` before it hands the action over, so handling an
  // unsupported method must turn it off again within the same press.
  it('does not wait for a request that no method can make', async () => {
    show(endpoint('patch'));
    press();
    expect(isLoading()).toBe(false);
    await delivered();
  });
});
