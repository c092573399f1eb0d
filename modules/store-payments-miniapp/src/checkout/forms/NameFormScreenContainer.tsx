/*
 * Feeds the name form from the store and binds its submit and its reset on unmount to the slice's
 * actions. Where the customer goes next is left to the parent, which must pass `onSubmitSuccess`,
 * `onSelectBrandPress` and `onSelectPaymentMethodPress`, as `proceed` calls one of the three.
 */
import { connect } from 'react-redux';
import {
  selectPreferredPaymentOptionId,
  selectShouldSelectBrandDirectly,
} from '../../paymentProfile/paymentProfileSelectors';
import { selectIsFirstCheckoutAutomationEnabled } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import { selectFullName } from '../state/checkoutSelectors';
import { NameFormScreen } from './NameFormScreen';
import { nameFormSlice, selectNameSubmission } from './nameForm';

const { reset, submitName } = nameFormSlice.actions;

export const NameFormScreenContainer = connect(
  (state: RootState) => ({
    initialFullName: selectFullName(state),
    isFirstCheckoutAutomationEnabled: selectIsFirstCheckoutAutomationEnabled(state),
    nameSubmission: selectNameSubmission(state),
    preferredPaymentOptionId: selectPreferredPaymentOptionId(state),
    shouldSelectBrandDirectly: selectShouldSelectBrandDirectly(state),
  }),
  { onComponentWillUnmount: reset, submitName },
)(NameFormScreen);
