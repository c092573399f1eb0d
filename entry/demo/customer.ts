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

/** Emits the signed-in user for each token, or undefined when signed out. */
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

/** The REST client has already sent the token to the host. This sends the user id too. */
export const signIn = (email: string, password: string): Observable<void> =>
  userRepository
    .login(email, password)
    .pipe(
      switchMap(({ userId, secondFactorAuthenticationRequired }) =>
        secondFactorAuthenticationRequired
          ? throwError(() => new Error('This account requires a second factor'))
          : new SessionApiRequestsProxyImpl().updateUserSessionNative(userId),
      ),
    );
