import { autorun, observable, toJS } from 'mobx';
import {
  clamp,
  getNumberOfEmpleesRange,
  hashCode,
  isFeatureEnabled,
  isUserWithAddressId,
  ProxyConfiguration,
  ProxyType,
  trimBusiness,
  updateOrMergeValueInObservable,
} from '.';

it('finds a feature flag by its exact name', () => {
  expect(isFeatureEnabled([{ name: 'DELETE_ACCOUNT' }], 'DELETE_ACCOUNT')).toBe(true);
  expect(isFeatureEnabled([{ name: 'DELETE_ACCOUNT' }], 'BLOCK_DELETE_ACCOUNT')).toBe(false);
  expect(isFeatureEnabled([{ name: 'delete_account' }], 'DELETE_ACCOUNT')).toBe(false);
});

it.each([
  [1, '1'],
  [7, '7'],
  [10, '2 - 10'],
  [200, '51 - 200'],
  [201, '201+'],
])('labels %d employees "%s"', (count, label) => {
  expect(getNumberOfEmpleesRange(count)).toBe(label);
});

it('trims the texts of business details and adds none', () => {
  expect(trimBusiness({ businessName: ' Bakery ', employeeCount: 50 })).toEqual({
    businessName: 'Bakery',
    employeeCount: 50,
  });
});

it('tells a stored address by its id, even an empty one', () => {
  expect(isUserWithAddressId({ address: { id: '' } })).toBe(true);
  expect(isUserWithAddressId({ address: {} })).toBe(false);
  expect(isUserWithAddressId({})).toBe(false);
});

it('hashes as others do', () => {
  expect(hashCode('a')).toBe(7929297801672961);
  expect(hashCode('revenue', 1)).toBe(8697026808958300);
});

it.each([
  [5, 5],
  [-1, 0],
  [11, 10],
])('clamps %d to %d', (value, clamped) => {
  expect(clamp(value, 0, 10)).toBe(clamped);
});

it('keeps the login of a proxy only when it is whole and the type knows one', () => {
  const login = (type: ProxyType, name?: string, password?: string) =>
    new ProxyConfiguration(type, 'proxy', 80, name, password).username;
  expect(login(ProxyType.HTTP, 'name', 'password')).toBe('name');
  expect(login(ProxyType.HTTP, 'name')).toBeUndefined();
  expect(login(ProxyType.SOCKS, 'name', 'password')).toBeUndefined();
});

describe('updateOrMergeValueInObservable', () => {
  const entry = { value: { sort: 'price', filters: ['vegan'] }, expiresAt: 5 };

  it.each([
    ['replaces', true, { value: { sort: 'name' } }, { value: { sort: 'name' } }],
    [
      'merges at every depth, lists whole',
      false,
      { value: { filters: [], page: 2 }, expiresAt: undefined },
      { value: { sort: 'price', filters: [], page: 2 }, expiresAt: 5 },
    ],
    ['replaces what is no record', false, 'none', 'none'],
  ])('%s', (_, replace, value, expected) => {
    const store = observable({ entry });
    updateOrMergeValueInObservable(store, 'entry', value, replace);
    expect(toJS(store)).toEqual({ entry: expected });
  });

  it('stores a value where none was, and tells its observers once', () => {
    const store: Record<string, { a: number; b: number }> = observable({});
    const seen: unknown[] = [];
    autorun(() => seen.push(store.page && store.page.a + store.page.b));
    updateOrMergeValueInObservable(store, 'page', { a: 1, b: 1 }, false);
    updateOrMergeValueInObservable(store, 'page', { a: 2, b: 2 }, false);
    expect(seen).toEqual([undefined, 2, 4]);
  });

  it('lets no key reach a prototype', () => {
    const hostile = JSON.parse(
      '{"__proto__":{"hacked":1},"constructor":{"prototype":{"hacked":1}}}',
    );
    const store = observable({ page: {} });
    updateOrMergeValueInObservable(store, 'page', hostile, false);
    updateOrMergeValueInObservable(store, '__proto__', { hacked: 1 }, false);
    updateOrMergeValueInObservable(store, '__proto__', { hacked: 1 }, true);
    expect(({} as { hacked?: number }).hacked).toBeUndefined();
    expect(toJS(store)).toEqual({ page: {} });
    expect(Object.getPrototypeOf(store)).toBe(Object.getPrototypeOf(observable({})));
  });
});
