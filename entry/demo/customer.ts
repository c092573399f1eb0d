import {
  type NetworkSession,
  RepositoryProviderImpl,
  SessionApiRequestsProxyImpl,
  type User,
} from 'lumtor-store-core';
import {
  catchError,
  distinctUntilChanged,
  map,
  type Observable,
  of,
  switchMap,
  throwError,
} from 'rxjs';

const { userRepository } = RepositoryProviderImpl.getInstance();

/** Who the session belongs to; nothing while it belongs to nobody. */
export const fetchCustomer = (
  sessions: Observable<NetworkSession | undefined>,
): Observable<User | undefined> =>
  sessions.pipe(
    map((session) => session?.token),
    distinctUntilChanged(),
    switchMap((token) =>
      token ? userRepository.getUser().pipe(catchError(() => of(undefined))) : of(undefined),
    ),
  );

/** The host has the token before the answer is here; it still has to hear whose it is. */
export const signIn = (email: string, password: string): Observable<void> =>
  userRepository
    .login(email, password)
    .pipe(
      switchMap(({ userId, secondFactorAuthenticationRequired }) =>
        secondFactorAuthenticationRequired
          ? throwError(() => new Error('This account wants a second factor'))
          : new SessionApiRequestsProxyImpl().updateUserSessionNative(userId),
      ),
    );
