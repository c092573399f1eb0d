/*
 * Keeps the list of flights that are under way. They are appended as they start and removed by
 * creation time, so flights that share a millisecond leave together.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { FlyToBasketItem } from 'lumtor-store-basket';
import type { RootState } from '../store';

/** In milliseconds. A flight leaves the list after the same time. */
export const FLYING_TO_BASKET_ANIMATION_DURATION = 450;

export const flyToBasketSlice = createSlice({
  name: 'flyToBasket',
  initialState: { flyingArticles: [] as FlyToBasketItem[] },
  reducers: {
    // Changes no state; the action exists for `onComponentDidMountEpic`.
    onComponentDidMount: () => {},
    // Drops unfinished flights. Their delayed finish action still arrives and then finds nothing
    // to remove.
    onComponentWillUnmount: (state) => {
      state.flyingArticles = [];
    },
    onArticleAdd: (state, { payload }: PayloadAction<FlyToBasketItem>) => {
      state.flyingArticles.push(payload);
    },
    onArticleAnimationFinished: (state, { payload }: PayloadAction<number>) => {
      state.flyingArticles = state.flyingArticles.filter((item) => item.createdTime !== payload);
    },
  },
});

export const selectFlyingArticles = (state: RootState) => state.flyToBasket.flyingArticles;
