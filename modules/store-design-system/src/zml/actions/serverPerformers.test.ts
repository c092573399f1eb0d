/*
 * Tests URL and ENDPOINT actions through the whole handler against a test service. `perform` gives
 * each action its own recording host and resolves once the request has ended, so follow-ups that
 * run at once are already recorded. Results of ENDPOINT actions are collected in `callbackCalls`,
 * which the tests share and empty.
 */
import { RepositoryProviderImpl, type ZMLAction } from 'lumtor-store-core';
import { startTestService, type TestService } from 'lumtor-store-testing';
import { finalize, of } from 'rxjs';
import { createZMLActionHandler } from '.';
import { createRecordingHost } from './testing/createRecordingHost';

let service: TestService;
beforeAll(async () => {
  service = await startTestService();
});
// Resetting first removes the cart and failures of the previous test before the customer signs in.
beforeEach(() => {
  service.reset();
  service.signInAs('noor@example.com');
});
afterAll(() => service.close());

/** Performs an action, and waits until its one request has settled. */
const perform = async (action: ZMLAction) => {
  const { calls, dependencies } = createRecordingHost();
  // `finalize` settles this after success and failure alike. An action that sends no request would
  // leave it pending until the test times out.
  await new Promise<void>((settle) => {
    const handle = createZMLActionHandler(
      'view',
      dependencies,
      () => undefined,
      (error) => calls.push(['urlFailure', error]),
      { watchRequest: finalize(settle) },
    );
    handle(action);
  });
  return calls;
};

const callbackNamed = (name: string): ZMLAction => ({
  actionType: 'CALLBACK',
  callback: (input) => callbackCalls.push({ name, input }),
});
const callbackCalls: unknown[] = [];
// Empties the array in place, because the callbacks push into this same constant.
beforeEach(() => callbackCalls.splice(0));

describe('"URL"', () => {
  const plus: ZMLAction = {
    actionType: 'URL',
    path: 'cart/modify',
    payload: { operationId: '1', sellingUnitId: 'milk', quantity: 2 },
    onNext: { actionType: 'COPY', text: 'without waiting' },
  };

  it('performs the response as an action', async () => {
    const cart = expect.objectContaining({ sellingUnits: { milk: expect.anything() } });
    // The action's own `onNext` comes first since sending does not block. The cart and the refresh
    // follow from the response.
    expect(await perform(plus)).toEqual([
      ['onCopy', 'without waiting'],
      ['onSetCart', cart, '1'],
      ['onRefresh', 'view', 'CART', {}],
    ]);
  });

  // null and '' are not records. An object without an `actionType` matches no performer, so {}
  // calls nothing either.
  it.each([null, '', {}])('ignores the response %j', async (response) => {
    const report = jest.spyOn(console, 'error');
    const repository = RepositoryProviderImpl.getInstance().asyncZMLRepository;
    // Replaces one response only. Later calls reach the real method again.
    jest.spyOn(repository, 'executeZMLAction').mockReturnValueOnce(of(response));
    expect(await perform(plus)).toEqual([['onCopy', 'without waiting']]);
    expect(report).not.toHaveBeenCalled();
  });

  it('calls onUrlFailure when the request fails', async () => {
    service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'error', status: 500 });
    // There is no toast or cart refresh, because no MODIFY_CART action led to this request and so
    // no operation waits for it.
    expect(await perform(plus)).toEqual([
      ['onCopy', 'without waiting'],
      ['urlFailure', expect.objectContaining({ response: expect.anything() })],
    ]);
  });
});

describe('"ENDPOINT"', () => {
  // The cast lets a test pass a method outside the declared type, such as 'patch'.
  const endpoint = (method: string, url: string): ZMLAction => ({
    actionType: 'ENDPOINT',
    method: method as 'get',
    url,
    onSuccess: callbackNamed('success'),
    onError: callbackNamed('error'),
  });

  it('runs onSuccess or onError, and neither for an unknown method', async () => {
    await perform(endpoint('get', 'products/milk'));
    expect(callbackCalls).toEqual([
      { name: 'success', input: expect.objectContaining({ id: 'milk' }) },
    ]);
    // The beforeEach hook clears only between tests, so each step here clears for the next.
    callbackCalls.splice(0);

    await perform(endpoint('get', 'products/unicorn'));
    expect(callbackCalls).toEqual([{ name: 'error', input: expect.any(Error) }]);
    callbackCalls.splice(0);

    await perform(endpoint('patch', 'products/milk'));
    expect(callbackCalls).toEqual([]);
  });

  it('reports an error thrown by a follow-up action', async () => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    // `onSuccess` has no callback function, so performing it throws inside the subscription, where
    // attemptAction catches it.
    await perform({
      ...endpoint('get', 'products'),
      onSuccess: { actionType: 'CALLBACK' },
    } as never);
    expect(report).toHaveBeenCalledTimes(1);
    report.mockRestore();
  });
});
