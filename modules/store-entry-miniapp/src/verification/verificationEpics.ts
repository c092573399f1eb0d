/*
 * Carries out the side effects of the verification screens: sending codes, checking them, loading
 * the masked number, and asking before a resend or a logout. A requestCode action starts both the
 * sending and, for the second factor, the loading of number and flags. The verification mode in
 * the payload decides which endpoint is used. A resend, whether asked for by the customer or
 * caused by a used-up code, is again a requestCode, marked with redoRequest so that its success is
 * confirmed by a toast.
 */
import type { Action } from '@reduxjs/toolkit';
import {
  combineEpics,
  type Failure,
  mapResult,
  submitMap,
  trackAttempts,
} from 'lumtor-store-app-kit';
import {
  DefaultTwoFactorAuthenticationChannel,
  localizedMessageOfError,
  TwoFactorAuthenticationChannel,
} from 'lumtor-store-core';
import {
  exhaustMap,
  filter,
  ignoreElements,
  Observable,
  of,
  switchMap,
  takeUntil,
  tap,
  throwError,
} from 'rxjs';
import { askToLogOut } from '../dialogs';
import { requestLogin } from '../navigation/loginRequest';
import { ScreenName } from '../navigation/screenNames';
import { isInvalidTokenError, isOtpLimitExceedError } from '../repositories/serverErrors';
import type { AppEpic, Dependencies } from '../store';
import { isTwoFactor, type VerificationData, VerificationMode } from './verificationData';
import {
  type CodeSubmission,
  phoneVerificationIntroScreenSlice,
  phoneVerificationSlice,
} from './verificationSlices';

const verification = phoneVerificationSlice.actions;
const intro = phoneVerificationIntroScreenSlice.actions;

/**
 * A phone reset needs the country in its requests. When none is set, the error travels inside the
 * stream, so mapResult or mapAttempt turns it into a failure action; thrown directly, it would end
 * the epic.
 */
const withCountry = (
  { localeManager }: Dependencies,
  request: (country: string) => Observable<unknown>,
) => {
  const country = localeManager.getCountry();
  return country ? request(country) : throwError(() => 'Missing Country');
};

/**
 * The second factor sends no number, as the masked one is of no use to the server. The other two
 * modes pass the number from the payload, and a reset adds its token. The switch covers each mode,
 * so a new mode needs a case here and in submitCode.
 */
const generateVerificationCode = (data: VerificationData, dependencies: Dependencies) => {
  const { userRepository } = dependencies.repositoryProvider;
  switch (data.verificationMode) {
    case VerificationMode.TwoFactorAuthentication:
      return userRepository.generateTwoFactorAuthenticationCode(
        data.channel ?? DefaultTwoFactorAuthenticationChannel,
      );
    case VerificationMode.PhoneVerification:
      return userRepository.generateVerifyPhoneNumberCode(data.phoneNumber);
    case VerificationMode.PhoneReset:
      return withCountry(dependencies, (country) =>
        userRepository.generateResetPhoneNumberCode(country, data.phoneNumber, data.token),
      );
  }
};

const submitCode = (
  { code, verificationData: data }: CodeSubmission,
  dependencies: Dependencies,
) => {
  const { userRepository } = dependencies.repositoryProvider;
  switch (data.verificationMode) {
    case VerificationMode.TwoFactorAuthentication:
      return userRepository.verifyTwoFactorAuthenticationCode(code);
    case VerificationMode.PhoneVerification:
      return userRepository.verifyPhoneNumber(code, data.phoneNumber);
    case VerificationMode.PhoneReset:
      return withCountry(dependencies, (country) =>
        userRepository.verifyResetPhoneNumberCode(code, country, data.phoneNumber, data.token),
      );
  }
};

/**
 * Goes from the specific to the general: a text that came localized with the error wins, then the
 * limit on codes with the time to wait, then an invalid token, and last the failure's own message.
 */
const describeRequestFailure = (
  { message, serverError }: Failure,
  { dateTimeFormatter, translationProvider: { translate } }: Dependencies,
): string => {
  if (localizedMessageOfError(serverError)) return message;
  if (isOtpLimitExceedError(serverError)) {
    return translate(
      'Generic.Error.PhoneVerificationCodeLimitReachedError.Body.COPY',
      dateTimeFormatter.relativeFormat(serverError.details.wait_until, true),
    );
  }
  return isInvalidTokenError(serverError)
    ? translate('Entry.SMSAuthentication.InvalidTokenToast.Title.COPY')
    : message;
};

/**
 * A server error without a localized text is shown as a wrong code. Without a server error the
 * code was not judged, so the general message stays.
 */
const describeVerifyFailure = (
  { message, serverError }: Failure,
  { translationProvider: { translate } }: Dependencies,
): string =>
  serverError && !localizedMessageOfError(serverError)
    ? translate('Generic.Error.PhoneVerificationCodeInvalidError.Body.COPY')
    : message;

/**
 * With switchMap a newer request replaces an older one, whose late result is then ignored. The
 * success action carries the payload on, because the toast for a resend depends on its redoRequest
 * and channel.
 */
const generate2FAEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(verification.requestCode.match),
    switchMap(({ payload }) =>
      generateVerificationCode(payload, dependencies).pipe(
        mapResult(
          () => verification.requestCodeSuccess(payload),
          (failure) => {
            dependencies.toastProvider.show(describeRequestFailure(failure, dependencies));
            return verification.requestCodeFailure(failure);
          },
        ),
      ),
    ),
  );

const verify2FAEpic: AppEpic = (action$, state$, dependencies) => {
  // Created once for the epic and not per submission, so that one tracker sees the successive
  // attempts and the code each of them used.
  const mapAttempt = trackAttempts();
  return action$.pipe(
    filter(verification.verifyCode.match),
    submitMap(phoneVerificationSlice, ({ payload }) =>
      submitCode(payload, dependencies).pipe(
        mapAttempt(
          payload.code,
          () => verification.verifyCodeSuccess(),
          (failure) => {
            const failed = verification.verifyCodeFailure(failure);
            // The plain case: the attempt surely failed, so the customer is told and can try
            // again. Below this point the code may have been used up, and typing it again would
            // not help.
            if (!failure.mayHaveSucceeded) {
              dependencies.toastProvider.show(describeVerifyFailure(failure, dependencies));
              return failed;
            }
            const { verificationData: data } = payload;
            const isPhoneReset = data.verificationMode === VerificationMode.PhoneReset;
            if (isPhoneReset && isInvalidTokenError(failure.serverError)) {
              // The link in the e-mail is spent too, so there will be no new code.
              const { toastProvider, translationProvider } = dependencies;
              toastProvider.show(
                translationProvider.translate(
                  'Entry.SMSAuthentication.InvalidTokenToast.Title.COPY',
                ),
              );
              // A reset starts from the e-mail and not from a session, so the customer is sent
              // back to the login.
              requestLogin();
              return failed;
            }
            // The channel of the state overrides the one in the data: after a switch to e-mail in
            // the dialog, the submitted data can still say SMS. The failure is emitted first, so
            // that the verification has ended before the new request starts. Its toast tells the
            // customer that another code was sent.
            const { verificationChannel: channel } = state$.value.phoneVerificationState;
            return [failed, verification.requestCode({ ...data, channel, redoRequest: true })];
          },
        ),
      ),
    ),
  );
};

/**
 * Shows the dialog on subscription and emits the action that belongs to the tapped button. It does
 * not complete, which suits the switchMap around it: the next tap simply replaces it. With
 * exhaustMap, the first dialog would block all later ones.
 */
const askIfNumberIsRight = (
  { analyticsHelper, dialogProvider, translationProvider: { translate } }: Dependencies,
  phoneNumber: string,
  onConfirm: Action,
) =>
  new Observable<Action>((subscriber) => {
    // Called while the dialog is built, and returns the handler that runs on the tap. Tracking
    // comes before the action, which may change the screen.
    const answer = (target: string, action: Action) => () => {
      analyticsHelper.trackGenericAction('tap', target);
      subscriber.next(action);
    };
    dialogProvider.show({
      animated: true,
      dismissable: false,
      dialogModel: {
        title: translate('Entry.UpdatePhoneNumberDialog.Title.COPY'),
        // The body is markdown, where the asterisks of a masked number would be emphasis.
        body: translate(
          'Entry.UpdatePhoneNumberDialog.Body.COPY',
          phoneNumber.replaceAll('*', '\\*'),
        ),
        buttons: [
          {
            title: translate('Generic.Dialog.CancelButton.Title.COPY'),
            onPress: answer('negative', verification.confirmWrongNumber()),
          },
          {
            title: translate('Generic.Dialog.ConfirmButton.Title.COPY'),
            onPress: answer('positive', onConfirm),
          },
        ],
      },
    });
    analyticsHelper.trackScreen(ScreenName.PhoneConfirmationDialog);
  });

/**
 * Asks whether the number is right before sending again, since a resend to a wrong number would
 * not arrive either. The request is prepared first and is emitted on confirmation, or at once if
 * there is nothing to ask.
 */
const onNotSuccessPressEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(verification.verifyPhoneNumber.match),
    switchMap(({ payload }) => {
      const requestAgain = verification.requestCode({ ...payload, redoRequest: true });
      // The masked number is the account's current one, which only the second factor is sent to.
      const phoneNumber = isTwoFactor(payload)
        ? state$.value.phoneVerificationState.redactedPhoneNumber
        : payload.phoneNumber;
      // A code by e-mail does not depend on the phone number, so the question is skipped. The
      // other modes send to the phone whatever the channel says.
      const isByEmail =
        isTwoFactor(payload) && payload.channel === TwoFactorAuthenticationChannel.Email;
      // For the second factor the number can still be unknown, for example when loading the user
      // info failed. Then the code is requested without the question.
      return phoneNumber && !isByEmail
        ? askIfNumberIsRight(dependencies, phoneNumber, requestAgain)
        : of(requestAgain);
    }),
  );

/**
 * Runs beside generate2FAEpic on the same action. If the payload brings the number from the intro
 * and the flags are loaded, no request is needed; an empty number counts as missing. A failure
 * emits nothing, because the code can be entered without this data. The takeUntil keeps a late
 * response from filling the state after the screen has reset it.
 */
const retrievePhoneNumberEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(verification.requestCode.match),
    // The other modes use neither the masked number nor the flags, and a reset has no session.
    filter(({ payload }) => isTwoFactor(payload)),
    switchMap(({ payload: { phoneNumber } }) =>
      phoneNumber && state$.value.phoneVerificationState.featureFlags
        ? of(verification.setPhoneNumber(phoneNumber))
        : repositoryProvider.userRepository.getUserInfo().pipe(
            mapResult(verification.setUserInfo, () => []),
            takeUntil(action$.pipe(filter(verification.reset.match))),
          ),
    ),
  );

/**
 * The first code is sent silently, and a toast confirms just the repeated ones. The epic must not
 * let its input through: requestCodeSuccess would be dispatched again, match again and show toasts
 * without end, which ignoreElements prevents.
 */
const onRequestCodeSuccessEpic: AppEpic = (
  action$,
  _state$,
  { toastProvider, translationProvider: { translate } },
) =>
  action$.pipe(
    filter(verification.requestCodeSuccess.match),
    filter(({ payload }) => payload.redoRequest === true),
    tap(({ payload }) =>
      toastProvider.show(
        translate(
          payload.channel === TwoFactorAuthenticationChannel.Email
            ? 'Entry.SMSAuthentication.EmailSentAgainToast.Title.COPY'
            : 'Entry.SMSAuthentication.SMSSentAgainToast.Title.COPY',
        ),
      ),
    ),
    ignoreElements(),
  );

/**
 * An account without a number gives an empty string, which still counts as loaded, so the intro
 * appears instead of the retry view. The code epic later treats that empty string as missing and
 * loads the user info itself.
 */
const retrieveObfuscatedPhoneNumberEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(intro.retrieveObfuscatedPhoneNumber.match),
    switchMap(() =>
      repositoryProvider.userRepository
        .getUserInfo()
        .pipe(
          mapResult(
            (info) => intro.retrieveObfuscatedPhoneNumberSuccess(info.redactedPhoneNumber ?? ''),
            intro.retrieveObfuscatedPhoneNumberFailure,
          ),
        ),
    ),
  );

/**
 * Builds the same epic for either slice, comparing the type string because the creator may come
 * from one or the other. While the question is open, exhaustMap ignores further presses, so they
 * do not stack a second dialog.
 */
const onCloseButtonPressEpic =
  ({ confirmLogout, logout }: typeof intro | typeof verification): AppEpic =>
  (action$, _state$, dependencies) =>
    action$.pipe(
      filter(({ type }) => type === logout.type),
      exhaustMap(() => askToLogOut(dependencies, confirmLogout())),
    );

/**
 * The close epic appears twice, once for each slice, as each instance listens to the logout action
 * of the slice that it was given.
 */
export const verificationEpics = combineEpics(
  retrieveObfuscatedPhoneNumberEpic,
  onCloseButtonPressEpic(intro),
  generate2FAEpic,
  verify2FAEpic,
  onNotSuccessPressEpic,
  retrievePhoneNumberEpic,
  onCloseButtonPressEpic(verification),
  onRequestCodeSuccessEpic,
);
