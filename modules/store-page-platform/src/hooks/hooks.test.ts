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

it('keeps the screen awake while focused, and releases only its own hold on unmount', async () => {
  let isAwake = false;
  jest.mocked(activateKeepAwakeAsync).mockImplementation(async () => {
    isAwake = true;
  });
  jest.mocked(deactivateKeepAwake).mockImplementation(async () => {
    isAwake = false;
  });
  const isAwakeAfter = async (step: () => void) => {
    step();
    await new Promise((resolve) => setTimeout(resolve));
    return isAwake;
  };
  const focus = new BehaviorSubject(true);
  const other = renderHook(() => useKeepAwake(focus, false));
  const recipe = renderHook(() => useKeepAwake(focus, true));

  expect(await isAwakeAfter(other.unmount)).toBe(true);
  expect(await isAwakeAfter(() => focus.next(false))).toBe(false);
  expect(await isAwakeAfter(() => focus.next(true))).toBe(true);
  expect(await isAwakeAfter(recipe.unmount)).toBe(false);
});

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
