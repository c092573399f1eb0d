/*
 * Shows the dialogs for a payment that could not be started and for one that could not be
 * completed. Both choose their texts and buttons by the type of the error and leave visibility and
 * dismissal to the parent. Only the initiation dialog can tell the parent that the customer wants
 * another payment method.
 */
import { AnalyticsHelper } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { ConfirmationDialogModal, type ConfirmationDialogModel } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { GenericErrorDialog, useDismissButton } from '../../components';
import { CardName } from '../../navigation/routes';
import { isCartHasIssuesError, isPaymentRequestDeniedError } from '../../paymentErrors';
import { PaymentCompletionErrorType } from '../repository/paymentCompletion';
import type {
  PaymentCompletionFailure,
  PaymentInitiationError,
} from '../state/CheckoutOverviewState';

interface PaymentInitiationErrorDialogProps {
  error: PaymentInitiationError;
  isVisible: boolean;
  onDismiss: (shouldChangePaymentMethod: boolean) => void;
}

export const PaymentInitiationErrorDialog = ({
  error,
  isVisible,
  onDismiss,
}: PaymentInitiationErrorDialogProps) => {
  const { l10n } = useLocalization();
  const dismiss = () => onDismiss(false);

  // A denied request brings its own texts and two buttons: cancel reports `false`, continue
  // reports `true`. Other errors get one dismiss button and general texts, except that a basket
  // with issues supplies its own body.
  const model: ConfirmationDialogModel = isPaymentRequestDeniedError(error)
    ? {
        title: error.details.localized_title,
        body: error.details.localized_message,
        buttons: [
          {
            title: error.details.localized_cancel_button_text,
            accessibilityHint: l10n('Generic.Action.Back.ACCESSIBILITY.HINT'),
            onPress: dismiss,
          },
          { title: error.details.localized_continue_button_text, onPress: () => onDismiss(true) },
        ],
      }
    : {
        title: l10n('Generic.ErrorDialog.Title.COPY'),
        body: isCartHasIssuesError(error)
          ? error.details.localized_message
          : l10n('Generic.ErrorDialog.Body.COPY'),
        buttons: [
          {
            title: l10n('Generic.Action.Dismiss.Value.COPY'),
            accessibilityHint: l10n('Generic.Action.CloseScreen.ACCESSIBILITY.HINT'),
            onPress: dismiss,
          },
        ],
      };

  // Closing the modal without a button counts as the plain dismissal, so it never asks for a
  // change of payment method.
  return <ConfirmationDialogModal isVisible={isVisible} model={model} onDismiss={dismiss} />;
};

interface PaymentCompletionErrorDialogProps {
  completionError?: PaymentCompletionFailure;
  isVisible: boolean;
  onDismiss: () => void;
}

export const PaymentCompletionErrorDialog = ({
  completionError,
  ...dialog
}: PaymentCompletionErrorDialogProps) => {
  const { l10n } = useLocalization();
  const button = useDismissButton(dialog.onDismiss, 'Generic.Action.Ok.Value.COPY');
  const isMaestro = completionError?.type === PaymentCompletionErrorType.UnsupportedMaestro;

  // Tracked when the dialog becomes visible, not on each render. The hook stands above the early
  // return because React needs the same hooks in the same order each time.
  useEffect(() => {
    if (dialog.isVisible && isMaestro) {
      AnalyticsHelper.getInstance().trackScreen(CardName.MaestroEnrolmentError);
    }
  }, [dialog.isVisible, isMaestro]);

  if (completionError?.type === PaymentCompletionErrorType.Generic) {
    return <GenericErrorDialog {...dialog} />;
  }
  // Also used while `completionError` is undefined, which gives the confirmation text; only the
  // unsupported Maestro type changes the body.
  const model = {
    title: l10n('Checkout.ExtendedCheckout.IdealDialog.Title.COPY'),
    body: l10n(
      isMaestro
        ? 'Checkout.ExtendedCheckout.PaymentMaestroEnrollErrorDialog.Body.COPY'
        : 'Checkout.ExtendedCheckout.PaymentConfirmationErrorDialog.Body.COPY',
    ),
    buttons: [button],
  };
  return <ConfirmationDialogModal {...dialog} model={model} />;
};
