/*
 * Connects the selection screen to the store: the shared delivery state arrives as `screenState`
 * and both actions are dispatched when called, while `deliveryId`, `navigation` and `onClose` must
 * come from the parent.
 */
import { connect } from 'react-redux';
import { retrieveDelivery } from '../../shared/sharedSlice';
import type { RootState } from '../../store';
import { selectIssueReportingScreenState } from '../issueReportingSelectors';
import { onMount } from '../issueReportingSlice';
import { DeliveryIssueSelectionScreen } from './DeliveryIssueSelectionScreen';

export const DeliveryIssueSelectionScreenContainer = connect(
  (state: RootState) => ({ screenState: selectIssueReportingScreenState(state) }),
  { onMount, retrieveDelivery },
)(DeliveryIssueSelectionScreen);
