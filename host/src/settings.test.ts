/*
 * Tests how 'readSettings' weighs the address, the build's service and the browser's language
 * against each other. The helper 'read' uses a localhost address, where all parameters count; the
 * last test changes the origin to see which ones are dropped elsewhere.
 */
import { readSettings } from './settings';

const read = (query: string, build?: Parameters<typeof readSettings>[1]) =>
  readSettings(new URL(`http://localhost:8081/${query}`), build);

// The country isn't given either: 'NL' follows from the fallback language 'en'.
it('has defaults', () => {
  expect(read('')).toMatchObject({
    service: 'http://localhost:8081',
    locale: 'en',
    country: 'NL',
    flags: [],
    framed: false,
  });
});

it("prefers ?service= to the build's service URL", () => {
  const build = { service: 'http://localhost:4010' };
  expect(read('', build).service).toBe('http://localhost:4010');
  // The slash at the end is cut off, so paths can be appended to the service with their own slash.
  expect(read('?service=http://shop/', build).service).toBe('http://shop');
});

// The browser speaks 'nl-BE' in each row. A country that is also a language code decides the
// language before the browser does, so 'de' gives German; 'klingon' matches nothing and falls
// through to 'nl', which brings the country 'NL'.
it.each([
  ['?locale=fr&country=DE', { locale: 'fr', country: 'DE' }],
  ['?country=de', { locale: 'de', country: 'DE' }],
  ['?locale=klingon', { locale: 'nl', country: 'NL' }],
])('reads the language of "%s"', (query, expected) => {
  expect(read(query, { language: 'nl-BE' })).toMatchObject(expected);
});

it('reads a root and its props, and ignores malformed props', () => {
  const props = encodeURIComponent('{"viewId":"a"}');
  expect(read(`?root=Basket&props=${props}`).root).toEqual({
    name: 'Basket',
    props: { viewId: 'a' },
  });
  // Text that isn't JSON costs the props alone: the root is still mounted.
  expect(read('?root=Basket&props={oops').root).toEqual({ name: 'Basket', props: {} });
});

it.each([
  ['http://localhost:8081', true],
  ['http://127.0.0.1:4010', true],
  ['http://[::1]:8081', true],
  ['https://shop.example', false],
  ['http://192.168.1.20:8081', false],
  ['https://localhost.evil.example', false],
  ['https://127.0.0.1.evil.example', false],
])('on %s, obeys service, root, props and launch: %s', (origin, obeys) => {
  const query = '?service=https://evil.example&root=Basket&props={"a":1}&launch=Home';
  expect(readSettings(new URL(`${origin}/${query}`))).toMatchObject(
    obeys
      ? { service: 'https://evil.example', root: { props: { a: 1 } }, launch: 'Home' }
      : { service: origin, root: undefined, launch: undefined },
  );
});
