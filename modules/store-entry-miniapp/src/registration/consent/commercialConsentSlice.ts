import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type AsyncState,
  type Failure,
  failure,
  idle,
  loading,
  success,
} from 'lumtor-store-app-kit';
import type { PublicConsentRequest } from 'lumtor-store-core';

export interface ConsentDecision {
  decision: boolean;
  optInToken: string;
}

export interface CommercialConsentState {
  consentState: AsyncState<PublicConsentRequest[]>;
  updateConsentState: AsyncState<boolean>;
}

const initialState: CommercialConsentState = { consentState: idle(), updateConsentState: idle() };

export const commercialConsentSlice = createSlice({
  name: 'commercialConsent',
  initialState,
  reducers: {
    retrieveCommercialConsent: (state, _action: PayloadAction<{ optInToken: string }>) => {
      state.consentState = loading();
    },
    retrieveCommercialConsentSuccess: (state, action: PayloadAction<PublicConsentRequest[]>) => {
      state.consentState = success(action.payload);
    },
    retrieveCommercialConsentFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.consentState = failure(payload);
    },
    updateCommercialConsent: (state, _action: PayloadAction<ConsentDecision>) => {
      state.updateConsentState = loading();
    },
    updateCommercialConsentSuccess: (state, { payload }: PayloadAction<boolean>) => {
      state.updateConsentState = success(payload);
    },
    updateCommercialConsentFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.updateConsentState = failure(payload);
    },
    reset: () => initialState,
  },
});
