import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { FullScreenLoadingOverlay, Modal } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { GenericErrorDialog } from '../../components';
import { emitOpenUrl } from '../../PaymentsApi';
import { selectDebtPaymentInitiation } from '../../shared/sharedSelectors';
import { initiateDebtPaymentReset } from '../../shared/sharedSlice';

interface DebtPaymentLayerProps {
  /** A request of the screen itself, which shares the error dialog, has failed. */
  hasFailed: boolean;
  /** The customer has read the dialog, which must not return with the screen. */
  onFailureDismiss: () => void;
}

/**
 * A wallet screen's spinner and error dialog, and the hand-over to the provider's page. All
 * stacked screens see the same debt payment, so only the focused one acts on it.
 */
export const DebtPaymentLayer = ({ hasFailed, onFailureDismiss }: DebtPaymentLayerProps) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const initiation = useSelector(selectDebtPaymentInitiation);

  useEffect(() => {
    if (!isFocused || initiation.state !== 'success') return;
    if (initiation.value) emitOpenUrl(initiation.value.redirectUrl);
    // Details would still show the debt as it was. The overview has been updated.
    else if (navigation.canGoBack()) navigation.dispatch(StackActions.popToTop());
    dispatch(initiateDebtPaymentReset());
  }, [dispatch, initiation, isFocused, navigation]);

  const dismiss = () => {
    onFailureDismiss();
    if (initiation.state === 'error') dispatch(initiateDebtPaymentReset());
  };

  return (
    <>
      <GenericErrorDialog
        isVisible={isFocused && (hasFailed || initiation.state === 'error')}
        onDismiss={dismiss}
      />
      <Modal isVisible={isFocused && initiation.state === 'pending'} onRequestClose={() => {}}>
        <FullScreenLoadingOverlay />
      </Modal>
    </>
  );
};
