import { RepositoryProviderImpl, type ZMLAction } from 'lumtor-store-core';
import { startTestService, type TestService } from 'lumtor-store-testing';
import { finalize, of } from 'rxjs';
import { createZMLActionHandler } from '.';
import { recordingHost } from './testing/recordingHost';

let service: TestService;
beforeAll(async () => {
  service = await startTestService();
});
beforeEach(() => {
  service.reset();
  service.signInAs('noor@example.com');
});
afterAll(() => service.close());

/** Performs an action, and waits until its one request has settled. */
const perform = async (action: ZMLAction) => {
  const { calls, dependencies } = recordingHost();
  await new Promise<void>((settle) => {
    const handle = createZMLActionHandler(
      'view',
      dependencies,
      () => undefined,
      (error) => calls.push(['urlFailure', error]),
      finalize(settle),
    );
    handle(action);
  });
  return calls;
};

const say = (name: string): ZMLAction => ({
  actionType: 'CALLBACK',
  callback: (input) => heard.push({ name, input }),
});
const heard: unknown[] = [];
beforeEach(() => heard.splice(0));

describe('"URL"', () => {
  const plus: ZMLAction = {
    actionType: 'URL',
    path: 'cart/modify',
    payload: { operationId: '1', sellingUnitId: 'milk', quantity: 2 },
    onNext: { actionType: 'COPY', text: 'without waiting' },
  };

  it("performs the server's answer", async () => {
    const cart = expect.objectContaining({ sellingUnits: { milk: expect.anything() } });
    expect(await perform(plus)).toEqual([
      ['onCopy', 'without waiting'],
      ['onSetCart', cart, '1'],
    ]);
  });

  it.each([null, '', {}])('takes the answer %j for nothing to do', async (answer) => {
    const report = jest.spyOn(console, 'error');
    const repository = RepositoryProviderImpl.getInstance().asyncZMLRepository;
    jest.spyOn(repository, 'executeZMLAction').mockReturnValueOnce(of(answer));
    expect(await perform(plus)).toEqual([['onCopy', 'without waiting']]);
    expect(report).not.toHaveBeenCalled();
  });

  it('hands a failure to the host', async () => {
    service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'error', status: 500 });
    expect(await perform(plus)).toEqual([
      ['onCopy', 'without waiting'],
      ['urlFailure', expect.objectContaining({ response: expect.anything() })],
    ]);
  });
});

describe('"ENDPOINT"', () => {
  const endpoint = (method: string, url: string): ZMLAction => ({
    actionType: 'ENDPOINT',
    method: method as 'get',
    url,
    onSuccess: say('success'),
    onError: say('error'),
  });

  it('goes on with the answer, the error, or nothing', async () => {
    await perform(endpoint('get', 'products/milk'));
    expect(heard).toEqual([{ name: 'success', input: expect.objectContaining({ id: 'milk' }) }]);
    heard.splice(0);

    await perform(endpoint('get', 'products/unicorn'));
    expect(heard).toEqual([{ name: 'error', input: expect.any(Error) }]);
    heard.splice(0);

    await perform(endpoint('patch', 'products/milk'));
    expect(heard).toEqual([]);
  });

  it('reports a follow-up that fails, for nobody catches in an answer', async () => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    await perform({
      ...endpoint('get', 'products'),
      onSuccess: { actionType: 'CALLBACK' },
    } as never);
    expect(report).toHaveBeenCalledTimes(1);
    report.mockRestore();
  });
});
