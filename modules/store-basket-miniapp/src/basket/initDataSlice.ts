import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { BasketItem } from '../viewModel/BasketViewModel';

/** The launch properties. */
export interface BasketInitData {
  viewId: string;
  featureFlags?: { name: string }[];
  /** Orders that are placed, and that the customer may still be able to add to. */
  ongoingDeliveries?: { slotId: string; deliveryId?: string }[];
  /** The customer has never ordered. */
  isZeroOrderUser?: boolean;
}

interface InitDataState {
  initData?: BasketInitData;
  /** The host's message, unstyled. */
  minimumOrderValueError?: string;
}

const initialState: InitDataState = {};

export const initDataSlice = createSlice({
  name: 'initDataSlice',
  initialState,
  reducers: {
    setInitData(state, { payload }: PayloadAction<BasketInitData>) {
      state.initData = payload;
    },
    setMinimumOrderValueError(state, { payload }: PayloadAction<string>) {
      state.minimumOrderValueError = payload;
    },
    resetMovError(state) {
      state.minimumOrderValueError = undefined;
    },
    /** Only feeds analytics. */
    onBasketItemView(_state, _action: PayloadAction<BasketItem[]>) {},
  },
});
