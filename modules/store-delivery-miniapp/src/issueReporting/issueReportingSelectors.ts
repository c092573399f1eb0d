/*
 * Gives epics and screens their view of the issue reporting state, partly combined with the shared
 * delivery state. Derived lists are memoized, so they keep their reference until an input changes.
 */
import { createSelector } from '@reduxjs/toolkit';
import { isSuccess, numericState } from 'lumtor-store-app-kit';
import { selectDeliveryState } from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { buildViewModels } from './viewModels';

export const selectIssueReportingState = (state: RootState) => state.issueReportingState;

export const selectArticleIssueReports = (state: RootState) =>
  selectIssueReportingState(state).articleIssueReports;

/**
 * Reports not yet marked as persisted, which are the candidates for sending and for photo uploads.
 */
export const selectLocalIssueReports = createSelector([selectArticleIssueReports], (reports) =>
  reports.filter(({ persisted }) => !persisted),
);

export const selectIssueReportingScreenState = selectDeliveryState;

/**
 * Idle, loading and failed deliveries pass through unchanged. Only a loaded one is merged with the
 * reports, so editing a report rebuilds the items without another request.
 */
export const selectArticleSelectionScreenState = createSelector(
  [selectDeliveryState, selectArticleIssueReports],
  (deliveryState, reports) =>
    isSuccess(deliveryState)
      ? numericState.success({ items: buildViewModels(deliveryState.data, reports) })
      : deliveryState,
);

export const selectArticleIssueSelectionScreenState = (state: RootState) =>
  selectIssueReportingState(state).articleIssueSelectionState;

export const selectSubmitReportState = (state: RootState) =>
  selectIssueReportingState(state).submitReportState;

export const selectIsLoadingResolutionOptions = (state: RootState) =>
  selectIssueReportingState(state).isLoadingResolutionOptions;
