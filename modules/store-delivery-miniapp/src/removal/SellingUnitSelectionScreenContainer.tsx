/*
 * Connects the selection screen to the store. The drafts are reduced to a boolean here, so a
 * further draft does not change `showConfirmButton`, and `confirmDrafts` reaches the screen as
 * `onConfirm`.
 */
import { connect } from 'react-redux';
import { retrieveDelivery } from '../shared/sharedSlice';
import type { RootState } from '../store';
import { selectDrafts, selectSellingUnitSelectionScreenState } from './removalSelectors';
import {
  confirmDrafts,
  decreaseDraftQuantity,
  draftAll,
  increaseDraftQuantity,
} from './removalSlice';
import { SellingUnitSelectionScreen } from './SellingUnitSelectionScreen';

export const SellingUnitSelectionScreenContainer = connect(
  (state: RootState) => ({
    screenState: selectSellingUnitSelectionScreenState(state),
    showConfirmButton: selectDrafts(state).length > 0,
  }),
  {
    decreaseDraftQuantity,
    draftAll,
    increaseDraftQuantity,
    onConfirm: confirmDrafts,
    retrieveDelivery,
  },
)(SellingUnitSelectionScreen);
