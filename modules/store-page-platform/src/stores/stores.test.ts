import { waitFor } from '@testing-library/react-native';
import { CartRepository, SessionManager } from 'lumtor-store-core';
import { autorun } from 'mobx';
import { Subject } from 'rxjs';
import { GlobalPageStateRepository, PersistedPageStateRepository } from '.';

afterEach(() => jest.useRealTimers());

describe('GlobalPageStateRepository', () => {
  const cart = CartRepository.emptyCart;
  const customerChanges = new Subject<void>();
  const create = () => new GlobalPageStateRepository(cart, customerChanges);

  it('serves the cart and refuses other uses of reserved keys', () => {
    const state = create();
    expect(state.get('CART')).toBe(cart);
    expect(() => state.get('user')).toThrow('user is reserved but did not have a value');
    expect(() => state.set('Cart', 1)).toThrow('Cart is reserved and should not be modified');
    expect(() => state.update('device', () => {})).toThrow('device is reserved');
    expect(state.get('constructor')).toBeUndefined();
  });

  it('stores defaults, merges and replaces', () => {
    const state = create();
    const updater = jest.fn();
    state.update('a', updater);
    expect(updater).not.toHaveBeenCalled();

    expect([state.get('a', 1), state.get('a', 2)]).toEqual([1, 1]);
    state.set('b', { y: 2 }, true, { x: 1 });
    expect(state.get('b')).toEqual({ x: 1, y: 2 });
    state.set('b', { z: 3 });
    expect(state.get('b')).toEqual({ z: 3 });
  });

  it("notifies observers once per write, and forgets the previous customer's values", () => {
    const state = create();
    const seen: unknown[] = [];
    const stop = autorun(() => seen.push(JSON.stringify(state.get('a'))));
    state.set('a', { x: 1, y: 2 }, true);
    customerChanges.next();
    stop();
    expect(seen).toEqual([undefined, '{"x":1,"y":2}', undefined]);
  });

  it('is emptied when the host switches accounts, but not when it updates the flags', () => {
    const { setUserSession } = SessionManager.getInstance();
    setUserSession({ userId: 'noor', featureFlags: [] });
    const state = GlobalPageStateRepository.getInstance(cart);
    state.set('diet', 'vegan');

    setUserSession({ userId: 'noor', featureFlags: ['PARCELS'] });
    expect(state.get('diet')).toBe('vegan');
    setUserSession({ userId: 'jonas', featureFlags: [] });
    expect(state.get('diet')).toBeUndefined();
  });
});

describe('PersistedPageStateRepository', () => {
  const createStorage = (saved: string | null = null) => ({
    saved,
    getItem: jest.fn(async () => saved),
    async setItem(_key: string, json: string) {
      this.saved = json;
    },
  });
  const open = async (storage = createStorage()) => {
    const state = new PersistedPageStateRepository('test', storage);
    await state.restored;
    return state;
  };

  it('survives a restart, with changes made in place', async () => {
    const storage = createStorage();
    const state = await open(storage);
    state.set('a', { x: 1 });
    state.set('a', { y: 2 }, undefined, true);
    state.update('a', (value) => Object.assign(value as object, { x: 3 }));

    expect((await open(createStorage(storage.saved))).get('a')).toEqual({ x: 3, y: 2 });
  });

  it('expires entries by their ttl', async () => {
    const state = await open();
    jest.useFakeTimers();
    state.set('short', 1, 1000);
    state.set('extended', 1, 1000);
    state.set('unlimited', 1, 1000);
    state.set('unlimited', 2);

    jest.advanceTimersByTime(999);
    expect(state.get('short')).toBe(1);
    state.update('extended', () => {}, undefined, 1000);
    jest.advanceTimersByTime(2);

    const keys = ['short', 'extended', 'unlimited'];
    expect(keys.map((key) => state.get(key, 'default'))).toEqual(['default', 1, 2]);
  });

  it('saves only after the restore; early writes win, early defaults do not', async () => {
    const entry = { value: 'saved' };
    const saved = JSON.stringify({ store: { untouched: entry, read: entry, written: entry } });
    const storage = createStorage(saved);
    const state = new PersistedPageStateRepository('test', storage);

    state.get('read', 'default');
    state.get('written', 'default');
    state.set('written', 'early');
    expect(storage.saved).toBe(saved);
    await state.restored;

    expect(JSON.parse(storage.saved ?? '')).toEqual({
      store: { untouched: entry, read: entry, written: { value: 'early' } },
    });
  });

  it('starts empty when the saved data is unreadable, and reports a failed save', async () => {
    const report = jest.spyOn(console, 'error').mockImplementation(() => {});
    const storage = {
      ...createStorage('{"store'),
      setItem: () => Promise.reject(new Error('Full')),
    };
    const state = await open(storage);
    const updater = jest.fn();
    state.update('a', updater);
    state.set('a', 1);

    expect(updater).toHaveBeenCalledWith(undefined);
    expect(state.get('a')).toBe(1);
    await waitFor(() => expect(report).toHaveBeenCalledWith(new Error('Full')));
    report.mockRestore();
  });
});
