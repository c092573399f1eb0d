import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { products } from './features/products';
import { type Client, refusal, startWithClient } from './testClient';

let client: Client;

beforeAll(async () => {
  client = await startWithClient();
});
beforeEach(() => client.service.reset());
afterAll(() => client.service.close());

const noor = 'noor@example.com';

describe('what every call must hold', () => {
  it.each([
    ['a device id', { 'x-lumtor-did': '' }, {}, 'x-lumtor-did'],
    ['a full agent', { 'x-lumtor-agent': '3000;1.15.0' }, {}, 'x-lumtor-agent'],
    ['snake_case keys at every depth', {}, { a: [{ bC: 1 }] }, 'bC'],
  ])('%s', async (_, headers, body, field) => {
    const answer = await client.send('POST api/user', {
      body,
      headers: { ...client.as(noor), ...headers },
    });
    expect(answer).toMatchObject({ status: 400, body: refusal('INVALID_DATA', { field }) });
  });

  it('an address that exists', async () => {
    expect(await client.send('GET api/nothing')).toMatchObject({
      status: 404,
      body: refusal('NOT_FOUND'),
    });
  });
});

it('lets browsers send its headers and read those of the session', async () => {
  const origin = 'http://localhost:8081';
  const preflight = await client.send('OPTIONS api/user/login', { headers: { origin } });
  expect(preflight.status).toBe(204);
  expect(preflight.headers.get('access-control-allow-headers')).toContain('x-lumtor-auth');
  // Also on a refusal: the app reads its error body.
  const refused = await client.send('GET api/user', { headers: { origin } });
  expect(refused.headers.get('access-control-allow-origin')).toBe(origin);
  expect(refused.headers.get('access-control-expose-headers')).toContain('lumtor-country');
});

it('shares no state with another one', async () => {
  const other = await startWithClient();
  const headers = client.as(noor);
  expect((await client.send('GET api/user', { headers })).status).toBe(200);
  expect((await other.send('GET api/user', { headers })).status).toBe(401);
  expect(other.service.received()).toHaveLength(1);
  await other.service.close();
});

describe('asked to misbehave', () => {
  const add = (headers: Record<string, string>) =>
    client.send('POST api/zml-actions/cart/modify', {
      body: { selling_unit_id: 'milk', quantity: 1 },
      headers,
    });
  const path = 'zml-actions/*';
  const held = async (headers: Record<string, string>) =>
    Object.keys(
      ((await client.send('GET api/cart', { headers })).body as { sellingUnits: object })
        .sellingUnits,
    );

  it('answers late, as often as asked', async () => {
    const headers = client.as(noor);
    client.service.misbehave({ method: 'POST', path, delay: 150, times: 1 });
    const start = performance.now();
    expect((await add(headers)).status).toBe(200);
    const late = performance.now();
    expect((await add(headers)).status).toBe(200);
    expect(late - start).toBeGreaterThanOrEqual(145);
    expect(performance.now() - late).toBeLessThan(145);
  });

  it('fails with the error asked for, and does nothing', async () => {
    const headers = client.as(noor);
    const details = { localized_message: 'Even geduld' };
    await client.send('POST /_control/faults', {
      body: { method: 'POST', path, outcome: 'error', status: 503, code: 'BUSY', details },
    });
    expect(await add(headers)).toMatchObject({ status: 503, body: refusal('BUSY', details) });
    expect(await held(headers)).toEqual([]);
  });

  it.each([
    [true, ['milk']],
    [false, []],
  ])('drops the connection (takes effect: %s)', async (takesEffect, expected) => {
    const headers = client.as(noor);
    client.service.misbehave({ method: 'POST', path, outcome: 'drop', takesEffect });
    await expect(add(headers)).rejects.toThrow('fetch failed');
    expect(await held(headers)).toEqual(expected);
  });

  it('stays silent until the reset, and still closes', async () => {
    const silent = await startWithClient();
    silent.service.misbehave({
      method: 'GET',
      path: 'products',
      outcome: 'silence',
      times: 'always',
    });
    const unanswered = silent.send('GET api/products');
    const first = await Promise.race([
      unanswered,
      new Promise((resolve) => setTimeout(resolve, 100, 'silence')),
    ]);
    expect(first).toBe('silence');
    await silent.send('POST /_control/reset', { body: {} });
    expect((await silent.send('GET api/products')).status).toBe(200);
    const broken = expect(unanswered).rejects.toThrow();
    await silent.service.close();
    await broken;
  });

  it.each([{ path: 'user' }, { method: 'GET', path: 'user', outcome: 'explode' }])(
    'refuses to be asked for %j',
    async (body) => {
      expect((await client.send('POST /_control/faults', { body })).status).toBe(400);
    },
  );
});

it('keeps what it received, with the tracker’s events made readable', async () => {
  const encoded = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
  const event = { schema: 'iglu:unstruct', data: { schema: 'iglu:tap', data: { target: 'käse' } } };
  await client.send('POST /analytics/com.snowplowanalytics.snowplow/tp2', {
    body: { schema: 'iglu:payload', data: [{ e: 'ue', ue_px: encoded(event) }, { e: 'pv' }] },
  });
  await client.send('GET api/user?a=1');
  expect((await client.send('GET /_control/requests')).body).toMatchObject([
    { method: 'POST', path: '/analytics/com.snowplowanalytics.snowplow/tp2' },
    { method: 'GET', path: 'user', query: { a: '1' }, headers: { 'x-lumtor-did': 'device-1' } },
  ]);
  expect(client.service.tracked()).toEqual([{ e: 'ue', ue_pr: event }, { e: 'pv' }]);
});

describe('pictures', () => {
  it('has one for every product, at the size asked for', async () => {
    for (const { id } of products) {
      const answer = await client.send(`GET /images/${id}/normal_320x200.png`);
      expect(answer.headers.get('content-type')).toBe('image/svg+xml');
      expect(answer.body).toContain('width="320" height="200"');
    }
    expect((await client.send('GET /images/waitlist/milk/extra-large.jpg')).body).toContain(
      'width="960"',
    );
    expect((await client.send('GET /images/constructor/small.png')).status).toBe(404);
  });

  const upload = (type: string, name = 'file') => {
    const body = new FormData();
    body.append(name, new Blob(['\r\n--not a mark\r\n'], { type }), 'me.jpeg');
    return body;
  };

  it('keeps an uploaded avatar byte by byte, and takes nothing that could run', async () => {
    const send = (body: FormData) =>
      client.send('POST api/images/CUSTOMER_AVATAR', { body, headers: client.as(noor) });
    const { id } = (await send(upload('image/jpeg'))).body as { id: string };
    const shown = await client.send(`GET /images/${id}/small.png`);
    expect(shown.headers.get('content-type')).toBe('image/jpeg');
    expect(shown.body).toBe('\r\n--not a mark\r\n');
    expect((await send(upload('image/svg+xml'))).status).toBe(400);
  });

  it('takes the photos of a delivery under the name "images" only', async () => {
    const send = (body: FormData) =>
      client.send('PUT api/deliveries/d/feedback/r/article/a/images', {
        body,
        headers: client.as(noor),
      });
    expect((await send(upload('image/png', 'images'))).status).toBe(200);
    expect((await send(upload('image/png', 'photo'))).status).toBe(400);
  });
});

describe('with a web app', () => {
  let folder: string;
  let web: Client;

  beforeAll(async () => {
    folder = await mkdtemp(join(tmpdir(), 'service-'));
    await mkdir(join(folder, 'app'));
    await writeFile(join(folder, 'secret.txt'), 'secret');
    await writeFile(join(folder, 'app', 'index.html'), 'the app');
    await writeFile(join(folder, 'app', 'a b.js'), 'code');
    web = await startWithClient({ web: join(folder, 'app') });
  });
  afterAll(async () => {
    await web.service.close();
    await rm(folder, { recursive: true });
  });

  it.each([
    ['/', 200, 'the app'],
    ['/basket/summary?root=x', 200, 'the app'],
    ['/a%20b.js', 200, 'code'],
    ['/missing.js', 404, expect.anything()],
    ['/api/user', 404, expect.anything()],
  ])('answers %s with %s', async (path, status, body) => {
    expect(await web.send(`GET ${path}`)).toMatchObject({ status, body });
  });

  it.each(['/../secret.txt', '/..%2fsecret.txt', '/%2e%2e/secret.txt'])(
    'does not leave the folder for %s',
    async (path) => {
      // fetch would tidy the path up before it sends it.
      const text = await new Promise<string>((resolve, reject) => {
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
      expect(text).not.toContain('secret');
    },
  );
});
