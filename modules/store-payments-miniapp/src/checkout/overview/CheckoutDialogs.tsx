import { inAppBrowser } from 'lumtor-store-platform';
import { ConnectionErrorDialog, GenericErrorDialog } from '../../components';
import { emitInAppBrowserStateChange } from '../../PaymentsApi';
import { remoteError } from '../../RemoteData';
import type { CheckoutDialog, CheckoutOverviewState } from '../state/CheckoutOverviewState';
import { PaymentCompletionErrorDialog, PaymentInitiationErrorDialog } from './paymentErrorDialogs';

interface CheckoutDialogsProps {
  checkout: CheckoutOverviewState;
  dialog?: CheckoutDialog;
  onChangePaymentMethod: () => void;
  /** Ends the checkout after a completion that failed. */
  onDismiss: () => void;
  onHide: () => void;
  /** Dismisses the checkout without cancelling it. */
  onLeave: () => void;
  onRetry: () => void;
}

export const CheckoutDialogs = ({
  checkout,
  dialog,
  onChangePaymentMethod,
  onDismiss,
  onHide,
  onLeave,
  onRetry,
}: CheckoutDialogsProps) => {
  const dismissInitiationError = (shouldChangePaymentMethod: boolean) => {
    if (dialog === 'browserError') {
      emitInAppBrowserStateChange('CLOSED');
      inAppBrowser.close();
    }
    onHide();
    if (shouldChangePaymentMethod) onChangePaymentMethod();
  };

  return (
    <>
      <GenericErrorDialog
        isVisible={dialog === 'confirmationError' || dialog === 'unfinishedCheckout'}
        onDismiss={onLeave}
      />
      <GenericErrorDialog
        isVisible={dialog === 'genericStartError'}
        onDismiss={onHide}
        onFinishHiding={onLeave}
      />
      <PaymentCompletionErrorDialog
        completionError={remoteError(checkout.paymentCompletion)}
        isVisible={dialog === 'completionError'}
        onDismiss={onDismiss}
      />
      <PaymentInitiationErrorDialog
        error={remoteError(checkout.paymentInitiation)}
        isVisible={dialog === 'initiationError' || dialog === 'browserError'}
        onDismiss={dismissInitiationError}
      />
      <ConnectionErrorDialog
        isVisible={dialog === 'connectionError'}
        onDismiss={onLeave}
        onRetry={onRetry}
        retryCount={checkout.checkoutStatusRetrievalRetryCount}
      />
    </>
  );
};
