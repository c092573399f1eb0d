import type { SessionApiRequestsProxyImpl } from 'lumtor-store-core';
import { defer, map, type Observable, of, switchMap, tap } from 'rxjs';

/**
 * Sends a registration or an activation, and then gives the host the user id. The server accepts
 * either only once, so if only the host's request failed, a retry with the same `data` repeats
 * just that.
 */
export const createAccountSetUp = <Response extends { userId: string }>(
  sessionApiRequests: Pick<SessionApiRequestsProxyImpl, 'updateUserSessionNative'>,
) => {
  let accepted: { key: string; response: Response } | undefined;

  return (data: unknown, send: () => Observable<Response>): Observable<Response> => {
    const key = JSON.stringify(data);
    return (accepted?.key === key ? of(accepted.response) : defer(send)).pipe(
      tap((response) => {
        accepted = { key, response };
      }),
      switchMap((response) =>
        sessionApiRequests.updateUserSessionNative(response.userId).pipe(map(() => response)),
      ),
    );
  };
};
