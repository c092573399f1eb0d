/*
 * Runs the side effects behind the actions of the login slices. A `loginUser` action leads to a
 * server login, then a native session update, then an attempt to save the account for switching,
 * and ends in a result action for the screen's state. A failure becomes either a message in that
 * state or a toast with a reset. A `logout` action opens a dialog, which is handed the
 * `confirmLogout` action.
 */
import { combineEpics, type Failure, mapResult, showGenericErrorToast } from 'lumtor-store-app-kit';
import type { Login } from 'lumtor-store-core';
import {
  catchError,
  defaultIfEmpty,
  exhaustMap,
  filter,
  map,
  of,
  switchMap,
  takeUntil,
} from 'rxjs';
import { askToLogOut } from '../dialogs';
import { isLoginError, LoginErrorCode } from '../repositories/serverErrors';
import type { AppEpic, Dependencies } from '../store';
import { loginScreenSlice, loginSharedSlice } from './loginSlices';

const { loginUser, loginUserFailure, loginUserSuccess, reset } = loginScreenSlice.actions;
const { confirmLogout, logout } = loginSharedSlice.actions;

/** Stores the account if the login came from the profile's "add account". Never fails. */
const saveAccountForSwitching = (
  { localeManager, repositoryProvider, sessionManager }: Dependencies,
  email: string,
  { secondFactorAuthenticationRequired, userId }: Login,
) => {
  const { accountSwitchingRepository, userRepository } = repositoryProvider;
  // The server does not return the user before the second factor.
  const fetchUser = () =>
    secondFactorAuthenticationRequired
      ? of(undefined)
      : userRepository.getUser().pipe(catchError(() => of(undefined)));

  // With account switching disabled, `filter` lets nothing through and the chain completes empty.
  // `defaultIfEmpty` then still emits once, because the caller's `switchMap` and `map` need a
  // value to go on. Without it a successful login would not lead to `loginUserSuccess`, and the
  // screen would stay loading.
  return accountSwitchingRepository.isAccountSwitchingEnabled().pipe(
    filter(Boolean),
    switchMap(fetchUser),
    switchMap((user) => {
      // Read inside the callback, so that it is the session after the login and the native update.
      const session = sessionManager.getNetworkSession();
      return accountSwitchingRepository.saveAccountSwitchingDataIfEnabled({
        userId,
        email,
        token: session?.token ?? 'unknown token',
        countryCode: localeManager.getLocale().toUpperCase(),
        city: user?.address?.city,
        openConsentTopic: session?.openConsentTopic,
        lumtorMetaInfo: session?.lumtorMetaInfo,
        baseUrl: session?.baseUrl,
      });
    }),
    catchError(() => of(undefined)),
    defaultIfEmpty(undefined),
  );
};

/**
 * Shows a toast where needed and returns the action to emit. Only `AuthInvalidCred` leaves a
 * message in the screen's state. Login errors with a code that has no case fall out of the switch
 * and get the generic toast, like errors of other kinds.
 */
const handleLoginFailure = ({ serverError }: Failure, dependencies: Dependencies) => {
  if (isLoginError(serverError)) {
    switch (serverError.code) {
      case LoginErrorCode.AuthInvalidCred:
        return loginUserFailure(serverError.message);
      case LoginErrorCode.AuthBlock:
        dependencies.toastProvider.show(
          dependencies.translationProvider.translate('Generic.Error.AuthBlockedError.Body.COPY'),
        );
        return reset();
    }
  }
  showGenericErrorToast(dependencies);
  return reset();
};

/**
 * A new `loginUser` replaces one that is still running, through the outer `switchMap`. If the
 * login carries neither 2FA flag, the result is `is2faRequired: false` and `is2faIntroRequired:
 * true`.
 */
const loginUserEpic: AppEpic = (action$, _state$, dependencies) => {
  const { repositoryProvider, sessionApiRequests } = dependencies;
  return action$.pipe(
    filter(loginUser.match),
    switchMap(({ payload }) => {
      // The trimmed address is used for both the login and the saved account. The password is sent
      // as typed.
      const email = payload.email.trim();
      return repositoryProvider.userRepository.login(email, payload.password).pipe(
        switchMap((login) =>
          sessionApiRequests.updateUserSessionNative(login.userId).pipe(
            switchMap(() => saveAccountForSwitching(dependencies, email, login)),
            map(() => login),
          ),
        ),
        mapResult(
          (login) =>
            loginUserSuccess({
              is2faRequired: login.secondFactorAuthenticationRequired ?? false,
              is2faIntroRequired: login.showSecondFactorAuthenticationIntro ?? true,
            }),
          (failure) => handleLoginFailure(failure, dependencies),
        ),
        // Leaving the screen abandons the login. A late success would be seen by nobody.
        takeUntil(action$.pipe(filter(reset.match))),
      );
    }),
  );
};

/**
 * While the dialog's stream is still running, `exhaustMap` ignores further `logout` actions, so
 * repeated taps don't stack dialogs.
 */
const logoutEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(logout.match),
    exhaustMap(() => askToLogOut(dependencies, confirmLogout())),
  );

export const loginEpics = combineEpics(loginUserEpic, logoutEpic);
