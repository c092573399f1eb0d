/*
 * Tests the REST client with its real interceptors against a test service that records requests
 * and host messages and can be told to delay, fail or drop a reply. The groups cover what is sent,
 * what happens between the arrival of a response and its emission, and how failures are
 * classified. Tests that race a reply against a change of customer share a pattern: delay the
 * reply, subscribe, wait until the service has the request, make the change, then look at the
 * outcome.
 */
import axios, { AxiosHeaders } from 'axios';
import { hostBridge } from 'lumtor-store-platform';
import { startTestService, type TestService } from 'lumtor-store-testing';
import { lastValueFrom, toArray } from 'rxjs';
import { messageName, SessionApiRequestsProxyImpl } from '../bridgeApi';
import { isNetworkError, requestCancelled, serverErrorOf } from '../errors';
import { LocaleManager } from '../locale';
import { SessionManager } from '../session';
import { NetworkClientImpl } from './NetworkClientImpl';
import {
  AuthenticationInterceptor,
  BodyInterceptor,
  HeadersInterceptor,
} from './requestInterceptors';
import { BridgeHeadersInterceptor, ErrorInterceptor } from './responseInterceptors';
import { startTimeout } from './startTimeout';
import { startTimeout as startTimeoutOnAndroid } from './startTimeout.android';

// By default no extra timer runs and the returned stop function does nothing, so timeouts come
// from axios alone. Tests that need the timer supply an implementation for one call; the Android
// variant is a separate module and stays real.
jest.mock('./startTimeout', () => ({ startTimeout: jest.fn(() => () => undefined) }));

const sessions = SessionManager.getInstance();

let service: TestService;
let client: NetworkClientImpl;

beforeEach(async () => {
  service = await startTestService();
  service.signInAs('noor@example.com');
  // A new axios instance per test keeps interceptors from piling up. As axios runs request
  // interceptors last to first, HeadersInterceptor is the first of these three to run and
  // AuthenticationInterceptor the last.
  client = new NetworkClientImpl(
    axios.create(),
    sessions,
    [
      new AuthenticationInterceptor(sessions),
      new BodyInterceptor(),
      new HeadersInterceptor(LocaleManager.getInstance(), sessions),
    ],
    [new ErrorInterceptor(), new BridgeHeadersInterceptor()],
    { apiPath: 'api' },
  );
});

afterEach(() => service.close());

/** The rejection reason; throws if the promise resolves. */
const rejectionOf = async (call: Promise<unknown>): Promise<unknown> => {
  // Both outcomes are wrapped, so that a call that resolves, even with undefined, is told apart
  // from one that rejects.
  const result = await call.then(
    (value) => ({ value }),
    (error) => ({ error }),
  );
  if ('value' in result)
    throw new Error(`Expected a rejection, got: ${JSON.stringify(result.value)}`);
  return result.error;
};

const getUser = (timeout?: number) =>
  lastValueFrom(client.get('user', undefined, undefined, timeout));

/**
 * Replaces the host's answer to one request. Calls to such a handler do not show up in
 * service.receivedByHost, which later expectations depend on.
 */
const onHost = (name: string, handler: (payload: unknown) => Promise<unknown>) =>
  hostBridge.handle(messageName('coreapi', 'request', name), handler);

const TWO_FACTOR_REQUIRED = 'TWO_FACTOR_AUTHENTICATION_REQUIRED';
const twoFactorEvent = messageName('coreapi', 'event', 'onTwoFactorAuthenticationRequired');

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Polls without a limit of its own: if no request arrives, only Jest's test timeout ends the test.
 */
const waitForRequest = async () => {
  while (service.received().length === 0) await wait(5);
};

describe('a request', () => {
  it('has auth, device and language headers, and snake_case keys', async () => {
    const changes = { firstname: 'Noor', lastname: 'de Vries' };
    await lastValueFrom(client.post('user?from=test', changes, { 'lumtor-country': 'NL' }));
    // Keys are converted at every depth, also for objects inside arrays, as aB in the list shows.
    // The two calls that follow are expected to fail; only what they sent matters.
    const nested = { selectedAddress: { address: { houseNumber: '12' } }, list: [{ aB: 1 }] };
    await rejectionOf(lastValueFrom(client.put('user/email', nested)));
    await rejectionOf(lastValueFrom(client.delete('user', { secret: 'Wrong' })));

    const [first, second, third] = service.received();
    expect(first).toMatchObject({
      method: 'POST',
      url: '/api/15/user?from=test',
      body: changes,
      headers: {
        'accept-language': 'en',
        'content-type': 'application/json',
        'lumtor-country': 'NL',
        'x-lumtor-agent': '1000;1.15.0-200',
        'x-lumtor-auth': sessions.getNetworkSession()?.token,
        'x-lumtor-did': 'device-1',
      },
    });
    expect(second?.body).toEqual({
      selected_address: { address: { house_number: '12' } },
      list: [{ a_b: 1 }],
    });
    expect(third).toMatchObject({ method: 'DELETE', body: { secret: 'Wrong' } });
  });

  it('repeats the key of an array in the query string', async () => {
    // The array repeats its key, undefined is left out, null becomes an empty value, and the
    // nested object becomes page[size] with percent-encoded brackets. As the path already has
    // ?own=1, the rest is joined with an ampersand.
    const query = { consentTopics: ['A&B', 'Ü'], none: undefined, empty: null, page: { size: 2 } };
    await rejectionOf(lastValueFrom(client.get('nowhere?own=1', query)));
    expect(service.received()[0]?.url).toBe(
      '/api/15/nowhere?own=1&consent_topics=A%26B&consent_topics=%C3%9C&empty=&page%5Bsize%5D=2',
    );
  });

  it('is sent once per subscription, and fails without a session', async () => {
    const call = client.get('user');
    expect(service.received()).toHaveLength(0);
    await lastValueFrom(call);
    await lastValueFrom(call);
    expect(service.received()).toHaveLength(2);

    // Only the device session is removed. The failure comes synchronously during subscribe, so
    // nothing needs awaiting, and its reason is a plain string that must not count as a network
    // error.
    sessions.setDeviceSession(undefined);
    const failed = jest.fn();
    call.subscribe({ error: failed });
    expect(failed).toHaveBeenCalledWith('Unable to retrieve session.');
    expect(isNetworkError(failed.mock.calls[0][0])).toBe(false);
    expect(service.received()).toHaveLength(2);
  });

  // URL parsers also read %2e as a dot and a backslash as a slash, drop tabs and trim trailing
  // spaces, so these spellings would still change the path once the URL is resolved.
  it.each([
    '../../x',
    'a/./b',
    'a/..',
    'a/..?b=1',
    '%2e%2E/x',
    '.%2e/x',
    '..\\..\\x',
    '.\t./x',
    'a/.. ',
  ])('is refused for the dot segment in %j', async (path) => {
    await expect(lastValueFrom(client.get(path))).rejects.toThrow('not allowed in a request path');
    expect(service.received()).toEqual([]);
  });

  // Dots count only when a whole path segment consists of one or two of them: a query, three dots
  // and names that contain dots pass.
  it.each(['a?next=/../b', 'a/...', 'a/v1..2/.b'])('is sent unchanged to %j', async (path) => {
    await rejectionOf(lastValueFrom(client.get(path)));
    expect(service.received()[0]?.url).toBe(`/api/15/${path}`);
  });

  it('is aborted on unsubscribe', async () => {
    service.misbehave({ method: 'GET', path: 'user', delay: 100 });
    const observer = jest.fn();
    const subscription = client.get('user').subscribe({ next: observer, error: observer });
    await waitForRequest();
    expect(service.received()).toHaveLength(1);
    subscription.unsubscribe();
    // Waits past the 100 ms delay, so that a reply that was still being handled would have shown
    // up.
    await wait(200);
    expect(observer).not.toHaveBeenCalled();
    expect(service.receivedByHost).toEqual([]);
  });
});

describe('a response', () => {
  const credentials = {
    clientId: '1000',
    clientVersion: '1.15.0',
    deviceId: 'device-1',
    deviceName: 'Test phone',
    key: 'noor@example.com',
    secret: '2c3a840325e9e76a038a1c4163cf96f9',
  };

  it('is emitted after the host has acknowledged the session, then the locale', async () => {
    const order: string[] = [];
    onHost('updateNetworkSessionNative', async () => {
      order.push('session sent');
      await wait(30);
      order.push('session done');
    });
    onHost('updateLocaleNative', async () => {
      await wait(30);
      order.push('locale done');
    });
    // The 409 reply triggers the session update but no locale update, and its error is held back
    // until the host is done, just like a response.
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error', status: 409 });
    await rejectionOf(getUser());
    order.push('error');
    await lastValueFrom(
      client.post('user/login', credentials, { 'lumtor-email': credentials.key }),
    );
    order.push('response');
    expect(order).toEqual([
      ...['session sent', 'session done', 'error'],
      ...['session sent', 'session done', 'locale done', 'response'],
    ]);
  });

  it('forwards only the session headers that are present', async () => {
    await getUser();
    await lastValueFrom(
      client.post('user/login', credentials, { 'lumtor-email': credentials.key }),
    );
    const [plain, login, locale] = service.receivedByHost;
    // The host gets an update even for a response without session headers. toEqual treats a key
    // whose value is undefined as absent, so {} also matches a payload with only such keys.
    expect(plain).toEqual({ name: 'updateNetworkSessionNative', payload: {} });
    expect(login?.payload).toEqual({
      baseUrl: service.url,
      lumtorMetaInfo: 'local',
      openConsentTopic: 'MISC_COMMERCIAL_EMAILS',
      token: expect.stringContaining('customer-noor'),
    });
    expect(locale).toEqual({ name: 'updateLocaleNative', payload: 'NL' });
  });

  describe('of a customer who is no longer signed in', () => {
    const user = (userId: string) => sessions.setUserSession({ userId, featureFlags: [] });
    // The session itself stays, with a base URL and no token, so requests can still be sent.
    const clearToken = () => sessions.setNetworkSession({ baseUrl: service.url });
    const switchAccount = () =>
      sessions.switchAccount(() =>
        lastValueFrom(
          new SessionApiRequestsProxyImpl().updateNetworkSessionNative(service.url, '', 'other'),
        ),
      );
    // toArray turns a dropped response into [], where lastValueFrom alone would reject for want of
    // a value.
    const logIn = () =>
      client.post('user/login', credentials, { 'lumtor-email': credentials.key }).pipe(toArray());

    beforeEach(() => {
      user('noor');
      sessions.setNetworkSession({ baseUrl: service.url, token: 'previous' });
    });
    afterEach(() => sessions.setUserSession(undefined));

    const changes: [string, () => unknown][] = [
      ['the token was cleared', clearToken],
      ['the user id was cleared', () => user('')],
      ['the user id changed', () => user('jonas')],
      ['an account switch', switchAccount],
    ];
    const faults: [string, object][] = [
      ['a login', {}],
      ['a demand for the second factor', { outcome: 'error', code: TWO_FACTOR_REQUIRED }],
      ['a lost connection', { outcome: 'drop' }],
    ];
    // Four changes times three faults give twelve cases; a dropped error must complete quietly,
    // just like a dropped response.
    it.each(
      changes.flatMap(([when, change]) =>
        faults.map(([what, fault]) => [what, when, fault, change] as const),
      ),
    )('%s is dropped after %s', async (_what, _when, fault, change) => {
      const heard = jest.fn();
      const handle = hostBridge.listen(twoFactorEvent, heard);
      service.misbehave({ method: 'POST', path: 'user/login', delay: 50, ...fault });
      const response = lastValueFrom(logIn());
      await waitForRequest();
      await change();
      // Read after the change, since the late login must not overwrite whatever token is in place
      // now.
      const token = sessions.getNetworkSession()?.token;
      // Emptied in place, so that messages sent by the change itself do not count below.
      service.receivedByHost.length = 0;

      await expect(response).resolves.toEqual([]);
      hostBridge.stopListening(handle);
      expect(heard).not.toHaveBeenCalled();
      expect(service.receivedByHost).toEqual([]);
      expect(sessions.getNetworkSession()?.token).toBe(token);
    });

    it.each([
      ['its new token', 'previous', clearToken],
      ['the token that the customer had', 'customer-noor-session-2', () => user('')],
    ])('is dropped if a sign-out began while the host took %s', async (_, token, signOut) => {
      sessions.setNetworkSession({ baseUrl: service.url, token });
      // The sign-out comes from inside the host's handler, when the reply has already arrived, so
      // being current on arrival is not enough. No locale update may follow either.
      onHost('updateNetworkSessionNative', async () => signOut());
      await expect(lastValueFrom(logIn())).resolves.toEqual([]);
      expect(service.receivedByHost).toEqual([]);
    });

    const signOut = () => {
      clearToken();
      user('');
    };
    it.each([
      ['signed the previous one out', signOut],
      ['replaced the sessions', () => undefined],
    ])('is emitted if the host %s for it, and has renewed the new token', async (_, prepare) => {
      // The host stores the new token and then a renewed one, so the current token no longer
      // equals the one in the response. The response that signed the customer in must be emitted
      // all the same.
      onHost('updateNetworkSessionNative', async (payload) => {
        prepare();
        sessions.setNetworkSession({ baseUrl: service.url, ...(payload as object) });
        user('customer-noor');
        sessions.setNetworkSession({ baseUrl: service.url, token: 'renewed' });
      });
      await expect(lastValueFrom(logIn())).resolves.toMatchObject([{ userId: 'customer-noor' }]);
      expect(service.receivedByHost).toEqual([{ name: 'updateLocaleNative', payload: 'NL' }]);
    });

    // The user id stays noor throughout: going from no token to a token is enough to drop the
    // response.
    it('is dropped if it was sent before the customer signed in', async () => {
      clearToken();
      service.misbehave({ method: 'GET', path: 'user', delay: 50 });
      const response = lastValueFrom(client.get('user').pipe(toArray()));
      await waitForRequest();
      sessions.setNetworkSession({ baseUrl: service.url, token: 'next' });
      await expect(response).resolves.toEqual([]);
    });

    it('waits for the end of an account switch, and is emitted if the host refuses it', async () => {
      service.signInAs('noor@example.com');
      const session = sessions.getNetworkSession();
      service.misbehave({ method: 'GET', path: 'user', delay: 20 });
      const responses = [lastValueFrom(client.get('user'))];
      await waitForRequest();
      // The first reply is due after about 20 ms but is held during the switch, and the second
      // call is not sent: after 100 ms the service has one request and the host no message.
      // Putting the old session and user id back plays the refusal, after which both calls emit.
      await sessions.switchAccount(async () => {
        await wait(1);
        sessions.setNetworkSession({ baseUrl: service.url, token: 'other' });
        user('jonas');
        responses.push(lastValueFrom(client.get('user')));
        await wait(100);
        expect([service.received().length, service.receivedByHost]).toEqual([1, []]);
        sessions.setNetworkSession(session);
        user('noor');
      });
      await expect(Promise.all(responses)).resolves.toHaveLength(2);
    });

    // Nobody is signed in at the start, so a user id that appears while the login is pending does
    // not make its response stale.
    it('does not affect a login after a sign-out', async () => {
      clearToken();
      user('');
      service.misbehave({ method: 'POST', path: 'user/login', delay: 50 });
      const response = lastValueFrom(logIn());
      user('noor');
      await expect(response).resolves.toHaveLength(1);
      expect(sessions.getNetworkSession()?.token).toContain('customer-noor');
    });
  });

  it.each([
    ['https://de.shop.test', true],
    ['http://localhost:4000', true],
    ['http://127.0.0.1:4000/', true],
    ['http://[::1]', true],
    ['http://shop.test', false],
    ['http://localhost.evil.test', false],
    ['http://127.0.0.1:80@evil.test', false],
    ['//evil.test', false],
  ])('with the base URL %s: forwarded is %s', async (baseUrl, isForwarded) => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    await new BridgeHeadersInterceptor().success({
      data: '',
      status: 200,
      statusText: 'OK',
      headers: { 'lumtor-base-url': baseUrl, 'x-lumtor-auth': 'new' },
      config: { headers: new AxiosHeaders() },
    });
    // A base URL that is turned down is logged once and left out, while the token is still
    // forwarded.
    expect(service.receivedByHost[0]?.payload).toEqual({
      token: 'new',
      baseUrl: isForwarded ? baseUrl : undefined,
    });
    expect(consoleError).toHaveBeenCalledTimes(isForwarded ? 0 : 1);
    consoleError.mockRestore();
  });

  it('is emitted even if the host rejects the session update', async () => {
    onHost('updateNetworkSessionNative', () => Promise.reject(new Error('busy')));
    await expect(getUser()).resolves.toMatchObject({ firstname: 'Noor' });
  });

  it('that demands two-factor authentication notifies the host before erroring', async () => {
    const order: string[] = [];
    const handle = hostBridge.listen(twoFactorEvent, () => order.push('event'));
    const code = TWO_FACTOR_REQUIRED;
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error', code });
    const error = await rejectionOf(getUser());
    order.push('failure');
    hostBridge.stopListening(handle);
    expect(order).toEqual(['event', 'failure']);
    expect(serverErrorOf(error)).toMatchObject({ code });
  });
});

describe('isNetworkError', () => {
  it.each([
    ['is true when the connection drops', 'drop'],
    ['is true when the request times out', 'silence'],
  ] as const)('%s', async (_case, outcome) => {
    // The 100 ms matter for silence, where axios's own timeout must end the wait. Without a
    // response there are no headers to pass to the host.
    service.misbehave({ method: 'GET', path: 'user', outcome });
    expect(isNetworkError(await rejectionOf(getUser(100)))).toBe(true);
    expect(service.receivedByHost).toEqual([]);
  });

  it('is true when the connection is refused', async () => {
    await service.close();
    expect(isNetworkError(await rejectionOf(getUser()))).toBe(true);
  });

  it('is true when the Android timeout aborts the request', async () => {
    // Half of 100 ms makes this timer fire at 50 ms, before axios's own timeout, so the abort
    // decides the outcome and the shared requestCancelled object comes out.
    jest
      .mocked(startTimeout)
      .mockImplementationOnce((timeout, end) => startTimeoutOnAndroid(timeout / 2, end));
    service.misbehave({ method: 'GET', path: 'user', outcome: 'silence' });
    const error = await rejectionOf(getUser(100));
    expect(error).toBe(requestCancelled);
    expect(isNetworkError(error)).toBe(true);
  });

  it('is false for an error response, even if the timeout fires while the host handles it', async () => {
    // Calls the abort callback from the host's handler, that is, after the error response has
    // arrived. The abort must not replace the server's error by requestCancelled.
    jest.mocked(startTimeout).mockImplementationOnce((_timeout, end) => {
      onHost('updateNetworkSessionNative', async () => end());
      return () => undefined;
    });
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error', code: 'CONFLICT' });
    const error = await rejectionOf(getUser());
    expect(serverErrorOf(error)).toMatchObject({ code: 'CONFLICT' });
    expect(isNetworkError(error)).toBe(false);
  });
});
