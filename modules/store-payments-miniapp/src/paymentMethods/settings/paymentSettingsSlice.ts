/*
 * Holds the progress of the changes made on the settings screen, but not the options themselves.
 * The screen's actions mark a change as begun, the epics' actions mark its end, and leaving the
 * screen resets everything.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  isAvailablePaymentMethodWithFollowUp,
  type OfferedPaymentMethod,
} from '../../paymentProfile/PaymentProfile';
import type { RemoteData } from '../../RemoteData';

export interface PaymentSettingsState {
  /** Of a method that needs no form. */
  paymentOptionCreation: RemoteData;
  /** Back to default after a success. */
  paymentOptionDeletion: RemoteData;
  /** A method whose form the screen should open. */
  paymentOptionToCreate?: OfferedPaymentMethod;
  /** The running deletion and those that wait for it. */
  paymentOptionIdsToDelete: string[];
  /**
   * The option whose selection is running. There is room for one, so a newer press takes the
   * loading mark over.
   */
  paymentOptionIdToSelect?: string;
}

const initialState: PaymentSettingsState = {
  paymentOptionCreation: { state: 'default' },
  paymentOptionDeletion: { state: 'default' },
  paymentOptionIdsToDelete: [],
};

const finishDeletion = (state: PaymentSettingsState, id: string) => {
  state.paymentOptionIdsToDelete = state.paymentOptionIdsToDelete.filter((other) => other !== id);
};

export const paymentSettingsSlice = createSlice({
  name: 'paymentSettings',
  initialState,
  reducers: {
    createPaymentOption(state, { payload }: PayloadAction<OfferedPaymentMethod>) {
      // A method with a form gets no success or failure from this slice's epics, so a pending
      // state would not end.
      if (!isAvailablePaymentMethodWithFollowUp(payload)) {
        state.paymentOptionCreation = { state: 'pending' };
      }
    },
    createPaymentOptionSuccess(state) {
      state.paymentOptionCreation = { state: 'success' };
    },
    createPaymentOptionFailure(state) {
      state.paymentOptionCreation = { state: 'error' };
    },
    createPaymentOptionWithFollowUp(state, { payload }: PayloadAction<OfferedPaymentMethod>) {
      state.paymentOptionToCreate = payload;
    },
    deletePaymentOption(state, { payload: id }: PayloadAction<string>) {
      state.paymentOptionDeletion = { state: 'pending' };
      state.paymentOptionIdsToDelete.push(id);
    },
    // Stays pending while others wait: with A and B queued, A's success leaves B and the state
    // pending; B's success empties the list and gives default.
    deletePaymentOptionSuccess(state, { payload: id }: PayloadAction<string>) {
      finishDeletion(state, id);
      state.paymentOptionDeletion = {
        state: state.paymentOptionIdsToDelete.length > 0 ? 'pending' : 'default',
      };
    },
    // A reset empties the list, so an id that is missing from it belongs to a visit that has
    // ended.
    deletePaymentOptionFailure(state, { payload: id }: PayloadAction<string>) {
      // Not for a later visit of the screen.
      if (!state.paymentOptionIdsToDelete.includes(id)) return;
      finishDeletion(state, id);
      state.paymentOptionDeletion = { state: 'error' };
    },
    selectPaymentOption(state, { payload: id }: PayloadAction<string>) {
      state.paymentOptionIdToSelect = id;
    },
    selectPaymentOptionFinished(state) {
      state.paymentOptionIdToSelect = undefined;
    },
    // Does not stop requests under way. A deletion that succeeds later finds an empty list, which
    // leaves the state at default.
    reset: () => initialState,
  },
});
