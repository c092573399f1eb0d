import { hapticUtils, useOnChange } from 'lumtor-store-app-kit';
import { NameForm } from 'lumtor-store-profile';
import { useDispatch, useSelector } from 'react-redux';
import {
  selectPreferredPaymentOptionId,
  selectShouldSelectBrandDirectly,
} from '../../paymentProfile/paymentProfileSelectors';
import { remoteError } from '../../RemoteData';
import { selectIsFirstCheckoutAutomationEnabled } from '../../shared/sharedSelectors';
import { selectFullName } from '../state/checkoutSelectors';
import { nameFormSlice, selectNameSubmission } from './nameForm';

interface NameFormScreenContainerProps {
  onSelectBrandPress: () => void;
  onSelectPaymentMethodPress: () => void;
  onSubmitSuccess: () => void;
}

export const NameFormScreenContainer = ({
  onSelectBrandPress,
  onSelectPaymentMethodPress,
  onSubmitSuccess,
}: NameFormScreenContainerProps) => {
  const dispatch = useDispatch();
  const fullName = useSelector(selectFullName);
  const submission = useSelector(selectNameSubmission);
  const isAutomated = useSelector(selectIsFirstCheckoutAutomationEnabled);
  const preferredOptionId = useSelector(selectPreferredPaymentOptionId);
  const shouldSelectBrandDirectly = useSelector(selectShouldSelectBrandDirectly);

  /** An automated first checkout runs on into choosing a payment method. */
  const proceed = () => {
    if (!isAutomated || preferredOptionId) onSubmitSuccess();
    else if (shouldSelectBrandDirectly) onSelectBrandPress();
    else onSelectPaymentMethodPress();
  };

  useOnChange(submission, ({ state }) => {
    if (state === 'error') hapticUtils.trigger('notificationError');
    if (state !== 'success') return;
    hapticUtils.trigger('notificationSuccess');
    proceed();
  });

  return (
    <NameForm
      error={remoteError(submission)}
      firstname={fullName?.firstName}
      isKeyboardAwareContentContainer
      isSubmitting={submission.state === 'pending'}
      lastname={fullName?.lastName}
      onComponentWillUnmount={() => dispatch(nameFormSlice.actions.reset())}
      onSubmit={(name) => dispatch(nameFormSlice.actions.submitName(name))}
      onSubmitSuccess={proceed}
    />
  );
};
