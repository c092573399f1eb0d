/*
 * Exercises the repositories, the upload client and the per-user storage against a test service,
 * and judges them largely by the requests and host messages that it recorded. A fresh service is
 * started and a customer signed in before each test, while the provider and the session manager
 * are singletons that live on between tests. Since the observables are cold, a request starts only
 * at lastValueFrom, and several tests rely on changing the customer right after that call.
 */
import { startTestService, type TestService } from 'lumtor-store-testing';
import { concatMap, lastValueFrom, toArray } from 'rxjs';
import { SessionManager } from '../session';
import { isFileUploadResult, RepositoryProviderImpl, UserStorageManager } from '.';

// The native version relies on React Native's FormData, which Jest does not have.
jest.mock('lumtor-store-platform/src/localFile/appendLocalFile', () =>
  jest.requireActual('lumtor-store-platform/src/localFile/appendLocalFile.web'),
);

let service: TestService;
let provider: RepositoryProviderImpl;

beforeEach(async () => {
  service = await startTestService();
  service.signInAs('noor@example.com');
  provider = RepositoryProviderImpl.getInstance();
});

afterEach(() => service.close());

// The factory returns its own arguments, which exposes the clients and their order.
it('passes the same clients to every repository factory', () => {
  const clients = () => provider.createRepository((...args) => args);
  expect(clients()).toEqual([
    provider.networkClient,
    provider.fileUploadClient,
    provider.publicNetworkClient,
  ]);
  // A new array each time shows that the factory runs on every call and its result is not cached,
  // although the provider itself is one shared instance.
  expect(clients()).not.toBe(clients());
  expect(RepositoryProviderImpl.getInstance()).toBe(provider);
});

it('fetches the support contacts, signed in or not', async () => {
  const contacts = provider.csContactInformationRepository;
  const expected = { contactDetails: { email: 'help@example.com' } };
  await expect(lastValueFrom(contacts.getCSContactInfo())).resolves.toMatchObject(expected);
  // Replaces the session by one without a token; the public call must work with the base URL
  // alone.
  SessionManager.getInstance().setNetworkSession({ baseUrl: service.url });
  await expect(lastValueFrom(contacts.getPublicCSContactInfo())).resolves.toMatchObject(expected);
  expect(service.received().map(({ url }) => url)).toEqual([
    '/api/15/cs-contact-info',
    '/public-api/15/cs-contact-info',
  ]);
});

it('fetches consent requests and stores the decisions', async () => {
  const consents = provider.consentRequestRepository;
  const topic = 'MISC_COMMERCIAL_EMAILS';
  const [request] = await lastValueFrom(consents.consent([topic, 'OTHER'], 'NARROW'));
  const [publicRequest] = await lastValueFrom(
    consents.publicConsent([topic], 'NARROW', 'NL', 'opt-in'),
  );
  expect(publicRequest?.consentTextId).toBe(request?.textId);
  const declarations = [
    {
      consentRequestLocale: request?.textLocale ?? '',
      consentRequestTextId: request?.textId ?? '',
      agreement: true,
    },
  ];
  await lastValueFrom(consents.publicUpdate(declarations, 'NL', 'opt-in'));
  await lastValueFrom(consents.update(declarations, false));
  const { consentDecisions } = await lastValueFrom(provider.userRepository.getUser());
  expect(consentDecisions).toEqual({ [topic]: true });
  // Index 0 is the first call, consent(), whose topic array becomes a repeated key.
  expect(service.received()[0]?.url).toBe(
    `/api/15/consents?consent_topics=${topic}&consent_topics=OTHER&strategy=NARROW`,
  );
});

describe('AsyncZMLRepository', () => {
  it('sends each action with its method, path and payload', async () => {
    const { asyncZMLRepository: markup } = provider;
    // Failures are swallowed because only what reached the service matters here, not how it
    // answered.
    const ignore = () => undefined;
    await lastValueFrom(markup.executeZMLAction('cart/clear', { operationId: '1' })).catch(ignore);
    const body = { sellingUnitId: 'a' };
    for (const method of ['get', 'delete', 'post', 'put']) {
      await lastValueFrom(markup.executeZMLEndpointAction('any/path', method, body)).catch(ignore);
    }
    await lastValueFrom(markup.fetchZML('any/page')).catch(ignore);
    // The same body ends up in the query for GET and in the payload for the other methods, with
    // sellingUnitId turned into selling_unit_id.
    expect(service.received().map(({ method, url, body }) => [method, url, body])).toEqual([
      ['POST', '/api/15/zml-actions/cart/clear', { operation_id: '1' }],
      ['GET', '/api/15/any/path?selling_unit_id=a', undefined],
      ['DELETE', '/api/15/any/path', { selling_unit_id: 'a' }],
      ['POST', '/api/15/any/path', { selling_unit_id: 'a' }],
      ['PUT', '/api/15/any/path', { selling_unit_id: 'a' }],
      ['GET', '/api/15/any/page', undefined],
    ]);
  });

  // Object literals inherit a property named constructor, so a bare lookup of the method name in
  // one would find something. toArray turns the empty completion into [], where lastValueFrom
  // alone would reject.
  it('completes without a request for an unknown HTTP method', async () => {
    const responses = provider.asyncZMLRepository.executeZMLEndpointAction('user', 'constructor');
    await expect(lastValueFrom(responses.pipe(toArray()))).resolves.toEqual([]);
    expect(service.received()).toEqual([]);
  });
});

describe('uploads', () => {
  const type = 'image/png';
  const uri = 'blob:picture';

  // The stub offers only blob(), which is enough to read the picture from its blob: URI.
  beforeEach(() => {
    jest.spyOn(global, 'fetch').mockImplementation(async () => {
      const response: Partial<Response> = { blob: async () => new Blob(['picture']) };
      return response as Response;
    });
  });

  afterEach(() => jest.restoreAllMocks());

  it('emit the image id and forward the response headers to the host', async () => {
    const upload = provider.fileUploadClient.post('images/CUSTOMER_AVATAR', { uri, type });
    const items = await lastValueFrom(upload.pipe(toArray()));
    expect(items.filter(isFileUploadResult)).toEqual([{ data: { id: 'upload-1' } }]);
    expect(service.receivedByHost).toHaveLength(1);
  });

  it('refuse a path with dot segments', async () => {
    const upload = provider.fileUploadClient.post('images/%2e%2e/../x', { uri, type });
    await expect(lastValueFrom(upload)).rejects.toThrow('not allowed in a request path');
    expect(service.received()).toEqual([]);
  });

  it('are not sent if the customer changes while the file is read', async () => {
    const upload = provider.fileUploadClient.post('images/CUSTOMER_AVATAR', { uri, type });
    const items = lastValueFrom(upload.pipe(toArray()));
    // lastValueFrom has already subscribed, and these calls run before any awaited step of the
    // file read can finish, so the upload meets another customer by the time it could send.
    service.signOut();
    service.signInAs('jonas@example.com');
    await expect(items).resolves.toEqual([]);
    expect(service.received()).toEqual([]);
  });

  it('send several files in one request, and fail without a session', async () => {
    const files = ['a.png', 'b.png'].map((filename) => ({ uri, type, filename, name: 'images' }));
    const path = 'deliveries/1/feedback/2/article/3/images';
    await lastValueFrom(provider.fileUploadClient.put(path, files));
    const parts = JSON.parse(JSON.stringify(service.received()[0]?.body));
    expect(parts).toMatchObject([
      { name: 'images', filename: 'a.png', type },
      { name: 'images', filename: 'b.png', type },
    ]);
    // Without a session the rejection is a bare string and not an Error, hence toBe.
    SessionManager.getInstance().setNetworkSession(undefined);
    await expect(lastValueFrom(provider.fileUploadClient.put(path, files))).rejects.toBe(
      'Unable to authenticate user.',
    );
  });
});

describe('UserStorageManager', () => {
  const signIn = (userId: string) =>
    SessionManager.getInstance().setUserSession({ userId, featureFlags: [] });

  it('stores nothing for the next customer when a response is late', async () => {
    signIn('noor');
    const storage = new UserStorageManager();
    const payment = provider.networkClient
      .get('user')
      .pipe(concatMap(() => storage.storeString('payment-1', 'payment_id')));
    const end = lastValueFrom(payment, { defaultValue: 'dropped' });
    // The switch happens while the request is pending. Had the response been emitted, storeString
    // would have built its key from the new id and written to user/jonas/payment_id; instead
    // concatMap never runs its callback and the default value is returned.
    signIn('jonas');
    await expect(end).resolves.toBe('dropped');
    await expect(storage.retrieveString('payment_id')).resolves.toBeUndefined();
  });

  it('keeps values separate per customer', async () => {
    signIn('noor');
    await new UserStorageManager().storeString('payment-1', 'payment_id');
    await new UserStorageManager().storeObject([{ id: 1 }], 'read');
    signIn('jonas');
    // The instance holds no user id: the key is built on each call, so this one reads
    // user/jonas/payment_id now and user/noor/payment_id after the next sign-in.
    const storage = new UserStorageManager();
    await expect(storage.retrieveString('payment_id')).resolves.toBeUndefined();
    await expect(storage.retrieveObject('read')).resolves.toBeUndefined();
    // Removing the key as jonas must leave noor's value in place, which the reads below confirm.
    await storage.removeItem('payment_id');
    signIn('noor');
    await expect(storage.retrieveString('payment_id')).resolves.toBe('payment-1');
    await expect(storage.retrieveObject('read')).resolves.toEqual([{ id: 1 }]);
    await storage.removeItem('payment_id');
    await expect(storage.retrieveString('payment_id')).resolves.toBeUndefined();
  });
});
