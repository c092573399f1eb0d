/*
 * Connects the issue overview to the Redux store, with selectors for the data and bound action
 * creators for the callbacks. `deliveryId`, `navigation`, `rating` and `onSubmit` are not mapped,
 * so the parent has to pass them.
 */
import { connect } from 'react-redux';
import { selectComment } from '../../shared/sharedSelectors';
import { retrieveDelivery, setComment } from '../../shared/sharedSlice';
import type { RootState } from '../../store';
import {
  selectIsLoadingResolutionOptions,
  selectIssueReportingScreenState,
  selectLocalIssueReports,
  selectSubmitReportState,
} from '../issueReportingSelectors';
import {
  abandonResolutionOptions,
  removeArticleIssueReport,
  resetSubmitReportState,
  submitReport,
  updateOrAddArticleIssueReport,
} from '../issueReportingSlice';
import { DeliveryIssuesOverviewScreen } from './DeliveryIssuesOverviewScreen';

/**
 * The screen renders again when a selected value changes by reference. A selector that built a new
 * array on each call would make it render after every action.
 */
export const DeliveryIssuesOverviewScreenContainer = connect(
  (state: RootState) => ({
    articleIssueReports: selectLocalIssueReports(state),
    comment: selectComment(state),
    isLoadingResolutionOptions: selectIsLoadingResolutionOptions(state),
    screenState: selectIssueReportingScreenState(state),
    submitReportState: selectSubmitReportState(state),
  }),
  {
    abandonResolutionOptions,
    removeArticleIssueReport,
    resetSubmitReportState,
    retrieveDelivery,
    setComment,
    submitReport,
    updateOrAddArticleIssueReport,
  },
)(DeliveryIssuesOverviewScreen);
