/*
 * Tests how 'readSettings' fills the settings from the address, then the build's service and the
 * phone's language, then fixed defaults. The helper 'read' puts each query behind the same
 * localhost address, so only the query and the build values differ.
 */
import { readSettings } from './readSettings';

const read = (query: string, build?: Parameters<typeof readSettings>[1]) =>
  readSettings(new URL(`http://localhost:8081/${query}`), build);

it('works without any setting', () => {
  expect(read('')).toMatchObject({
    service: 'http://localhost:8081',
    locale: 'en',
    country: 'NL',
    flags: [],
    framed: false,
  });
});

// The address wins over the build, and its trailing slash is dropped.
it('takes the service of the build, and another one from the address bar', () => {
  const build = { service: 'http://localhost:4010' };
  expect(read('', build).service).toBe('http://localhost:4010');
  expect(read('?service=http://shop/', build).service).toBe('http://shop');
});

// Without '?locale=' the country is tried as a language: 'de' gives German and the country 'DE'.
// 'klingon' is no known language and no country is given, so 'nl-BE' decides: 'nl', and from it
// 'NL'.
it.each([
  ['?locale=fr&country=DE', { locale: 'fr', country: 'DE' }],
  ['?country=de', { locale: 'de', country: 'DE' }],
  ['?locale=klingon', { locale: 'nl', country: 'NL' }],
])('reads the language of "%s"', (query, expected) => {
  expect(read(query, { language: 'nl-BE' })).toMatchObject(expected);
});

it('mounts a root with the properties that can be read', () => {
  const properties = encodeURIComponent('{"viewId":"a"}');
  expect(read(`?root=Basket&props=${properties}`).root).toEqual({
    name: 'Basket',
    properties: { viewId: 'a' },
  });
  // Unreadable properties become an empty record, and the root is kept.
  expect(read('?root=Basket&props={oops').root).toEqual({ name: 'Basket', properties: {} });
});
