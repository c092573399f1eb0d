import { type Country, enumOr, maybe, supportedCountries } from 'lumtor-store-core';
import * as v from 'valibot';

export enum EntryInitState {
  Start = 'START',
  Login = 'LOGIN',
  Registration = 'REGISTRATION',
  AccountActivation = 'ACCOUNT_ACTIVATION',
}

export enum LoginInitState {
  Start = 'START',
  ResetPhoneNumber = 'RESET_PHONE_NUMBER',
  TwoFactorAuthentication = 'TWO_FACTOR_AUTHENTICATION',
  UpdatePassword = 'UPDATE_PASSWORD',
}

export enum RegistrationInitState {
  Start = 'START',
  BusinessRegistration = 'BUSINESS_REGISTRATION',
}

/** What the host read from a link in an e-mail. The server rejects an empty token. */
const linkFields = {
  token: v.fallback(v.string(), ''),
  country: maybe(v.pipe(v.string(), v.toUpperCase(), v.picklist(supportedCountries))),
};

const addressAutocompleteEnabledCountries = maybe(v.array(v.string()));

const LoginInitDataSchema = v.fallback(
  v.variant('state', [
    v.object({ state: v.literal(LoginInitState.Start) }),
    v.object({ state: v.literal(LoginInitState.TwoFactorAuthentication) }),
    v.object({ state: v.literal(LoginInitState.ResetPhoneNumber), ...linkFields }),
    v.object({ state: v.literal(LoginInitState.UpdatePassword), ...linkFields }),
  ]),
  { state: LoginInitState.Start },
);

const RegistrationInitDataSchema = v.fallback(
  v.object({ state: enumOr(RegistrationInitState, RegistrationInitState.Start) }),
  { state: RegistrationInitState.Start },
);

const TrackingDataSchema = v.object({
  adjustId: maybe(v.string()),
  advertiserId: maybe(v.string()),
  trackingEnabled: maybe(v.boolean()),
});

const EntryInitDataSchema = v.fallback(
  v.variant('state', [
    v.object({
      state: v.literal(EntryInitState.Start),
      trackingData: maybe(TrackingDataSchema),
      addressAutocompleteEnabledCountries,
    }),
    v.object({ state: v.literal(EntryInitState.Login), initData: LoginInitDataSchema }),
    v.object({
      state: v.literal(EntryInitState.Registration),
      initData: RegistrationInitDataSchema,
      addressAutocompleteEnabledCountries,
    }),
    v.object({ state: v.literal(EntryInitState.AccountActivation), ...linkFields }),
  ]),
  { state: EntryInitState.Start },
);

export type EntryInitData = v.InferOutput<typeof EntryInitDataSchema>;
export type LoginInitData = v.InferOutput<typeof LoginInitDataSchema>;
export type RegistrationInitData = v.InferOutput<typeof RegistrationInitDataSchema>;

/** Never throws: a state that this version does not know opens the start of its flow. */
export const parseInitData = (initData: unknown): EntryInitData =>
  v.parse(EntryInitDataSchema, initData);

export const isStartInitData = (data: EntryInitData) => data.state === EntryInitState.Start;

export const isLoginInitData = (data: EntryInitData) => data.state === EntryInitState.Login;

export const isRegistrationInitData = (data: EntryInitData) =>
  data.state === EntryInitState.Registration;

export const isAccountActivationInitData = (data: EntryInitData) =>
  data.state === EntryInitState.AccountActivation;

export const isResetPhoneInitData = (data: LoginInitData) =>
  data.state === LoginInitState.ResetPhoneNumber;

export const isUpdatePasswordInitData = (data: LoginInitData) =>
  data.state === LoginInitState.UpdatePassword;

/** Only launches from a link carry a country. */
export const countryForInitData = (data: EntryInitData): Country | undefined => {
  if (isAccountActivationInitData(data)) return data.country;
  if (!isLoginInitData(data)) return undefined;
  const login = data.initData;
  return isResetPhoneInitData(login) || isUpdatePasswordInitData(login) ? login.country : undefined;
};

export const getAddressAutocompleteEnabledCountries = (data: EntryInitData) =>
  isStartInitData(data) || isRegistrationInitData(data)
    ? data.addressAutocompleteEnabledCountries
    : undefined;
