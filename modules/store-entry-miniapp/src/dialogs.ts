import type { Action } from '@reduxjs/toolkit';
import type { CommonDependencies } from 'lumtor-store-app-kit';
import { confirmLogout } from 'lumtor-store-profile';
import { Observable } from 'rxjs';
import { ScreenName } from './navigation/screenNames';

type ErrorName = 'AuthCredentialsTakenError' | 'InvalidDataError' | 'LinkExpiredError';

/** With `onConfirm`, only the button closes the dialog. */
export const showErrorDialog = (
  { dialogProvider, translationProvider: { translate } }: CommonDependencies,
  error: ErrorName,
  onConfirm?: () => void,
): void => {
  dialogProvider.show({
    animated: true,
    dismissable: !onConfirm,
    dialogModel: {
      title: translate(`Generic.Error.${error}.Title.COPY`),
      body: translate(`Generic.Error.${error}.Body.COPY`),
      buttons: [{ title: translate('Generic.Action.Ok.Value.COPY'), onPress: onConfirm }],
    },
  });
};

/** Emits `onConfirm` if the customer confirms, and completes when the dialog has closed. */
export const askToLogOut = (dependencies: CommonDependencies, onConfirm: Action) =>
  new Observable<Action>((subscriber) => {
    dependencies.analyticsHelper.trackScreen(ScreenName.LogoutDialog);
    return confirmLogout(dependencies, () => subscriber.next(onConfirm)).subscribe(subscriber);
  });
