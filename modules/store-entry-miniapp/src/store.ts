/*
 * Assembles the Redux store that the entry flows run on: activation, login, password, phone reset,
 * registration, country selection and verification. Screens dispatch slice actions, the root
 * reducer records them, and the root epic reacts with requests, toasts, dialogs or further
 * actions. Epics receive their services through the dependencies object rather than by importing
 * them, and their types are derived from the values here. Calling configureAppStore builds a new
 * store with a new dependencies object, though most services in it are shared singletons whose own
 * state outlives the store.
 */
import { combineReducers } from '@reduxjs/toolkit';
import {
  combineEpics,
  commonDependencies,
  createAppStore,
  DateTimeFormatterImpl,
  type Epic,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import { LocaleManager, SessionApiRequestsProxyImpl, SessionManager } from 'lumtor-store-core';
import { addressSuggestionsSlice, locationPickerSlice } from 'lumtor-store-profile';
import { activationEpics } from './activation/activationEpics';
import {
  activationBusinessDetailsSlice,
  activationCustomerTypeSlice,
  activationEntrySlice,
  activationPasswordFormSlice,
  activationPhoneNumberFormSlice,
  activationSharedSlice,
} from './activation/activationSlices';
import { saveEpic } from './country/selectCountryEpics';
import { selectCountrySlice } from './country/selectCountrySlice';
import { loginEpics } from './login/loginEpics';
import { loginScreenSlice, loginSharedSlice } from './login/loginSlices';
import { passwordEpics } from './password/passwordEpics';
import { forgotPasswordSlice, updatePasswordSlice } from './password/passwordSlices';
import { phoneResetEmailSentSlice } from './phoneReset/phoneResetEmailSentSlice';
import { phoneResetEpics } from './phoneReset/phoneResetEpics';
import { addressCheckEpics } from './registration/address/addressCheckEpics';
import { addressSearchEpics } from './registration/address/addressSearchEpics';
import { addressSpecificationSlice, checkAddressSlice } from './registration/address/addressSlices';
import { commercialConsentEpics } from './registration/consent/commercialConsentEpics';
import { commercialConsentSlice } from './registration/consent/commercialConsentSlice';
import { emailEpics } from './registration/email/emailEpics';
import { emailFormSlice } from './registration/email/emailFormSlice';
import { registrationEpics } from './registration/registrationEpics';
import { registrationSharedSlice } from './registration/registrationSharedSlice';
import {
  businessDetailsSlice,
  registrationBusinessDetailsSlice,
  registrationCustomerTypeSlice,
  registrationPasswordFormSlice,
  registrationPhoneNumberFormSlice,
} from './registration/registrationStepSlices';
import { TrackingDataManagerImpl } from './registration/TrackingDataManagerImpl';
import { EntryRepositoryProviderImpl } from './repositories/EntryRepositoryProviderImpl';
import { verificationEpics } from './verification/verificationEpics';
import {
  phoneVerificationIntroScreenSlice,
  phoneVerificationSlice,
} from './verification/verificationSlices';

/**
 * The keys are the paths by which the rest of the module reads state, such as
 * state$.value.phoneVerificationState in the verification epics, so renaming one changes RootState
 * and its readers too. Each reducer sees just the part under its own key. A step that needs
 * another step's data has to get it in an action payload or from a selector or epic that reads the
 * whole state.
 */
const rootReducer = combineReducers({
  activationBusinessDetailsState: activationBusinessDetailsSlice.reducer,
  activationCustomerTypeState: activationCustomerTypeSlice.reducer,
  activationEntryState: activationEntrySlice.reducer,
  activationPasswordFormState: activationPasswordFormSlice.reducer,
  activationPhoneNumberState: activationPhoneNumberFormSlice.reducer,
  activationSharedState: activationSharedSlice.reducer,
  addressCheckState: checkAddressSlice.reducer,
  addressSpecificationState: addressSpecificationSlice.reducer,
  addressSuggestionsState: addressSuggestionsSlice.reducer,
  businessDetailsState: businessDetailsSlice.reducer,
  commercialConsent: commercialConsentSlice.reducer,
  emailForm: emailFormSlice.reducer,
  forgotPasswordState: forgotPasswordSlice.reducer,
  locationPickerState: locationPickerSlice.reducer,
  loginSharedState: loginSharedSlice.reducer,
  loginState: loginScreenSlice.reducer,
  phoneResetEmailSent: phoneResetEmailSentSlice.reducer,
  phoneVerificationIntro: phoneVerificationIntroScreenSlice.reducer,
  phoneVerificationState: phoneVerificationSlice.reducer,
  registrationBusinessDetailsState: registrationBusinessDetailsSlice.reducer,
  registrationCustomerTypeState: registrationCustomerTypeSlice.reducer,
  registrationPasswordForm: registrationPasswordFormSlice.reducer,
  registrationPhoneNumberForm: registrationPhoneNumberFormSlice.reducer,
  registrationSharedState: registrationSharedSlice.reducer,
  selectCountryState: selectCountrySlice.reducer,
  updatePasswordState: updatePasswordSlice.reducer,
});

/**
 * Slices and epics are registered separately. With a slice in the reducer but its epic absent from
 * this list, actions would still change state, for example to loading, but no request would follow
 * and the screen would keep waiting.
 */
const rootEpic = combineEpics(
  activationEpics,
  addressCheckEpics,
  addressSearchEpics,
  commercialConsentEpics,
  emailEpics,
  loginEpics,
  passwordEpics,
  phoneResetEpics,
  registrationEpics,
  saveEpic,
  verificationEpics,
);

/**
 * commonDependencies is spread first, so a key named below would win over a common one with the
 * same name. The toast, dialog, translation and analytics services that the verification epics use
 * are not named here and come from that spread. The getInstance services are shared with code
 * outside the store, while sessionApiRequests is created anew for each store.
 */
const createDependencies = () => ({
  ...commonDependencies(),
  dateTimeFormatter: DateTimeFormatterImpl.getInstance(),
  localeManager: LocaleManager.getInstance(),
  repositoryProvider: EntryRepositoryProviderImpl.getInstance(),
  sessionApiRequests: new SessionApiRequestsProxyImpl(),
  sessionManager: SessionManager.getInstance(),
  trackingDataManager: TrackingDataManagerImpl.getInstance(),
});

// Selectors and epics import these with `import type`, which creates no import cycle.
export type RootState = ReturnType<typeof rootReducer>;
/**
 * Derived from the factory, so a service added there is at once visible to the epics, and one
 * removed there becomes a type error where it is used.
 */
export type Dependencies = ReturnType<typeof createDependencies>;
/**
 * Fixes both type parameters in one place, so that an epic declared as AppEpic gets a typed state$
 * and dependencies without annotations of its own.
 */
export type AppEpic = Epic<RootState, Dependencies>;

/** One per mount, so that nothing that was typed outlives the flow. */
export const configureAppStore = () =>
  createAppStore({
    reducer: rootReducer,
    epic: rootEpic,
    dependencies: createDependencies(),
    // A late registration would replace the session of a customer who is back in the shop.
    endsWithRoot: true,
    onEpicError: showGenericErrorToast,
  });
