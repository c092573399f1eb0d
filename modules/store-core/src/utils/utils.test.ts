import { autorun, observable, toJS } from 'mobx';
import { clamp, hashCode, updateOrMergeValueInObservable } from '.';

it('matches the cyrb53 reference values', () => {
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

describe('updateOrMergeValueInObservable', () => {
  const entry = { value: { sort: 'price', filters: ['vegan'] }, expiresAt: 5 };

  it.each([
    ['replaces', true, { value: { sort: 'name' } }, { value: { sort: 'name' } }],
    [
      'deep-merges objects and replaces arrays',
      false,
      { value: { filters: [], page: 2 }, expiresAt: undefined },
      { value: { sort: 'price', filters: [], page: 2 }, expiresAt: 5 },
    ],
    ['replaces a non-object value', false, 'none', 'none'],
  ])('%s', (_, replace, value, expected) => {
    const store = observable({ entry });
    updateOrMergeValueInObservable(store, 'entry', value, replace);
    expect(toJS(store)).toEqual({ entry: expected });
  });

  it('adds a missing key and notifies observers once per update', () => {
    const store: Record<string, { a: number; b: number }> = observable({});
    const seen: unknown[] = [];
    autorun(() => seen.push(store.page && store.page.a + store.page.b));
    updateOrMergeValueInObservable(store, 'page', { a: 1, b: 1 }, false);
    updateOrMergeValueInObservable(store, 'page', { a: 2, b: 2 }, false);
    expect(seen).toEqual([undefined, 2, 4]);
  });

  it('is safe from prototype pollution', () => {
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
