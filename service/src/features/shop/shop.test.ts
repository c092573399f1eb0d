/*
 * Tests the shop's pages through requests to a running service: it follows links from page to
 * page, compares compressed with plain answers, gathers tiles across deferred slots, and checks
 * refusals. One service is started for the whole file, so the tests share it.
 */
import { isRecord } from '../../http';
import { languages } from '../../language';
import { type Client, startWithClient } from '../../testClient';
import { products } from '../products';

let client: Client;
beforeAll(async () => {
  client = await startWithClient();
});
afterAll(() => client.service.close());

/**
 * Collects records at any depth, a parent before its children, so tiles come out in the order in
 * which the page lists them.
 */
const recordsIn = (value: unknown): Record<string, unknown>[] =>
  typeof value === 'object' && value !== null
    ? [...(isRecord(value) ? [value] : []), ...Object.values(value).flatMap(recordsIn)]
    : [];

/** The request that the host's link leads to. */
const pathOf = (link: string) =>
  link.replace(/^(page|sheet)\//, '').replace(/^(product|alternatives)\//, '$1?id=');

it.each(languages)(
  'every link leads to a page with unique ids and known images, in %s',
  async (language) => {
    const headers = { ...client.as('noor@example.com'), 'accept-language': language };
    // Starting points only; the loop below adds the rest from the links it finds.
    const paths = new Set([
      'home',
      'recommendations',
      'alternatives?id=asparagus',
      'alternatives?id=milk',
    ]);
    const imageIds = new Set<unknown>();
    // A set hands out entries added during the loop and ignores repeats, so this visits each page
    // once and ends even where pages link to each other.
    for (const path of paths) {
      const { status, body } = await client.send(`GET api/pages/${path}`, { headers });
      // The path sits in both objects so that a failure names the page.
      expect({ path, status }).toEqual({ path, status: 200 });
      const records = recordsIn(body);
      const ids = records
        .filter(({ type }) => type === 'ZML' || type === 'BLOCK')
        .map(({ id }) => id);
      expect(ids).toEqual([...new Set(ids)]);
      for (const { actionType, imageId, target } of records) {
        // A target of `page/product/milk` becomes `product?id=milk`.
        if (actionType === 'OPEN') paths.add(pathOf(String(target)));
        if (imageId) imageIds.add(imageId);
      }
    }
    for (const { id } of products) expect(paths).toContain(`product?id=${id}`);
    for (const id of imageIds) {
      expect({ id, status: (await client.send(`GET /images/${id}/small.png`)).status }).toEqual({
        id,
        status: 200,
      });
    }
  },
);

it('compresses a long page for clients that accept it, in each language', async () => {
  const get = (language: string, encoding: string) =>
    client.send('GET api/pages/all-products?count=40', {
      headers: { 'accept-encoding': encoding, 'accept-language': language },
    });
  const compressed = await get('de', 'gzip');
  const plain = await get('de', 'identity');
  expect(compressed.headers.get('content-encoding')).toBe('gzip');
  expect(plain.headers.get('content-encoding')).toBeNull();
  expect(compressed.body).toMatchObject({ id: 'all-products' });
  expect(compressed.body).toEqual(plain.body);
  // A different French body shows that the compressed German one is not reused across languages.
  expect((await get('fr', 'gzip')).body).not.toEqual(plain.body);
});

// The counts sit around the limit of 20 inline tiles: none, exactly full, one over, and many.
it.each([0, 20, 21, 200])('serves each of %d tiles once, inline or in a slot', async (count) => {
  const get = async (path: string) => recordsIn((await client.send(`GET api/pages/${path}`)).body);
  const tileIds = (records: Record<string, unknown>[]) =>
    records.map(({ id }) => String(id)).filter((id) => id.startsWith('tile-'));
  const expected = Array.from({ length: count }, (_, index) => `tile-${index}`);

  const page = await get(`all-products?count=${count}`);
  const ids = tileIds(page);
  expect(ids.length).toBeLessThanOrEqual(20);
  // Each slot names the page and the parameters that fetch its tiles. Appending them in page order
  // lets the comparison below catch gaps, repeats and a wrong order alike.
  for (const { pageConfig } of page.filter(({ type }) => type === 'SUSPENSE')) {
    const { id, parameters } = pageConfig as { id: string; parameters: Record<string, string> };
    ids.push(...tileIds(await get(`${id}?${new URLSearchParams(parameters)}`)));
  }
  expect(ids).toEqual(expected);
  // With `whole=true` the tiles must all come in one answer, with no slots to follow.
  expect(tileIds(await get(`all-products?count=${count}&whole=true`))).toEqual(expected);
});

it.each([
  ['category?id=toys', 404],
  ['product?id=unicorn', 404],
  ['all-products?count=-1', 400],
  ['all-products?count=1000000', 400],
])('refuses %s', async (path, status) => {
  expect((await client.send(`GET api/pages/${path}`)).status).toBe(status);
});
