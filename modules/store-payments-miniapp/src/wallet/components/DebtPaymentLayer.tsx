import { useIsFocused } from '@react-navigation/native';
import { FullScreenLoadingOverlay, Modal } from 'lumtor-store-design-system';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { GenericErrorDialog } from '../../components';
import { emitOpenUrl } from '../../PaymentsApi';
import { type RemoteData, remoteValue } from '../../RemoteData';
import { selectDebtPaymentInitiation } from '../../shared/sharedSelectors';
import { initiateDebtPaymentReset } from '../../shared/sharedSlice';

interface DebtPaymentLayerProps {
  /** A failed request of the screen itself, which shares the error dialog. */
  failedRequest?: RemoteData<unknown>;
}

/**
 * A wallet screen's spinner and error dialog, and the hand-over to the provider's page. All
 * stacked screens see the same debt payment, so only the focused one acts on it.
 */
export const DebtPaymentLayer = ({ failedRequest }: DebtPaymentLayerProps) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const initiation = useSelector(selectDebtPaymentInitiation);
  const redirectUrl = remoteValue(initiation)?.redirectUrl;
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (!isFocused || redirectUrl === undefined) return;
    emitOpenUrl(redirectUrl);
    dispatch(initiateDebtPaymentReset());
  }, [dispatch, isFocused, redirectUrl]);

  useEffect(() => setHasFailed(isFocused && !!failedRequest), [failedRequest, isFocused]);

  const dismiss = () => {
    setHasFailed(false);
    if (initiation.state === 'error') dispatch(initiateDebtPaymentReset());
  };

  return (
    <>
      <GenericErrorDialog
        isVisible={hasFailed || (isFocused && initiation.state === 'error')}
        onDismiss={dismiss}
      />
      <Modal isVisible={isFocused && initiation.state === 'pending'} onRequestClose={() => {}}>
        <FullScreenLoadingOverlay />
      </Modal>
    </>
  );
};
