import { configureStore } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { BehaviorSubject } from 'rxjs';
import { usePageVisibility } from './usePageVisibility';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('plays one tile image at a time, and none without the focus', () => {
  const store = configureStore({ reducer: () => ({}) });
  const pageIsFocused = new BehaviorSubject(true);
  const options = {
    pageIsFocused,
    parentAnalyticsContexts: { current: [] },
    parserContext: { pageInternalState: {}, parsePageExpressionInContext: jest.fn() },
    view: { pageId: 'page', viewId: 'view' },
  };
  const { result, unmount } = renderHook(() => usePageVisibility(options), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });

  const playing = new Set<string>();
  const { tileImageAnimator } = result.current;
  for (const id of ['A', 'B']) {
    const animateImage = () => {
      playing.add(id);
      return () => playing.delete(id);
    };
    tileImageAnimator.onImageLoad({ animateImage, sellingUnitId: id });
  }
  tileImageAnimator.onVisibleTiles(['A', 'B']);
  const playingAfter = (duration: number) => {
    jest.advanceTimersByTime(duration);
    return [...playing];
  };

  expect(playingAfter(2000)).toEqual(['A']);
  expect(playingAfter(5000)).toEqual(['B']);
  pageIsFocused.next(false);
  expect(playingAfter(10_000)).toEqual([]);
  pageIsFocused.next(true);
  expect(playingAfter(2000)).toEqual(['A']);
  unmount();
  expect(playingAfter(10_000)).toEqual([]);
});
