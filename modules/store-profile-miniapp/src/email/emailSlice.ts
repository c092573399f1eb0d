/*
 * Keeps the progress of one email change in the store and selects the address it starts from.
 * Submitting only marks the change as loading; the epic that listens for the action sends the
 * request and then dispatches success, an error or a reset.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import { selectUser } from '../shared/sharedSelectors';
import type { RootState } from '../store';

export interface EmailChange {
  email: string;
  newEmail: string;
  password: string;
}

/**
 * Only a password refusal carries a text, because the form has its own message for a refused
 * address.
 */
type FieldError = { field: 'email' } | { field: 'password'; message: string };

export type EmailSubmission = NumericAsyncState<undefined, FieldError>;

const initialState: { submitEmail: EmailSubmission } = { submitEmail: numericState.idle() };

export const emailSlice = createSlice({
  name: 'email',
  initialState,
  reducers: {
    reset: () => initialState,
    // The payload is for the epic. It is not copied into the state, so the password does not stay
    // in the store.
    submitEmail(state, _action: PayloadAction<EmailChange>) {
      state.submitEmail = numericState.loading();
    },
    submitEmailSuccess(state) {
      state.submitEmail = numericState.success();
    },
    submitEmailError(state, { payload }: PayloadAction<FieldError>) {
      // The general message stays empty because the form reads the second argument, the refused
      // field, as the failure's data.
      state.submitEmail = numericState.failure({ message: '' }, payload);
    },
  },
});

export const selectSubmitEmail = (state: RootState) => state.email.submitEmail;

/** Undefined until the user has loaded; empty if the user has no address. */
export const selectCurrentEmail = (state: RootState) => {
  const user = selectUser(state);
  return user && (user.contactEmail ?? '');
};
