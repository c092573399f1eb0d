/*
 * Assembles the mini app's store from the feature slices and epics. `RootState` is derived from
 * the combined reducer, and `AppEpic` from that and the dependencies, so selectors and epics
 * elsewhere are typed against what is registered here. `configureAppStore` creates a store on each
 * call, but takes the repository provider from `getInstance`.
 */
import { combineReducers } from '@reduxjs/toolkit';
import {
  type CommonDependencies,
  combineEpics,
  commonDependencies,
  createAppStore,
  type Epic,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import { deliveryIssueReportingEpic } from './issueReporting/issueReportingEpics';
import { deliveryIssueReportingSlice } from './issueReporting/issueReportingSlice';
import { positiveFeedbackEpics } from './positiveFeedback/positiveFeedbackEpics';
import { positiveFeedbackSlice } from './positiveFeedback/positiveFeedbackSlice';
import { removeSellingUnitFromDeliverySlice } from './removal/removalSlice';
import { DeliveryRepositoryProviderImpl } from './repositories';
import { sharedEpics } from './shared/sharedEpics';
import { sharedSlice } from './shared/sharedSlice';
import { submitDeliveryStatusCommentEpic } from './statusComment/statusCommentEpics';
import { deliveryStatusCommentSlice } from './statusComment/statusCommentSlice';
import { submitTipEpic } from './tipping/tipSelectionEpics';
import { tipSelectionSlice } from './tipping/tipSelectionSlice';

/**
 * These keys are the paths that selectors read, such as `state.deliveryStatusCommentState`. A
 * slice left out here has no state, and its actions change nothing.
 */
const rootReducer = combineReducers({
  positiveFeedbackState: positiveFeedbackSlice.reducer,
  tipsSelectionState: tipSelectionSlice.reducer,
  sharedState: sharedSlice.reducer,
  issueReportingState: deliveryIssueReportingSlice.reducer,
  deliveryStatusCommentState: deliveryStatusCommentSlice.reducer,
  removeSellingUnitFromDeliveryState: removeSellingUnitFromDeliverySlice.reducer,
});

/**
 * An epic runs only if it is listed here. Without `submitTipEpic`, for instance, `submitTip` would
 * set the loading state and no request would follow.
 */
const rootEpic = combineEpics(
  positiveFeedbackEpics,
  submitTipEpic,
  deliveryIssueReportingEpic,
  submitDeliveryStatusCommentEpic,
  sharedEpics,
);

export type Dependencies = CommonDependencies & {
  repositoryProvider: DeliveryRepositoryProviderImpl;
};
export type RootState = ReturnType<typeof rootReducer>;
export type AppEpic = Epic<RootState, Dependencies>;

/** One per mount: nothing survives a dismissal. */
export const configureAppStore = () =>
  createAppStore({
    reducer: rootReducer,
    epic: rootEpic,
    dependencies: {
      ...commonDependencies(),
      repositoryProvider: DeliveryRepositoryProviderImpl.getInstance(),
    },
    onEpicError: showGenericErrorToast,
  });
