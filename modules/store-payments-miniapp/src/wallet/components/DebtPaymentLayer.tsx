import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { FullScreenLoadingOverlay, Modal } from 'lumtor-store-design-system';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { GenericErrorDialog } from '../../components';
import { emitOpenUrl } from '../../PaymentsApi';
import type { RemoteData } from '../../RemoteData';
import { selectDebtPaymentInitiation } from '../../shared/sharedSelectors';
import { initiateDebtPaymentReset } from '../../shared/sharedSlice';

interface DebtPaymentLayerProps {
  /** A failed request of the screen itself, which shares the error dialog. */
  failedRequest?: RemoteData<unknown, unknown>;
  /** The customer has read the dialog about `failedRequest`. */
  onFailureDismiss: (failedRequest?: RemoteData<unknown, unknown>) => void;
}

/**
 * A wallet screen's spinner and error dialog, and the hand-over to the provider's page. All
 * stacked screens see the same debt payment, so only the focused one acts on it.
 */
export const DebtPaymentLayer = ({ failedRequest, onFailureDismiss }: DebtPaymentLayerProps) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const initiation = useSelector(selectDebtPaymentInitiation);
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (!isFocused || initiation.state !== 'success') return;
    if (initiation.value) emitOpenUrl(initiation.value.redirectUrl);
    // Details would still show the debt as it was. The overview has been updated.
    else if (navigation.canGoBack()) navigation.dispatch(StackActions.popToTop());
    dispatch(initiateDebtPaymentReset());
  }, [dispatch, initiation, isFocused, navigation]);

  useEffect(() => setHasFailed(isFocused && !!failedRequest), [failedRequest, isFocused]);

  const dismiss = () => {
    setHasFailed(false);
    onFailureDismiss(failedRequest);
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
