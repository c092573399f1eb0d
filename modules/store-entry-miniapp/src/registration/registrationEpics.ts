/*
 * Runs the side effects of the registration steps. The customer type, business details and
 * password steps copy their input into the shared state and then report success, without a
 * request. The phone number step gathers what the shared state holds, sends the registration and
 * maps the outcome to an action of its slice. A refusal that names the business registration
 * number is also passed back to the business details step. Business details of an existing account
 * take a separate path and are posted directly.
 */
import {
  type AttemptFailure,
  combineEpics,
  mapResult,
  showGenericErrorToast,
  submitMap,
  trackAttempts,
} from 'lumtor-store-app-kit';
import {
  CustomerType,
  isAddressFieldInvalid,
  isFieldInvalid,
  isInvalidDataError,
  type LumtorNetworkErrorDetails,
  trimAddress,
  trimBusiness,
} from 'lumtor-store-core';
import { addressSuggestionsSlice } from 'lumtor-store-profile';
import { defer, filter, map, mergeMap } from 'rxjs';
import { selectCountrySlice } from '../country/selectCountrySlice';
import { showErrorDialog } from '../dialogs';
import { requestLogin } from '../navigation/loginRequest';
import { createAccountSetUp } from '../repositories/accountSetUp';
import { isRegistrationError, RegistrationErrorCode } from '../repositories/serverErrors';
import type { AppEpic, Dependencies } from '../store';
import { checkAddressSlice } from './address/addressSlices';
import { registrationSharedSlice } from './registrationSharedSlice';
import {
  businessDetailsSlice,
  registrationBusinessDetailsSlice,
  registrationCustomerTypeSlice,
  registrationPasswordFormSlice,
  registrationPhoneNumberFormSlice,
} from './registrationStepSlices';
import { requireValue } from './requireValue';

const shared = registrationSharedSlice.actions;
const customerTypeStep = registrationCustomerTypeSlice.actions;
const businessStep = registrationBusinessDetailsSlice.actions;
const passwordStep = registrationPasswordFormSlice.actions;
const phoneStep = registrationPhoneNumberFormSlice.actions;
/**
 * Has a `saveBusinessDetails` like `businessStep`, but this one leads to a request, whereas the
 * other just fills the shared state.
 */
const existingBusiness = businessDetailsSlice.actions;

/**
 * Choosing the country that is already set does nothing, so search results survive: with 'NL'
 * stored, a payload of 'NL' is filtered out, while any other country resets both slices before it
 * is stored.
 */
const setCountryEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(selectCountrySlice.actions.onSaveSuccess.match),
    filter(({ payload }) => payload !== state$.value.registrationSharedState.country),
    mergeMap(({ payload }) => [
      // They hold search results and a refused address of the previous country.
      addressSuggestionsSlice.actions.reset(),
      checkAddressSlice.actions.reset(),
      shared.setCountry(payload),
    ]),
  );

/**
 * Saving as a consumer also clears the business details. Otherwise a customer who filled them in,
 * went back and switched to consumer would still register with them. The success action comes
 * last, so the shared state is complete when the step reports success.
 */
const setCustomerTypeEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(customerTypeStep.onSave.match),
    mergeMap(() => {
      // Read when the save arrives, after the reducers have run, because `onSave` carries no
      // payload.
      const type = state$.value.registrationCustomerTypeState.selectedCustomerType;
      return [
        shared.setCustomerType(type),
        ...(type === CustomerType.Consumer ? [shared.setBusinessDetails(undefined)] : []),
        customerTypeStep.onSaveSuccess(),
      ];
    }),
  );

const setBusinessDetailsEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(businessStep.saveBusinessDetails.match),
    mergeMap(({ payload }) => [
      shared.setBusinessDetails(payload),
      businessStep.saveBusinessDetailsSuccess(),
    ]),
  );

/**
 * The password is stored exactly as typed. Unlike the e-mail address and phone number, it isn't
 * trimmed when the registration is sent either, so spaces at its ends count.
 */
const setPasswordEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(passwordStep.savePassword.match),
    mergeMap(({ payload }) => [shared.setPassword(payload), passwordStep.onSaveSuccess()]),
  );

/**
 * Tells whether a refusal concerns input that the customer can correct in a step: the address, the
 * registration number, the e-mail address or the phone number.
 */
const namesFieldOfAStep = (details: LumtorNetworkErrorDetails) =>
  isAddressFieldInvalid(details) ||
  ['business_registration_number', 'email', 'phone'].some((name) => isFieldInvalid(details, name));

/**
 * Picks the single action that ends a failed submit and shows a toast or dialog where the form
 * itself won't explain the failure. Either action takes the phone number form out of its loading
 * state.
 */
const handleRegistrationFailure = (
  { mayHaveSucceeded, serverError }: AttemptFailure,
  dependencies: Dependencies,
) => {
  // Must come before the general branches below, which end in a reset and would drop the error
  // details. `businessRegistrationFailureEpic` relies on this action to inform the business step.
  if (isInvalidDataError(serverError) && namesFieldOfAStep(serverError.details)) {
    return phoneStep.registerUserFailure(serverError);
  }
  // `isRegistrationError` accepts any server error, so the toast is for failures without one, such
  // as a value missing from the shared state.
  if (!isRegistrationError(serverError)) showGenericErrorToast(dependencies);
  else if (serverError.code === RegistrationErrorCode.AuthCredentialTaken) {
    // The customer's own attempt without a response may have created the account.
    const onConfirm = mayHaveSucceeded ? requestLogin : undefined;
    showErrorDialog(dependencies, 'AuthCredentialsTakenError', onConfirm);
  } else showErrorDialog(dependencies, 'InvalidDataError');
  return phoneStep.reset();
};

/**
 * `setUpAccount` and `mapAttempt` are created once, outside the stream, because they remember
 * earlier submits. Created per submit, they would forget an accepted registration, and a retry
 * would send it again.
 */
const registerUserEpic: AppEpic = (action$, state$, dependencies) => {
  const { repositoryProvider, sessionApiRequests, trackingDataManager } = dependencies;
  const setUpAccount = createAccountSetUp(sessionApiRequests);
  const mapAttempt = trackAttempts();

  // Reads the shared state at the moment of submitting. A typed address wins over the picked
  // suggestion. `requireValue` may throw here, so this has to be called inside `defer`.
  const createAccount = (phone: string) => {
    const data = state$.value.registrationSharedState;
    const args = [
      requireValue(data.country, 'country'),
      trimAddress(requireValue(data.address ?? data.addressAutoComplete, 'address')),
      requireValue(data.email, 'e-mail address').trim(),
      phone.trim(),
      data.customerType,
      requireValue(data.password, 'password'),
      trackingDataManager.getTrackingData(),
      data.businessDetails,
    ] as const;
    // The same `args` serve as the request and as the key for recognising a retry. Since the phone
    // number is trimmed first, "0612 " and "0612" give the same key, but a different number sends
    // a new registration.
    return setUpAccount(args, () => repositoryProvider.userRepository.registerUser(...args));
  };

  // The e-mail argument of `mapAttempt` is evaluated outside the `defer` callback, so it falls
  // back to an empty string instead of throwing. A missing address is then reported by
  // `createAccount` as a failed request.
  return action$.pipe(
    filter(phoneStep.registerUser.match),
    submitMap(registrationPhoneNumberFormSlice, ({ payload: phone }) =>
      defer(() => createAccount(phone)).pipe(
        mapAttempt(
          state$.value.registrationSharedState.email?.trim() ?? '',
          () => phoneStep.registerUserSuccess(),
          (failure) => handleRegistrationFailure(failure, dependencies),
        ),
      ),
    ),
  );
};

/**
 * The phone number step has already recorded the refusal through its own reducer. This adds the
 * message to the business details step, where the number was entered, even though that step had
 * reported success before.
 */
const businessRegistrationFailureEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(phoneStep.registerUserFailure.match),
    filter(({ payload }) => isFieldInvalid(payload.details, 'business_registration_number')),
    map(({ payload }) => businessStep.saveBusinessDetailsFailure(payload.message)),
  );

/**
 * Every failure shows the generic toast. With a server error the form also keeps the failure;
 * without one it returns to its initial state, ready for another try.
 */
const businessDetailsEpic: AppEpic = (action$, _state$, { repositoryProvider, toastProvider }) =>
  action$.pipe(
    filter(existingBusiness.saveBusinessDetails.match),
    submitMap(businessDetailsSlice, ({ payload }) =>
      repositoryProvider.userRepository.businessDetails(trimBusiness(payload)).pipe(
        mapResult(
          () => existingBusiness.businessDetailsSuccess(),
          (failure) => {
            showGenericErrorToast({ toastProvider });
            return failure.serverError
              ? existingBusiness.businessDetailsFailure(failure)
              : existingBusiness.reset();
          },
        ),
      ),
    ),
  );

export const registrationEpics = combineEpics(
  setCountryEpic,
  setCustomerTypeEpic,
  setBusinessDetailsEpic,
  setPasswordEpic,
  registerUserEpic,
  businessRegistrationFailureEpic,
  businessDetailsEpic,
);
