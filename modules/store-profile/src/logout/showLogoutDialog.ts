/*
 * Describes the logout dialog and hands it to the given provider, with cancel as the first button
 * and confirm as the second. Nothing is returned or awaited: the outcome arrives through the
 * callbacks, and a caller that must also notice a dismissal adds `onDismiss` in its own `show`, as
 * `confirmLogout` does.
 */
import type { CommonDependencies } from 'lumtor-store-app-kit';

/** Dismissing the dialog by its backdrop or the back button calls neither callback. */
export const showLogoutDialog = (
  dialogProvider: Pick<CommonDependencies['dialogProvider'], 'show'>,
  { translate }: CommonDependencies['translationProvider'],
  analyticsHelper: Pick<CommonDependencies['analyticsHelper'], 'trackGenericAction'>,
  onConfirm: () => void,
  onCancel?: () => void,
): void => {
  dialogProvider.show({
    animated: true,
    dismissable: true,
    dialogModel: {
      title: translate('Generic.Dialog.LogOutDialog.Title.COPY'),
      body: translate('Generic.Dialog.LogOutDialog.Body.COPY'),
      buttons: [
        {
          title: translate('Generic.Dialog.CancelButton.Title.COPY'),
          onPress: () => {
            analyticsHelper.trackGenericAction('tap', 'negative');
            onCancel?.();
          },
        },
        {
          title: translate('Generic.Dialog.ConfirmButton.Title.COPY'),
          // Tracks before calling back, so the tap is recorded before the logout starts.
          onPress: () => {
            analyticsHelper.trackGenericAction('tap', 'positive');
            onConfirm();
          },
        },
      ],
    },
  });
};
