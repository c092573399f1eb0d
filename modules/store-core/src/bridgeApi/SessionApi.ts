/*
 * Declares the requests that carry session data over the bridge, and wraps two of them as
 * observables. The wrappers gather their positional arguments into one payload object and discard
 * the host's answer, so a subscriber gets a single undefined and then completion, or the error.
 */
import { bridge } from 'lumtor-store-platform';
import { defer, map, type Observable } from 'rxjs';
import type { DeviceSession, EnvironmentSession, NetworkSession, UserSession } from '../session';
import { createRequests } from './createRequests';
import { message, messageOfFields } from './message';

/**
 * The order of the names in `setDeviceSession` is the order of the sender's arguments. Reordering
 * them would put values under the wrong keys at existing call sites, unnoticed by the compiler
 * where the types match.
 */
const requests = createRequests(
  bridge,
  { name: 'SessionApi', identifier: 'coreapi' },
  {
    setDeviceSession: messageOfFields<DeviceSession>()([
      'apiVersion',
      'appBuild',
      'appVersion',
      'clientId',
      'deviceId',
      'deviceModel',
    ]),
    setEnvironmentSession: message<EnvironmentSession | undefined>(),
    setStoreSession: message<unknown>(),
    updateNetworkSessionDudero: message<NetworkSession | undefined>(),
    updateNetworkSessionNative: message<Partial<NetworkSession>>(),
    updateUserSessionDudero: message<UserSession | undefined>(),
    updateUserSessionNative: message<Partial<UserSession>>(),
  },
);

export const SessionApi = { requests: () => requests };

/** Each subscription sends the request once. */
export class SessionApiRequestsProxyImpl {
  updateUserSessionNative(userId: string, featureFlags?: string[]): Observable<void> {
    // Calling the sender starts the request, so `defer` holds that call back until somebody
    // subscribes.
    return defer(() =>
      SessionApi.requests().updateUserSessionNative({ userId, featureFlags }),
    ).pipe(map(() => undefined));
  }

  updateNetworkSessionNative(
    baseUrl?: string,
    openConsentTopic?: NetworkSession['openConsentTopic'],
    token?: string,
    lumtorMetaInfo?: string,
  ): Observable<void> {
    return defer(() =>
      SessionApi.requests().updateNetworkSessionNative({
        baseUrl,
        openConsentTopic,
        token,
        lumtorMetaInfo,
      }),
    ).pipe(map(() => undefined));
  }
}
