import { connect } from 'react-redux';
import type { RootState } from '../store';
import { DeliveryStatusCommentScreen } from './DeliveryStatusCommentScreen';
import { selectSubmitDeliveryStatusCommentState, submitComment } from './statusCommentSlice';

export const DeliveryStatusCommentScreenContainer = connect(
  (state: RootState) => ({ submitCommentState: selectSubmitDeliveryStatusCommentState(state) }),
  { submitComment },
)(DeliveryStatusCommentScreen);
