import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { idle, loading, success } from 'lumtor-store-app-kit';
import type { Address, LumtorNetworkError } from 'lumtor-store-core';
import type { CheckAddressResult } from 'lumtor-store-profile';
import { type FormState, refused } from '../../accountForms/formStates';

export type AddressCheck = FormState<CheckAddressResult>;

type Inside = PayloadAction<{ b2bEnabled: boolean }>;
type Outside = PayloadAction<{ consentOptInToken: string }>;
type Refusal = PayloadAction<LumtorNetworkError>;

const initialCheckState: { address?: Address; state: AddressCheck } = { state: idle() };

/** Whether a typed address is in the delivery area. */
export const checkAddressSlice = createSlice({
  name: 'checkAddress',
  initialState: initialCheckState,
  reducers: {
    checkAddress: (state, { payload }: PayloadAction<Address>) => {
      state.address = payload;
      state.state = loading();
    },
    checkAddressSuccess: (state, { payload }: Inside) => {
      state.state = success(payload);
    },
    checkAddressFailure: (state, { payload }: Refusal) => {
      state.state = refused(payload);
    },
    registerLeadlist: (state) => {
      state.state = loading();
    },
    registerLeadlistSuccess: (state, { payload }: Outside) => {
      state.state = success(payload);
    },
    registerLeadlistFailure: (state, { payload }: Refusal) => {
      state.state = refused(payload);
    },
    reset: () => initialCheckState,
  },
});

const initialSpecificationState: { checkAddressState: AddressCheck } = {
  checkAddressState: idle(),
};

/** Whether a picked suggestion is in the delivery area. */
export const addressSpecificationSlice = createSlice({
  name: 'addressSpecification',
  initialState: initialSpecificationState,
  reducers: {
    onAddressSpecificationSubmit: () => ({ checkAddressState: loading() }),
    checkAddressSuccess: (_state, { payload }: Inside) => ({ checkAddressState: success(payload) }),
    registerLeadlist: () => ({ checkAddressState: loading() }),
    registerLeadlistSuccess: (_state, { payload }: Outside) => ({
      checkAddressState: success(payload),
    }),
    registerLeadlistFailure: (_state, { payload }: Refusal) => ({
      checkAddressState: refused(payload),
    }),
    resetState: () => initialSpecificationState,
  },
});
