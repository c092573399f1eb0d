import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LegacyCart } from './LegacyCart';

export interface CartSliceState {
  /** Undefined until the host sends its first cart. */
  legacyCart?: LegacyCart;
}

const initialState: CartSliceState = {};

/** Holds the host's cart in a mini-app's Redux store, under the key `cartState`. */
export const cartSlice = createSlice({
  name: 'cart',
  initialState,
  reducers: {
    onNewLegacyCart: (_state, { payload }: PayloadAction<LegacyCart>): CartSliceState => ({
      legacyCart: payload,
    }),
  },
});
