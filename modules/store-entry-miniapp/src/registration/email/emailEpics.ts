import { isAnyOf } from '@reduxjs/toolkit';
import { combineEpics, mapResult, showGenericErrorToast } from 'lumtor-store-app-kit';
import { isFieldInvalid, isInvalidDataError } from 'lumtor-store-core';
import { filter, map, mergeMap, switchMap, takeUntil } from 'rxjs';
import { DEFAULT_COUNTRY } from '../../country/deviceLocale';
import type { AppEpic } from '../../store';
import { addressSpecificationSlice, checkAddressSlice } from '../address/addressSlices';
import { registrationSharedSlice } from '../registrationSharedSlice';
import { registrationPhoneNumberFormSlice } from '../registrationStepSlices';
import { emailFormSlice } from './emailFormSlice';

const {
  onSaveEmailFailure,
  onSaveEmailSuccess,
  onValidateEmailFailure,
  reset,
  saveEmail,
  validateEmail,
} = emailFormSlice.actions;

const validateEmailEpic: AppEpic = (
  action$,
  _state$,
  { localeManager, repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(validateEmail.match),
    switchMap(({ payload: email }) =>
      repositoryProvider.userRepository
        .validate(localeManager.getCountry() ?? DEFAULT_COUNTRY, email)
        .pipe(
          mapResult(
            () => saveEmail(email),
            ({ message, serverError }) => {
              if (isInvalidDataError(serverError) && isFieldInvalid(serverError.details, 'email')) {
                return onValidateEmailFailure(serverError);
              }
              showGenericErrorToast({ toastProvider });
              return onSaveEmailFailure(message);
            },
          ),
          // A late success would move the next visit on, with this visit's address.
          takeUntil(action$.pipe(filter(reset.match))),
        ),
    ),
  );

const setEmail: AppEpic = (action$) =>
  action$.pipe(
    filter(saveEmail.match),
    mergeMap(({ payload }) => [
      registrationSharedSlice.actions.setEmail(payload),
      onSaveEmailSuccess(),
    ]),
  );

const emailRegistrationFailureEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(
      isAnyOf(
        registrationPhoneNumberFormSlice.actions.registerUserFailure,
        checkAddressSlice.actions.registerLeadlistFailure,
        addressSpecificationSlice.actions.registerLeadlistFailure,
      ),
    ),
    filter(({ payload }) => isFieldInvalid(payload.details, 'email')),
    map(({ payload }) => onValidateEmailFailure(payload)),
  );

export const emailEpics = combineEpics(validateEmailEpic, setEmail, emailRegistrationFailureEpic);
