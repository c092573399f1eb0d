import { connect } from 'react-redux';
import { selectTipConfig } from '../../shared/sharedSelectors';
import { retrieveTipConfig, setIsTipAdded } from '../../shared/sharedSlice';
import type { RootState } from '../../store';
import { selectSubmitTipState, selectTipComment } from '../tippingSelectors';
import { resetSubmitTipState, submitTip } from '../tipSelectionSlice';
import { TipSelectionScreen } from './TipSelectionScreen';

export const TipSelectionScreenContainer = connect(
  (state: RootState) => ({
    initialComment: selectTipComment(state),
    screenState: selectTipConfig(state),
    submitTipState: selectSubmitTipState(state),
  }),
  { resetSubmitTipState, retrieveTipConfig, setIsTipAdded, submitTip },
)(TipSelectionScreen);
