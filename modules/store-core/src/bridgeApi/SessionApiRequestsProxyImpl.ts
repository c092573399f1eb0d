/*
 * Offers two session requests as observables that emit one undefined and complete, whatever the
 * host answers.
 */
import { defer, map, type Observable } from 'rxjs';
import type { NetworkSession } from '../session/sessions';
import { SessionApi } from './SessionApi';

/** Each subscription sends the request once. */
export class SessionApiRequestsProxyImpl {
  updateUserSessionNative(userId: string, featureFlags?: string[]): Observable<void> {
    // Without `defer` the request would go out on the method call, and later subscribers would
    // share that one result.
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
    // Omitted arguments stay in the payload as keys with the value undefined.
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
