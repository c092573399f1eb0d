/*
 * Connects the comment screen to the store: it learns whether local issue reports exist and how
 * the submission stands, and receives `submitComment` already bound to dispatch.
 */
import { connect } from 'react-redux';
import { selectLocalIssueReports } from '../issueReporting/issueReportingSelectors';
import type { RootState } from '../store';
import { DeliveryStatusCommentScreen } from './DeliveryStatusCommentScreen';
import { selectSubmitDeliveryStatusCommentState, submitComment } from './statusCommentSlice';

export const DeliveryStatusCommentScreenContainer = connect(
  (state: RootState) => ({
    hasUnsentReports: selectLocalIssueReports(state).length > 0,
    submitCommentState: selectSubmitDeliveryStatusCommentState(state),
  }),
  { submitComment },
)(DeliveryStatusCommentScreen);
