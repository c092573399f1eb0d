import { act, renderHook } from '@testing-library/react-native';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { ZMLAction } from 'lumtor-store-core';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BehaviorSubject } from 'rxjs';
import { useDebouncedSafeAreaInsets, useKeepAwake, useOnMount, useOnPageFocus } from '.';
import { getScrollDirection } from './useScrollDirectionChange';

jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: jest.fn(),
  deactivateKeepAwake: jest.fn(),
}));

afterEach(() => jest.useRealTimers());

it('runs onMount once, and the latest onPageFocus at each return to the front', () => {
  const page = { onZMLAction: jest.fn(), pageIsFocused: new BehaviorSubject(true) };
  const copy = (text: string): ZMLAction => ({ actionType: 'COPY', text });
  const { rerender, unmount } = renderHook(
    (version: number) => {
      useOnMount(copy(`mount ${version}`), page, []);
      useOnPageFocus(copy(`focus ${version}`), page, []);
    },
    { initialProps: 1 },
  );

  rerender(2);
  page.pageIsFocused.next(false);
  page.pageIsFocused.next(true);
  unmount();
  page.pageIsFocused.next(true);

  expect(page.onZMLAction.mock.calls.map(([action]) => action.text)).toEqual([
    'mount 1',
    'focus 2',
  ]);
});

/** As on Android: the flag belongs to the activity's window, and is only set for the first tag. */
const mockAndroidKeepAwake = () => {
  const tags = new Set<string | undefined>();
  let activity: { isAwake: boolean } | undefined = { isAwake: false };
  const getActivity = () => {
    if (!activity) throw new Error('The current activity is no longer available');
    return activity;
  };
  jest.mocked(activateKeepAwakeAsync).mockImplementation(async (tag) => {
    const current = getActivity();
    if (tags.size === 0) current.isAwake = true;
    tags.add(tag);
  });
  jest.mocked(deactivateKeepAwake).mockImplementation(async (tag) => {
    const current = getActivity();
    if (tags.size === 1 && tags.has(tag)) current.isAwake = false;
    tags.delete(tag);
  });
  return {
    destroyActivity: () => {
      activity = undefined;
    },
    createActivity: () => {
      activity = { isAwake: false };
    },
    isAwake: async () => {
      await new Promise((resolve) => setTimeout(resolve));
      return activity?.isAwake;
    },
  };
};

it('keeps the screen awake while focused, and releases only its own hold on unmount', async () => {
  const { isAwake } = mockAndroidKeepAwake();
  const focus = new BehaviorSubject(true);
  const other = renderHook(() => useKeepAwake(focus, false));
  const recipe = renderHook(() => useKeepAwake(focus, true));

  other.unmount();
  expect(await isAwake()).toBe(true);
  focus.next(false);
  expect(await isAwake()).toBe(false);
  focus.next(true);
  expect(await isAwake()).toBe(true);
  recipe.unmount();
  expect(await isAwake()).toBe(false);
});

it.each(['before', 'after'])(
  'keeps the screen awake when the old page unmounts %s the new activity has mounted its own',
  async (order) => {
    const { createActivity, destroyActivity, isAwake } = mockAndroidKeepAwake();
    const mountRecipe = () => renderHook(() => useKeepAwake(new BehaviorSubject(true), true));
    const recipe = mountRecipe();
    expect(await isAwake()).toBe(true);

    destroyActivity();
    if (order === 'before') recipe.unmount();
    await isAwake();
    createActivity();
    const recreated = mountRecipe();
    if (order === 'after') recipe.unmount();
    expect(await isAwake()).toBe(true);
    recreated.unmount();
    expect(await isAwake()).toBe(false);
  },
);

it('applies insets after 50 ms of quiet, and keeps the identity of equal ones', () => {
  jest.useFakeTimers();
  const setTop = (top: number) =>
    jest.mocked(useSafeAreaInsets).mockReturnValue({ top, right: 0, bottom: 0, left: 0 });
  setTop(0);
  const { result, rerender } = renderHook(useDebouncedSafeAreaInsets);
  const initial = result.current;
  const change = (top: number, thenWait: number) => {
    setTop(top);
    rerender({});
    act(() => jest.advanceTimersByTime(thenWait));
  };

  change(10, 49);
  change(0, 50);
  expect(result.current).toBe(initial);
  change(10, 49);
  change(20, 50);
  expect(result.current.top).toBe(20);
});

it.each([
  [0, 10, 'DOWN'],
  [10, 5, 'UP'],
  [10, 10, undefined],
  [0, -20, undefined],
  [-20, 0, undefined],
  [400, 440, undefined],
  [460, 439, 'UP'],
])('scrolling from %d to %d in a list that ends at 500 is %s', (from, to, direction) => {
  expect(getScrollDirection(from, to, 500, 1000)).toBe(direction);
});
