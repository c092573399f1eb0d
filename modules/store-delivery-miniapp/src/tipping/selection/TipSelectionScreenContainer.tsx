/*
 * Connects tip selection to the store. The comment, the load state and the submission state are
 * mapped here; navigation, analytics, the delivery id and the checkout callbacks are not, so the
 * parent supplies them.
 */
import { connect } from 'react-redux';
import { retrieveTipConfig, setIsTipAdded } from '../../shared/sharedSlice';
import type { RootState } from '../../store';
import {
  selectSubmitTipState,
  selectTipComment,
  selectTipSelectionScreenState,
} from '../tippingSelectors';
import { resetSubmitTipState, submitTip } from '../tipSelectionSlice';
import { TipSelectionScreen } from './TipSelectionScreen';

export const TipSelectionScreenContainer = connect(
  (state: RootState) => ({
    initialComment: selectTipComment(state),
    screenState: selectTipSelectionScreenState(state),
    submitTipState: selectSubmitTipState(state),
  }),
  { resetSubmitTipState, retrieveTipConfig, setIsTipAdded, submitTip },
)(TipSelectionScreen);
