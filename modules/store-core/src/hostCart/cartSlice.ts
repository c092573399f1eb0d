import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LegacyCart } from './LegacyCart';

export interface CartSliceState {
  /** Absent until the host sends its first cart. */
  legacyCart?: LegacyCart;
}

const initialState: CartSliceState = {};

/** The host's cart in the store of a mini-app, which mounts it as `cartState`. */
export const cartSlice = createSlice({
  name: 'cart',
  initialState,
  reducers: {
    onNewLegacyCart: (_state, { payload }: PayloadAction<LegacyCart>): CartSliceState => ({
      legacyCart: payload,
    }),
  },
});
