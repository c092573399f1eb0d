/*
 * Tests the service over HTTP: required headers, CORS, caching, injected faults, request logging,
 * images and the web app. One shared instance starts once and is reset before each test. Tests
 * that close the service, compare two instances or serve a folder start their own. Faults are set
 * through the service object or its control routes, and later requests show their effect.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { products } from './features/products';
import { type Client, errorBody, startWithClient } from './testClient';

let client: Client;

beforeAll(async () => {
  client = await startWithClient();
});
// Without the reset, the cart, faults and request log of one test would leak into the next; the
// log test, for one, expects exactly two requests.
beforeEach(() => client.service.reset());
afterAll(() => client.service.close());

const noor = 'noor@example.com';

describe('every request needs', () => {
  it.each([
    ['a device id', { 'x-lumtor-did': '' }, {}, 'x-lumtor-did'],
    ['a full agent', { 'x-lumtor-agent': '3000;1.15.0' }, {}, 'x-lumtor-agent'],
    ['snake_case keys at every depth', {}, { a: [{ bC: 1 }] }, 'bC'],
  ])('%s', async (_, headers, body, field) => {
    // The row's headers are spread last so that they replace the valid ones, leaving one thing
    // wrong in each request.
    const response = await client.send('POST api/user', {
      body,
      headers: { ...client.as(noor), ...headers },
    });
    // The error names the innermost key: { a: [{ bC: 1 }] } gives "bC", not "a".
    expect(response).toMatchObject({ status: 400, body: errorBody('INVALID_DATA', { field }) });
  });

  it('a route that exists', async () => {
    expect(await client.send('GET api/nothing')).toMatchObject({
      status: 404,
      body: errorBody('NOT_FOUND'),
    });
  });
});

it('allows CORS requests and exposes the session headers', async () => {
  const origin = 'http://localhost:8081';
  const preflight = await client.send('OPTIONS api/user/login', { headers: { origin } });
  expect(preflight.status).toBe(204);
  expect(preflight.headers.get('access-control-allow-headers')).toContain('x-lumtor-auth');
  // Error responses need the headers too: the app reads their body.
  const rejected = await client.send('GET api/user', { headers: { origin } });
  expect(rejected.headers.get('access-control-allow-origin')).toBe(origin);
  expect(rejected.headers.get('access-control-expose-headers')).toContain('lumtor-country');
});

// Lookalike hosts that merely begin with a local name must be refused. The text "null" is what
// browsers send for opaque origins, such as sandboxed frames.
it.each([
  ['http://localhost:8081', true],
  ['http://127.0.0.1:8081', true],
  ['http://[::1]:8081', true],
  ['https://example.com', false],
  ['http://localhost.example.com', false],
  ['http://127.0.0.1.example.com:8081', false],
  ['null', false],
])('tells browsers whether pages of %s may read responses: %s', async (origin, isAllowed) => {
  for (const endpoint of ['GET /_control/accounts', 'OPTIONS api/user/login']) {
    const { headers } = await client.send(endpoint, { headers: { origin } });
    // A refused origin must get no header at all, for which headers.get gives null.
    expect(headers.get('access-control-allow-origin')).toBe(isAllowed ? origin : null);
  }
});

it('lets browsers cache images, but no responses of the API', async () => {
  // Images are requested with the same sign-in headers, so a different result comes from the path
  // alone.
  const caching = async (endpoint: string) =>
    (await client.send(endpoint, { headers: client.as(noor) })).headers.get('cache-control');
  expect(await caching('GET api/cart')).toBe('no-store');
  expect(await caching('GET api/deliveries/unknown')).toBe('no-store');
  expect(await caching('GET /images/milk/small.png')).toBe('max-age=3600');
});

it('shares no state between instances', async () => {
  const other = await startWithClient();
  const headers = client.as(noor);
  expect((await client.send('GET api/user', { headers })).status).toBe(200);
  // The same headers get 200 from one instance and 401 from the other, so the sign-in lives in the
  // instance that issued it.
  expect((await other.send('GET api/user', { headers })).status).toBe(401);
  // Counts the request just refused, which is logged too, but not the one sent to the first
  // instance.
  expect(other.service.received()).toHaveLength(1);
  await other.service.close();
});

describe('fault injection', () => {
  const add = (headers: Record<string, string>) =>
    client.send('POST api/zml-actions/cart/modify', {
      body: { selling_unit_id: 'milk', quantity: 1 },
      headers,
    });
  // Fault paths leave out "api/", and the star covers the rest, here "cart/modify".
  const path = 'zml-actions/*';
  // Reads the cart through a GET that the faults on POST don't touch, to show whether the handler
  // of add ran.
  const cartIds = async (headers: Record<string, string>) =>
    Object.keys(
      ((await client.send('GET api/cart', { headers })).body as { sellingUnits: object })
        .sellingUnits,
    );

  it('delays a response', async () => {
    const headers = client.as(noor);
    client.service.misbehave({ method: 'POST', path, delay: 150 });
    const start = performance.now();
    expect((await add(headers)).status).toBe(200);
    // Leaves 5 ms of slack below the delay of 150, as a timer may fire slightly early by this
    // clock.
    expect(performance.now() - start).toBeGreaterThanOrEqual(145);
  });

  it("applies a fault the given number of times, with the status of its feature's code", async () => {
    const headers = client.as(noor);
    client.service.misbehave({
      method: 'POST',
      path,
      outcome: 'error',
      code: 'AUTH_BLOCKED',
      times: 2,
    });
    // The fault gives no status, so 403 must follow from its code. The third call succeeds because
    // both uses are spent.
    for (const status of [403, 403, 200]) expect((await add(headers)).status).toBe(status);
  });

  it('responds with the given error, without running the handler', async () => {
    const headers = client.as(noor);
    const details = { localized_message: 'Even geduld' };
    await client.send('POST /_control/faults', {
      body: { method: 'POST', path, outcome: 'error', status: 503, code: 'BUSY', details },
    });
    expect(await add(headers)).toMatchObject({ status: 503, body: errorBody('BUSY', details) });
    expect(await cartIds(headers)).toEqual([]);
  });

  it.each([
    [true, ['milk']],
    [false, []],
  ])('drops the connection (takes effect: %s)', async (takesEffect, expected) => {
    const headers = client.as(noor);
    client.service.misbehave({ method: 'POST', path, outcome: 'drop', takesEffect });
    // The client sees the same failure in both rows; the cart read next tells whether the change
    // was made before the drop.
    await expect(add(headers)).rejects.toThrow('fetch failed');
    expect(await cartIds(headers)).toEqual(expected);
  });

  it('stays silent until the reset, and still closes', async () => {
    // Has its own instance because the test closes it.
    const silent = await startWithClient();
    silent.service.misbehave({
      method: 'GET',
      path: 'products',
      outcome: 'silence',
      times: 'always',
    });
    // Not awaited, since no response is expected while the fault lasts.
    const pending = silent.send('GET api/products');
    const first = await Promise.race([
      pending,
      new Promise((resolve) => setTimeout(resolve, 100, 'silence')),
    ]);
    expect(first).toBe('silence');
    await silent.send('POST /_control/reset', { body: {} });
    // The reset ends the fault for new requests, even one set to "always"; the earlier request
    // stays open.
    expect((await silent.send('GET api/products')).status).toBe(200);
    // Attached before closing, so that the rejection already has a handler when the connection
    // breaks.
    const broken = expect(pending).rejects.toThrow();
    await silent.service.close();
    await broken;
  });

  it.each([{ path: 'user' }, { method: 'GET', path: 'user', outcome: 'explode' }])(
    'rejects the invalid fault %j',
    async (body) => {
      expect((await client.send('POST /_control/faults', { body })).status).toBe(400);
    },
  );
});

it('logs requests and decodes analytics events', async () => {
  const encoded = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
  // The umlaut shows that the payload is decoded as UTF-8 and not byte by byte.
  const event = { schema: 'iglu:unstruct', data: { schema: 'iglu:tap', data: { target: 'käse' } } };
  await client.send('POST /analytics/com.snowplowanalytics.snowplow/tp2', {
    body: { schema: 'iglu:payload', data: [{ e: 'ue', ue_px: encoded(event) }, { e: 'pv' }] },
  });
  await client.send('GET api/user?a=1');
  // Arrays must match in length, so the request that reads the log is not itself in it. API paths
  // appear without "api/", and the query is split off.
  expect((await client.send('GET /_control/requests')).body).toMatchObject([
    { method: 'POST', path: '/analytics/com.snowplowanalytics.snowplow/tp2' },
    { method: 'GET', path: 'user', query: { a: '1' }, headers: { 'x-lumtor-did': 'device-1' } },
  ]);
  // The encoded ue_px comes back as a decoded ue_pr; an event without a payload stays as it was.
  expect(client.service.tracked()).toEqual([{ e: 'ue', ue_pr: event }, { e: 'pv' }]);
});

describe('images', () => {
  it('serves an image for every product, at the requested size', async () => {
    for (const { id } of products) {
      const response = await client.send(`GET /images/${id}/normal_320x200.png`);
      expect(response.headers.get('content-type')).toBe('image/svg+xml');
      expect(response.body).toContain('width="320" height="200"');
    }
    expect((await client.send('GET /images/waitlist/milk/extra-large.jpg')).body).toContain(
      'width="960"',
    );
    // "constructor" is inherited by plain objects, so a careless lookup by id would find
    // something.
    expect((await client.send('GET /images/constructor/small.png')).status).toBe(404);
  });

  const upload = (type: string, name = 'file') => {
    const body = new FormData();
    // The content imitates a multipart boundary, which a parser must not mistake for the real one.
    body.append(name, new Blob(['\r\n--not a boundary\r\n'], { type }), 'me.jpeg');
    return body;
  };

  it('stores an uploaded avatar unchanged, and rejects SVG', async () => {
    const send = (body: FormData) =>
      client.send('POST api/images/CUSTOMER_AVATAR', { body, headers: client.as(noor) });
    const { id } = (await send(upload('image/jpeg'))).body as { id: string };
    const shown = await client.send(`GET /images/${id}/small.png`);
    // The stored type wins over the .png in the URL.
    expect(shown.headers.get('content-type')).toBe('image/jpeg');
    expect(shown.body).toBe('\r\n--not a boundary\r\n');
    expect((await send(upload('image/svg+xml'))).status).toBe(400);
  });

  it('accepts delivery photos only in the field "images"', async () => {
    const send = (body: FormData) =>
      client.send('PUT api/deliveries/d/feedback/r/article/a/images', {
        body,
        headers: client.as(noor),
      });
    expect((await send(upload('image/png', 'images'))).status).toBe(200);
    // The type is an allowed one, so the field name alone causes the refusal.
    expect((await send(upload('image/png', 'photo'))).status).toBe(400);
  });
});

describe('with a web app', () => {
  let folder: string;
  let web: Client;

  beforeAll(async () => {
    folder = await mkdtemp(join(tmpdir(), 'service-'));
    await mkdir(join(folder, 'app'));
    // Lies beside the served folder, where a successful path traversal would find it.
    await writeFile(join(folder, 'secret.txt'), 'secret');
    await writeFile(join(folder, 'app', 'index.html'), 'the app');
    await writeFile(join(folder, 'app', 'a b.js'), 'code');
    web = await startWithClient({ web: join(folder, 'app') });
  });
  afterAll(async () => {
    await web.service.close();
    await rm(folder, { recursive: true });
  });

  // Paths without an extension get index.html, but a missing script or an unknown path under /api/
  // must stay a 404.
  it.each([
    ['/', 200, 'the app'],
    ['/basket/summary?root=x', 200, 'the app'],
    ['/a%20b.js', 200, 'code'],
    ['/missing.js', 404, expect.anything()],
    ['/api/user', 404, expect.anything()],
  ])('responds to %s with %s', async (path, status, body) => {
    expect(await web.send(`GET ${path}`)).toMatchObject({ status, body });
  });

  it.each(['/../secret.txt', '/..%2fsecret.txt', '/%2e%2e/secret.txt'])(
    'blocks the path traversal %s',
    async (path) => {
      // fetch would normalize the path before sending it.
      const text = await new Promise<string>((resolve, reject) => {
        // The URL supplies host and port, while the path option is sent as written, dots included.
        request(new URL(web.service.url), { path }, (response) => {
          let received = '';
          response.on('data', (chunk) => {
            received += chunk;
          });
          response.on('end', () => resolve(received));
        })
          .on('error', reject)
          .end();
      });
      // Checks the body, not the status. It must not repeat the requested path either, as that
      // contains the word too.
      expect(text).not.toContain('secret');
    },
  );
});
