import { type Action, isAnyOf } from '@reduxjs/toolkit';
import { combineEpics, type Failure, mapResult, showGenericErrorToast } from 'lumtor-store-app-kit';
import {
  type AnyAddress,
  CustomerType,
  isAddressFieldInvalid,
  isAddressInvalidError,
  isFieldInvalid,
  isInvalidDataError,
  type RegistrationProperties,
  trimAddress,
} from 'lumtor-store-core';
import { defer, filter, map, mergeMap, type Observable, switchMap, takeUntil } from 'rxjs';
import { showErrorDialog } from '../../dialogs';
import { RegistrationErrorCode } from '../../repositories/serverErrors';
import type { AppEpic, Dependencies, RootState } from '../../store';
import { registrationSharedSlice } from '../registrationSharedSlice';
import { registrationPhoneNumberFormSlice } from '../registrationStepSlices';
import { requireValue } from '../requireValue';
import { addressSpecificationSlice, checkAddressSlice } from './addressSlices';

const shared = registrationSharedSlice.actions;

// A typed address and a picked suggestion go through the same steps, each with its own slice.
const typed = {
  ...checkAddressSlice.actions,
  selectAddress: (state: RootState): AnyAddress | undefined => state.addressCheckState.address,
};
const picked = {
  ...addressSpecificationSlice.actions,
  reset: addressSpecificationSlice.actions.resetState,
  selectAddress: (state: RootState) => state.registrationSharedState.addressAutoComplete,
};
type Source = typeof typed | typeof picked;

const countryAndAddress = (state: RootState, source: Source) =>
  [
    requireValue(state.registrationSharedState.country, 'country'),
    trimAddress(requireValue(source.selectAddress(state), 'address')),
  ] as const;

/** Leaving the screen resets its slice. A late response would then be taken for another address. */
const untilReset = (action$: Observable<Action>, { reset }: Source) =>
  takeUntil<Action>(action$.pipe(filter(({ type }) => type === reset.type)));

/** Despite its name, `waitlistArea` is true inside the delivery area. */
const decide = (source: Source, { b2bEnabled = false, waitlistArea }: RegistrationProperties) =>
  waitlistArea ? source.checkAddressSuccess({ b2bEnabled }) : source.registerLeadlist();

const handleFailure = (source: Source, { serverError }: Failure, dependencies: Dependencies) => {
  if (isInvalidDataError(serverError)) {
    const isShownOnAField =
      isFieldInvalid(serverError.details, 'email') ||
      (source === typed && isAddressFieldInvalid(serverError.details));
    if (isShownOnAField) return source.registerLeadlistFailure(serverError);
  }
  if (serverError?.code === RegistrationErrorCode.AuthCredentialTaken) {
    showErrorDialog(dependencies, 'AuthCredentialsTakenError');
  } else {
    showGenericErrorToast(dependencies);
  }
  return source.reset();
};

const checkAddressEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(typed.checkAddress.match),
    switchMap(() =>
      defer(() =>
        dependencies.repositoryProvider.userRepository.checkAddress(
          ...countryAndAddress(state$.value, typed),
        ),
      ).pipe(
        mapResult(
          (properties) => decide(typed, properties),
          (failure) =>
            isAddressInvalidError(failure.serverError)
              ? typed.checkAddressFailure(failure.serverError)
              : handleFailure(typed, failure, dependencies),
        ),
        untilReset(action$, typed),
      ),
    ),
  );

const getRegistrationPropertiesEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(picked.onAddressSpecificationSubmit.match),
    switchMap(() =>
      defer(() =>
        dependencies.repositoryProvider.userRepository.getRegistrationProperties(
          ...countryAndAddress(state$.value, picked),
        ),
      ).pipe(
        mapResult(
          (properties) => decide(picked, properties),
          (failure) => handleFailure(picked, failure, dependencies),
        ),
        untilReset(action$, picked),
      ),
    ),
  );

const registerLeadlistEpic =
  (source: Source): AppEpic =>
  (action$, state$, dependencies) =>
    action$.pipe(
      filter(({ type }) => type === source.registerLeadlist.type),
      switchMap(() =>
        defer(() => {
          const [country, address] = countryAndAddress(state$.value, source);
          return dependencies.repositoryProvider.userOnboardingRepository.registerLeadListUser(
            country,
            requireValue(state$.value.registrationSharedState.email, 'e-mail address'),
            address,
          );
        }).pipe(
          mapResult(
            ({ optInToken }) => source.registerLeadlistSuccess({ consentOptInToken: optInToken }),
            (failure) => handleFailure(source, failure, dependencies),
          ),
          untilReset(action$, source),
        ),
      ),
    );

const setAddressEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(typed.checkAddressSuccess, picked.checkAddressSuccess)),
    map((action) =>
      shared.setAddress(
        typed.checkAddressSuccess.match(action)
          ? state$.value.addressCheckState.address
          : undefined,
      ),
    ),
  );

/** The customer may have chosen "business" for an earlier address, and is not asked again. */
const dropBusinessEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(isAnyOf(typed.checkAddressSuccess, picked.checkAddressSuccess)),
    filter(({ payload }) => !payload.b2bEnabled),
    mergeMap(() => [
      shared.setCustomerType(CustomerType.Consumer),
      shared.setBusinessDetails(undefined),
    ]),
  );

const addressRegistrationFailureEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(registrationPhoneNumberFormSlice.actions.registerUserFailure.match),
    filter(({ payload }) => isAddressFieldInvalid(payload.details)),
    map(({ payload }) => typed.checkAddressFailure(payload)),
  );

export const addressCheckEpics = combineEpics(
  checkAddressEpic,
  getRegistrationPropertiesEpic,
  registerLeadlistEpic(typed),
  registerLeadlistEpic(picked),
  setAddressEpic,
  dropBusinessEpic,
  addressRegistrationFailureEpic,
);
