import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Failure, type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { Delivery, Id, TipConfig } from '../repositories';

interface SharedState {
  tipConfig: NumericAsyncState<TipConfig>;
  deliveryState: NumericAsyncState<Delivery>;
  /** The comment on a whole issue report. */
  comment?: string;
  /** Carries the text of the rating sheet over to the tip's message. */
  feedbackText?: string;
  isTipAdded?: boolean;
}

const { failure, idle, loading, success } = numericState;

const initialState: SharedState = { tipConfig: idle(), deliveryState: idle() };

export const sharedSlice = createSlice({
  name: 'sharedState',
  initialState,
  reducers: {
    retrieveTipConfig(state, _action: PayloadAction<{ deliveryId: Id }>) {
      state.tipConfig = loading();
    },
    retrieveTipConfigSuccess(state, { payload }: PayloadAction<TipConfig>) {
      state.tipConfig = success(payload);
    },
    retrieveTipConfigFailure(state, { payload }: PayloadAction<Failure>) {
      state.tipConfig = failure(payload);
    },

    retrieveDelivery(state, _action: PayloadAction<{ deliveryId: Id }>) {
      state.deliveryState = loading();
    },
    retrieveDeliverySuccess(state, { payload }: PayloadAction<Delivery>) {
      state.deliveryState = success(payload);
    },
    retrieveDeliveryFailed(state, { payload: { message } }: PayloadAction<Failure>) {
      state.deliveryState = failure({ message });
    },

    setComment(state, { payload }: PayloadAction<{ comment: string }>) {
      state.comment = payload.comment;
    },
    setFeedbackText(state, { payload }: PayloadAction<{ text?: string }>) {
      state.feedbackText = payload.text;
    },
    setIsTipAdded(state, { payload }: PayloadAction<boolean>) {
      state.isTipAdded = payload;
    },
  },
});

export const {
  retrieveDelivery,
  retrieveDeliveryFailed,
  retrieveDeliverySuccess,
  retrieveTipConfig,
  retrieveTipConfigFailure,
  retrieveTipConfigSuccess,
  setComment,
  setFeedbackText,
  setIsTipAdded,
} = sharedSlice.actions;
