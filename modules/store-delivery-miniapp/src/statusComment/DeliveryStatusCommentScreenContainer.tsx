import { connect } from 'react-redux';
import type { RootState } from '../store';
import { DeliveryStatusCommentScreen } from './DeliveryStatusCommentScreen';
import { submitComment } from './statusCommentSlice';

export const DeliveryStatusCommentScreenContainer = connect(
  (state: RootState) => state.deliveryStatusCommentState,
  { submitComment },
)(DeliveryStatusCommentScreen);
