import { type TextKey, useLocalization } from 'lumtor-store-core';
import { type ConfirmationDialogButton, ConfirmationDialogModal } from 'lumtor-store-design-system';

/** After this many failed status checks in a row, the dialog offers no retry. */
const MAX_STATUS_CHECK_RETRIES = 3;

/** The single button of an error dialog. */
export const useDismissButton = (
  onPress: () => void,
  title: TextKey = 'Generic.Action.Dismiss.Value.COPY',
): ConfirmationDialogButton => {
  const { l10n } = useLocalization();
  return {
    title: l10n(title),
    accessibilityLabel: l10n('Generic.Action.CloseScreen.ACCESSIBILITY.LABEL'),
    accessibilityHint: l10n('Generic.Action.CloseScreen.ACCESSIBILITY.HINT'),
    onPress,
  };
};

interface DialogProps {
  isVisible: boolean;
  onDismiss: () => void;
}

export const GenericErrorDialog = (props: DialogProps & { onFinishHiding?: () => void }) => {
  const { l10n } = useLocalization();
  const model = {
    title: l10n('Generic.ErrorDialog.Title.COPY'),
    body: l10n('Generic.ErrorDialog.Body.COPY'),
    buttons: [useDismissButton(props.onDismiss)],
  };
  return <ConfirmationDialogModal {...props} model={model} />;
};

const RETRY = 'Checkout.PaymentIntiation.CheckoutStatusDialog.StatusCheckRetry';
const FINAL = 'Checkout.PaymentIntiation.CheckoutStatusDialog.StatusCheckFinal';

type Wording = Record<'title' | 'body' | 'dismiss', TextKey> & { retry?: TextKey };

const wordings: Record<'connection' | 'retry' | 'final', Wording> = {
  connection: {
    title: 'Generic.Error.ConnectionError.Title.COPY',
    body: 'Generic.Error.ConnectionError.Body.COPY',
    dismiss: 'Checkout.PaymentStatus.UnknownStatusDialog.BackButton.COPY',
    retry: 'Checkout.PaymentStatus.UnknownStatusDialog.RetryButton.COPY',
  },
  retry: {
    title: `${RETRY}.Title.COPY`,
    body: `${RETRY}.Body.COPY`,
    dismiss: `${RETRY}.DismissButton.COPY`,
    retry: `${RETRY}.RetryButton.COPY`,
  },
  final: {
    title: `${FINAL}.Title.COPY`,
    body: `${FINAL}.Body.COPY`,
    dismiss: `${FINAL}.DismissButton.COPY`,
  },
};

const getWording = (retryCount: number) => {
  if (retryCount === 0) return wordings.connection;
  return retryCount < MAX_STATUS_CHECK_RETRIES ? wordings.retry : wordings.final;
};

interface ConnectionErrorDialogProps extends DialogProps {
  /** Failed status checks in a row. */
  retryCount: number;
  onRetry: () => void;
}

export const ConnectionErrorDialog = ({
  isVisible,
  onDismiss,
  onRetry,
  retryCount,
}: ConnectionErrorDialogProps) => {
  const { l10n } = useLocalization();
  const { body, dismiss, retry, title } = getWording(retryCount);
  const buttons = [
    { title: l10n(dismiss), onPress: onDismiss },
    ...(retry ? [{ title: l10n(retry), onPress: onRetry }] : []),
  ];
  return (
    <ConfirmationDialogModal
      isVisible={isVisible}
      model={{ title: l10n(title), body: l10n(body), buttons }}
      onDismiss={onDismiss}
    />
  );
};
