/*
 * Holds the state of the name submission and saves the name to the user's profile. `submitName`
 * marks it pending and starts the epic, which updates the user, notifies the profile's listeners
 * and then stores the name for the rest of the app. Errors about the entered data stay in the
 * state for the form, while others become a toast.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import { isInvalidDataError, type LumtorNetworkError } from 'lumtor-store-core';
import { notifyOfChange } from 'lumtor-store-profile';
import { filter } from 'rxjs';
import type { RemoteData } from '../../RemoteData';
import { setUserName } from '../../shared/sharedSlice';
import type { AppEpic, RootState } from '../../store';

interface NameFormState {
  nameSubmission: RemoteData<undefined, LumtorNetworkError>;
}

const initialState: NameFormState = { nameSubmission: { state: 'default' } };

export const nameFormSlice = createSlice({
  name: 'nameForm',
  initialState,
  reducers: {
    reset: () => initialState,
    submitName(state, _: PayloadAction<{ firstname: string; lastname: string }>) {
      state.nameSubmission = { state: 'pending' };
    },
    // Keeps the whole error, since the form reads it from the submission to show it.
    submitNameFailure(state, { payload }: PayloadAction<LumtorNetworkError>) {
      state.nameSubmission = { state: 'error', error: payload };
    },
    submitNameSuccess(state) {
      state.nameSubmission = { state: 'success' };
    },
  },
});

const { reset, submitName, submitNameFailure, submitNameSuccess } = nameFormSlice.actions;

export const selectNameSubmission = (state: RootState) => state.nameForm.nameSubmission;

/**
 * Outer spaces are cut before the request, so " Ada " is sent as "Ada". Success dispatches two
 * actions: the submission's end first, then the shared user name.
 */
export const nameSubmissionEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(submitName.match),
    submitMap(
      nameFormSlice,
      ({ payload: name }) =>
        dependencies.repositoryProvider.userRepository
          .updateUser({ firstname: name.firstname.trim(), lastname: name.lastname.trim() })
          .pipe(
            notifyOfChange(dependencies.profileEvents.onUserUpdate),
            mapResult(
              () => [submitNameSuccess(), setUserName(name)],
              ({ serverError }) => {
                // Invalid data is something the customer can correct, so the error is kept for the
                // form.
                if (serverError && isInvalidDataError(serverError)) {
                  return submitNameFailure(serverError);
                }
                showGenericErrorToast(dependencies);
                // Without this reset the submission would stay pending after the toast, and the
                // form would keep showing that it is submitting.
                return reset();
              },
            ),
          ),
      action$.pipe(filter(reset.match)),
    ),
  );
