import * as v from 'valibot';
import { arrayOrEmpty, maybe, maybeString } from '../schema';

export interface DeviceSession {
  apiVersion: string;
  appBuild: string;
  appVersion: string;
  /** "3000" identifies an Android host. */
  clientId: string;
  deviceId: string;
  deviceModel: string;
}

export interface NetworkSession {
  baseUrl: string;
  token?: string;
  openConsentTopic?: string;
  lumtorMetaInfo?: string;
}

export interface UserSession {
  userId: string;
  featureFlags: string[];
}

/** Configures error monitoring. A tool whose settings are missing stays disabled. */
export interface EnvironmentSession {
  environment?: string;
  sentryDsn?: string;
  datadogApplicationId?: string;
  datadogClientToken?: string;
  /** Such as "EU1". */
  datadogSite?: string;
}

/** Hosts may send ids and build numbers as numbers. */
const StringLike = v.pipe(v.union([v.string(), v.number()]), v.transform(String));
const stringOrEmpty = v.fallback(StringLike, '');

export const DeviceSessionSchema: v.GenericSchema<unknown, DeviceSession> = v.looseObject({
  apiVersion: StringLike,
  appBuild: stringOrEmpty,
  appVersion: stringOrEmpty,
  clientId: stringOrEmpty,
  deviceId: stringOrEmpty,
  deviceModel: stringOrEmpty,
});

// The schemas below never fail: an empty or malformed payload clears the session, because
// rejecting it would leave the previous customer signed in.

export const NetworkSessionSchema: v.GenericSchema<unknown, NetworkSession | undefined> = maybe(
  v.looseObject({
    baseUrl: v.string(),
    token: maybeString,
    openConsentTopic: maybeString,
    lumtorMetaInfo: maybeString,
  }),
);

export const UserSessionSchema: v.GenericSchema<unknown, UserSession | undefined> = maybe(
  v.looseObject({ userId: stringOrEmpty, featureFlags: arrayOrEmpty(v.string()) }),
);

export const EnvironmentSessionSchema: v.GenericSchema<unknown, EnvironmentSession | undefined> =
  maybe(
    v.looseObject({
      environment: maybeString,
      sentryDsn: maybeString,
      datadogApplicationId: maybeString,
      datadogClientToken: maybeString,
      datadogSite: maybeString,
    }),
  );
