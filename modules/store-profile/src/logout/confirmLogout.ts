import type { CommonDependencies } from 'lumtor-store-app-kit';
import { AccountSwitchingRepositoryImpl, SessionManager } from 'lumtor-store-core';
import { Observable } from 'rxjs';
import { showLogoutDialog } from './showLogoutDialog';

/** Only a confirmed logout does this: a host may also clear the session to show the sign-in. */
const forgetAccount = () => {
  const userId = SessionManager.getInstance().getUserSession()?.userId;
  new AccountSwitchingRepositoryImpl().forgetAccount(userId).subscribe();
};

/**
 * Shows the logout dialog, and completes when it has closed. Use it in `exhaustMap`: the second tap of
 * a double tap would queue another dialog, which would open after the logout.
 */
export const confirmLogout = (
  {
    analyticsHelper,
    dialogProvider,
    translationProvider,
  }: Pick<CommonDependencies, 'analyticsHelper' | 'translationProvider'> & {
    dialogProvider: Pick<CommonDependencies['dialogProvider'], 'show'>;
  },
  onConfirm: () => void,
): Observable<never> =>
  new Observable((subscriber) => {
    const finish = () => subscriber.complete();
    showLogoutDialog(
      { show: (dialog) => dialogProvider.show({ ...dialog, onDismiss: finish }) },
      translationProvider,
      analyticsHelper,
      () => {
        forgetAccount();
        onConfirm();
        finish();
      },
      finish,
    );
  });
