import { type Action, isAnyOf } from '@reduxjs/toolkit';
import {
  type AttemptFailure,
  combineEpics,
  showGenericErrorToast,
  toFailure,
  trackAttempts,
} from 'lumtor-store-app-kit';
import {
  CustomerType,
  isFieldInvalid,
  isInvalidDataError,
  type LumtorNetworkError,
  serverErrorOf,
} from 'lumtor-store-core';
import { catchError, exhaustMap, filter, map, mergeMap, Observable, of, switchMap } from 'rxjs';
import { showErrorDialog } from '../dialogs';
import { requestLogin } from '../navigation/loginRequest';
import { createAccountSetUp } from '../repositories/accountSetUp';
import { isInvalidTokenError } from '../repositories/serverErrors';
import type { ActivateUserData, Activation } from '../repositories/UserOnboardingRepositoryImpl';
import type { AppEpic, Dependencies } from '../store';
import {
  type ActivationSharedState,
  activationBusinessDetailsSlice,
  activationCustomerTypeSlice,
  activationEntrySlice,
  activationPasswordFormSlice,
  activationPhoneNumberFormSlice,
  activationSharedSlice,
  isUserMissingField,
  MissingField,
} from './activationSlices';
import { accountActivated$, clearNextMissingField, nextMissingField$ } from './activationStreams';

const shared = activationSharedSlice.actions;
const entry = activationEntrySlice.actions;
const customerTypeStep = activationCustomerTypeSlice.actions;
const businessStep = activationBusinessDetailsSlice.actions;
const passwordStep = activationPasswordFormSlice.actions;
const phoneStep = activationPhoneNumberFormSlice.actions;
const steps = [customerTypeStep, businessStep, passwordStep, phoneStep];

const setAccountActivationDataEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(entry.retrieveMissingData.match),
    map(({ payload }) => {
      clearNextMissingField();
      return shared.setAccountActivationData(payload);
    }),
  );

const explainExpiredLink = (dependencies: Dependencies) =>
  new Observable<Action>((subscriber) =>
    showErrorDialog(dependencies, 'LinkExpiredError', () =>
      subscriber.next(entry.confirmWrongToken()),
    ),
  );

/** Only a business has a registration number, and choosing "business" asks for it anyway. */
const toMissingFields = (names: string[]): MissingField[] => {
  const fields = names.filter(isUserMissingField);
  return fields.includes(MissingField.CustomerType)
    ? fields.filter((field) => field !== MissingField.BusinessRegistrationNumber)
    : fields;
};

const retrieveMissingDataEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(entry.retrieveMissingData.match),
    switchMap(({ payload: { country, token } }) =>
      dependencies.repositoryProvider.userOnboardingRepository
        .getUserMissingData(country, token)
        .pipe(
          map(({ fields }) =>
            entry.retrieveMissingDataSuccess({ missingData: toMissingFields(fields) }),
          ),
          catchError((error: unknown) =>
            isInvalidTokenError(serverErrorOf(error))
              ? explainExpiredLink(dependencies)
              : of(entry.retrieveMissingDataFailure(toFailure(error))),
          ),
        ),
    ),
  );

const setUserMissingDataEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(entry.retrieveMissingDataSuccess.match),
    map(({ payload: { missingData } }) => {
      nextMissingField$.next(missingData[0]);
      return shared.setAccountMissingFields(missingData);
    }),
  );

/** Moves on to the step that is listed after `field`. */
const updateMissingData = ({ missingFields }: ActivationSharedState, field: MissingField) => {
  const index = missingFields.indexOf(field);
  nextMissingField$.next(index < 0 ? undefined : missingFields[index + 1]);
};

const setCustomerTypeEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(customerTypeStep.onSave.match),
    mergeMap(() => {
      const { activationCustomerTypeState, activationSharedState } = state$.value;
      const type = activationCustomerTypeState.selectedCustomerType;
      // For a business, the coordinator first opens the business details.
      if (type !== CustomerType.Business) {
        updateMissingData(activationSharedState, MissingField.CustomerType);
      }
      return [shared.setCustomerType(type), customerTypeStep.onSaveSuccess()];
    }),
  );

const dataKeys: Record<MissingField, keyof ActivateUserData> = {
  [MissingField.BusinessRegistrationNumber]: 'businessDetails',
  [MissingField.CustomerType]: 'customerType',
  [MissingField.PhoneNumber]: 'phoneNumber',
  [MissingField.Secret]: 'password',
};

const setBusinessDetailsEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(businessStep.saveBusinessDetails.match),
    mergeMap(({ payload: businessDetails }) => {
      // This step has no fixed place in the list: choosing "business" opens it too.
      const { activateUserData, missingFields } = state$.value.activationSharedState;
      const saved = { ...activateUserData, businessDetails };
      nextMissingField$.next(missingFields.find((field) => saved[dataKeys[field]] === undefined));
      return [
        shared.setBusinessDetails(businessDetails),
        businessStep.saveBusinessDetailsSuccess(),
      ];
    }),
  );

const setPasswordEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(passwordStep.savePassword.match),
    mergeMap(({ payload }) => {
      updateMissingData(state$.value.activationSharedState, MissingField.Secret);
      return [shared.setPassword(payload), passwordStep.onSaveSuccess()];
    }),
  );

const setPhoneNumber: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(phoneStep.savePhoneNumber.match),
    mergeMap(({ payload }) => {
      updateMissingData(state$.value.activationSharedState, MissingField.PhoneNumber);
      return [shared.setPhoneNumber(payload), phoneStep.savePhoneNumberSuccess()];
    }),
  );

const saveMissingFieldSuccessEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(
      isAnyOf(
        customerTypeStep.onSaveSuccess,
        businessStep.saveBusinessDetailsSuccess,
        passwordStep.onSaveSuccess,
        phoneStep.savePhoneNumberSuccess,
      ),
    ),
    filter(() => {
      const { businessDetails, customerType } = state$.value.activationSharedState.activateUserData;
      const awaitsBusinessDetails = customerType === CustomerType.Business && !businessDetails;
      return !awaitsBusinessDetails && nextMissingField$.value === undefined;
    }),
    // The steps first: an activation that fails at once must find them loading.
    mergeMap(() => [...steps.map((step) => step.activateAccount()), shared.activateAccount()]),
  );

const stepsByServerField = [
  { name: 'phone', field: MissingField.PhoneNumber, refuse: phoneStep.onActivationError },
  { name: 'secret', field: MissingField.Secret, refuse: passwordStep.onActivationError },
  {
    name: 'business_registration_number',
    field: MissingField.BusinessRegistrationNumber,
    refuse: ({ message }: LumtorNetworkError) => businessStep.saveBusinessDetailsFailure(message),
  },
];

const handleError = (
  { mayHaveSucceeded, serverError }: AttemptFailure,
  { missingFields }: ActivationSharedState,
  dependencies: Dependencies,
): Action[] => {
  if (isInvalidDataError(serverError)) {
    // Of several refused steps the earliest is opened, since the later ones follow it again.
    const [step] = stepsByServerField
      .filter(({ name }) => isFieldInvalid(serverError.details, name))
      .sort((a, b) => missingFields.indexOf(a.field) - missingFields.indexOf(b.field));
    if (step) {
      nextMissingField$.next(step.field);
      return [step.refuse(serverError), shared.activateAccountFailure()];
    }
  }
  if (!serverError) showGenericErrorToast(dependencies);
  else if (!isInvalidTokenError(serverError)) showErrorDialog(dependencies, 'InvalidDataError');
  // The password that the customer has just chosen may work.
  else if (mayHaveSucceeded) requestLogin();
  else showErrorDialog(dependencies, 'LinkExpiredError', requestLogin);
  return [shared.activateAccountFailure()];
};

const activateAccountEpic: AppEpic = (action$, state$, dependencies) => {
  const { repositoryProvider, sessionApiRequests } = dependencies;
  const setUpAccount = createAccountSetUp<Activation>(sessionApiRequests);
  const mapAttempt = trackAttempts();

  return action$.pipe(
    filter(shared.activateAccount.match),
    // The token is single-use: a second request could only be refused.
    exhaustMap(() => {
      const run = state$.value.activationSharedState;
      const { activateUserData: data, country, token } = run;
      if (!token) {
        showGenericErrorToast(dependencies);
        return of(shared.activateAccountFailure());
      }
      return setUpAccount([token, data], () =>
        repositoryProvider.userOnboardingRepository.activateUser(country, token, data),
      ).pipe(
        mapAttempt(
          token,
          (response) => {
            accountActivated$.next({
              // An account that lacked only its registration number was not asked for its type.
              customerType:
                data.customerType ??
                (data.businessDetails ? CustomerType.Business : CustomerType.Consumer),
              secondFactorAuthenticationIntroRequired:
                response.showSecondFactorAuthenticationIntro ?? true,
              secondFactorAuthenticationRequired:
                response.secondFactorAuthenticationRequired ?? false,
            });
            return shared.activateAccountSuccess();
          },
          (failure) => handleError(failure, run, dependencies),
        ),
      );
    }),
  );
};

/** After a success the steps stay busy, until the host closes the root. */
const accountActivationFinishEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(shared.activateAccountFailure.match),
    mergeMap(() => steps.map((step) => step.activateAccountFinish())),
  );

export const activationEpics = combineEpics(
  setAccountActivationDataEpic,
  retrieveMissingDataEpic,
  setUserMissingDataEpic,
  setCustomerTypeEpic,
  setBusinessDetailsEpic,
  setPasswordEpic,
  setPhoneNumber,
  saveMissingFieldSuccessEpic,
  activateAccountEpic,
  accountActivationFinishEpic,
);
