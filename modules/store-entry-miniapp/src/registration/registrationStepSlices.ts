/*
 * Tracks the progress of the registration steps for their screens. A save action sets loading, an
 * epic does the work, and a following action sets success, failure or the initial state again.
 * Apart from the selected customer type, the input isn't kept here: the reducers ignore the
 * payload of a save, and the epics take it from the action.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Failure, failure, loading, success } from 'lumtor-store-app-kit';
import type { BusinessDetails, CustomerType, LumtorNetworkError } from 'lumtor-store-core';
import { customerTypeInitialState, formInitialState, refused } from '../accountForms/formStates';

export const registrationCustomerTypeSlice = createSlice({
  name: 'registrationCustomerType',
  initialState: customerTypeInitialState,
  reducers: {
    setCustomerType: (state, { payload }: PayloadAction<CustomerType>) => {
      state.selectedCustomerType = payload;
    },
    // Changes just the progress and leaves `selectedCustomerType` in place, because
    // `setCustomerTypeEpic` reads the selection from this slice after this reducer has run.
    onSave: (state) => {
      state.state = loading();
    },
    onSaveSuccess: (state) => {
      state.state = success();
    },
    // Puts the selection back to its initial value as well. The saved type is unaffected, as it
    // lives in the shared slice.
    reset: () => customerTypeInitialState,
  },
});

export const registrationBusinessDetailsSlice = createSlice({
  name: 'registrationBusinessDetails',
  initialState: formInitialState,
  reducers: {
    saveBusinessDetails: (_state, _action: PayloadAction<BusinessDetails>) => ({
      state: loading(),
    }),
    saveBusinessDetailsSuccess: () => ({ state: success() }),
    // Can arrive long after this step succeeded, when the server refuses the registration number
    // in the final request.
    saveBusinessDetailsFailure: (_state, { payload: message }: PayloadAction<string>) => ({
      state: failure({ message }),
    }),
    reset: () => formInitialState,
  },
});

export const registrationPasswordFormSlice = createSlice({
  name: 'registrationPasswordForm',
  initialState: formInitialState,
  reducers: {
    savePassword: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    onSaveSuccess: () => ({ state: success() }),
    reset: () => formInitialState,
  },
});

/** The last step: submitting the phone number sends the whole registration. */
export const registrationPhoneNumberFormSlice = createSlice({
  name: 'registrationPhoneNumberForm',
  initialState: formInitialState,
  reducers: {
    registerUser: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    registerUserSuccess: () => ({ state: success() }),
    // Takes the whole network error rather than a message, since `businessRegistrationFailureEpic`
    // reads the field details from the same action.
    registerUserFailure: (_state, { payload }: PayloadAction<LumtorNetworkError>) => ({
      state: refused(payload),
    }),
    reset: () => formInitialState,
  },
});

/** For an account that already exists, so the details go to the server at once. */
export const businessDetailsSlice = createSlice({
  name: 'businessDetails',
  initialState: formInitialState,
  reducers: {
    saveBusinessDetails: (_state, _action: PayloadAction<BusinessDetails>) => ({
      state: loading(),
    }),
    businessDetailsSuccess: () => ({ state: success() }),
    // The epic sends this for failures with a server error; others lead to `reset`.
    businessDetailsFailure: (_state, { payload }: PayloadAction<Failure>) => ({
      state: failure(payload),
    }),
    reset: () => formInitialState,
  },
});
