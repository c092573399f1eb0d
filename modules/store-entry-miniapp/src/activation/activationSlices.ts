import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type AsyncState,
  type Failure,
  failure,
  idle,
  isLoading,
  loading,
  success,
} from 'lumtor-store-app-kit';
import type { BusinessDetails, CustomerType, LumtorNetworkError } from 'lumtor-store-core';
import {
  customerTypeInitialState,
  type FormState,
  formInitialState,
  refused,
} from '../accountForms/formStates';
import type { ActivateUserData } from '../repositories/UserOnboardingRepositoryImpl';

export enum MissingField {
  BusinessRegistrationNumber = 'business-registration-number',
  CustomerType = 'customer-type',
  PhoneNumber = 'phone-number',
  Secret = 'secret',
}

export const isUserMissingField = (name: string): name is MissingField =>
  Object.values<string>(MissingField).includes(name);

export interface ActivationLink {
  country: string;
  token: string;
}

export interface ActivationSharedState {
  /** Holds the password, so it must never be persisted. */
  activateUserData: ActivateUserData;
  country: string;
  missingFields: MissingField[];
  token?: string;
}

const initialSharedState: ActivationSharedState = {
  activateUserData: {},
  country: 'NL',
  missingFields: [],
};

export const activationSharedSlice = createSlice({
  name: 'activationSharedSlice',
  initialState: initialSharedState,
  reducers: {
    setAccountActivationData: (_state, { payload }: PayloadAction<ActivationLink>) => ({
      ...initialSharedState,
      ...payload,
    }),
    setAccountMissingFields: (state, { payload }: PayloadAction<MissingField[]>) => {
      state.missingFields = payload;
    },
    setCustomerType: ({ activateUserData }, { payload }: PayloadAction<CustomerType>) => {
      activateUserData.customerType = payload;
      activateUserData.businessDetails = undefined;
    },
    setBusinessDetails: ({ activateUserData }, { payload }: PayloadAction<BusinessDetails>) => {
      activateUserData.businessDetails = payload;
    },
    setPassword: ({ activateUserData }, { payload }: PayloadAction<string>) => {
      activateUserData.password = payload;
    },
    setPhoneNumber: ({ activateUserData }, { payload }: PayloadAction<string>) => {
      activateUserData.phoneNumber = payload;
    },
    activateAccount: () => undefined,
    activateAccountSuccess: () => initialSharedState,
    activateAccountFailure: () => undefined,
  },
});

export interface ActivationEntryState {
  isInvalidToken: boolean;
  state: AsyncState<{ missingData: MissingField[] }>;
}

const initialEntryState: ActivationEntryState = { isInvalidToken: false, state: idle() };

export const activationEntrySlice = createSlice({
  name: 'activationEntry',
  initialState: initialEntryState,
  reducers: {
    retrieveMissingData: (_state, _action: PayloadAction<ActivationLink>) => ({
      isInvalidToken: false,
      state: loading(),
    }),
    retrieveMissingDataSuccess: (state, action: PayloadAction<{ missingData: MissingField[] }>) => {
      state.state = success(action.payload);
    },
    retrieveMissingDataFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.state = failure(payload);
    },
    confirmWrongToken: (state) => {
      state.isInvalidToken = true;
    },
    reset: () => initialEntryState,
  },
});

/** Any step can be the last one, so all of them show that the activation is running. */
const activationReducers = {
  activateAccount: (step: { state: FormState }) => {
    step.state = loading();
  },
  // The step whose field was refused has its error by now, and keeps it.
  activateAccountFinish: (step: { state: FormState }) => {
    if (isLoading(step.state)) step.state = idle();
  },
};

const onActivationError = (_state: unknown, { payload }: PayloadAction<LumtorNetworkError>) => ({
  state: refused(payload),
});

export const activationCustomerTypeSlice = createSlice({
  name: 'activationCustomerType',
  initialState: customerTypeInitialState,
  reducers: {
    setCustomerType: (state, { payload }: PayloadAction<CustomerType>) => {
      state.selectedCustomerType = payload;
    },
    onSave: (state) => {
      state.state = loading();
    },
    onSaveSuccess: (state) => {
      state.state = success();
    },
    reset: (state) => {
      state.state = idle();
    },
    ...activationReducers,
  },
});

export const activationBusinessDetailsSlice = createSlice({
  name: 'activationBusinessDetails',
  initialState: formInitialState,
  reducers: {
    saveBusinessDetails: (_state, _action: PayloadAction<BusinessDetails>) => ({
      state: loading(),
    }),
    saveBusinessDetailsSuccess: () => ({ state: success() }),
    saveBusinessDetailsFailure: (_state, { payload: message }: PayloadAction<string>) => ({
      state: failure({ message }),
    }),
    reset: () => formInitialState,
    ...activationReducers,
  },
});

export const activationPasswordFormSlice = createSlice({
  name: 'activationPasswordForm',
  initialState: formInitialState,
  reducers: {
    savePassword: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    onSaveSuccess: () => ({ state: success() }),
    onActivationError,
    reset: () => formInitialState,
    ...activationReducers,
  },
});

export const activationPhoneNumberFormSlice = createSlice({
  name: 'activationPhoneNumberForm',
  initialState: formInitialState,
  reducers: {
    savePhoneNumber: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    savePhoneNumberSuccess: () => ({ state: success() }),
    onActivationError,
    reset: () => formInitialState,
    ...activationReducers,
  },
});
