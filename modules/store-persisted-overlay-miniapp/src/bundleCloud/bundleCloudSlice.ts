/*
 * Holds the state of the promotion card, which goes from empty to visible, to sliding out and back
 * to empty. A new cart can make it visible from any of these states.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '../store';
import { type BundleCloudData, isPromotionComplete } from './bundleCloudData';

/** "DISMISSAL" lasts while the card slides out. */
export type BundleCloudState =
  { type: 'EMPTY'; data?: undefined } | { type: 'VISIBLE' | 'DISMISSAL'; data: BundleCloudData };

const initialState: { state: BundleCloudState } = { state: { type: 'EMPTY' } };

export const bundleCloudSlice = createSlice({
  name: 'bundleCloud',
  initialState,
  reducers: {
    setBundleCloudState: (_, { payload }: PayloadAction<BundleCloudState>) => ({ state: payload }),
    dismissBundleCloud: (slice) => {
      // Only the type changes, so the card still has its data to show during the slide. Dismissing
      // again in that phase skips to empty.
      if (slice.state.type === 'VISIBLE') slice.state.type = 'DISMISSAL';
      else slice.state = initialState.state;
    },
    cleanupBundleCloud: () => initialState,
  },
});

export const selectBundleCloudState = (state: RootState) => state.bundleCloud.state;

/**
 * A card that is already sliding out does not count as completed.
 */
export const checkIfPromoProgressIsCompleted = (state: BundleCloudState) =>
  state.type === 'VISIBLE' && isPromotionComplete(state.data);
