/*
 * Holds the reports being edited and the progress of submitting them. A submission sets
 * `isLoadingResolutionOptions` during the lookup, then `submitReportState` goes through loading to
 * success or failure. The reducers only record progress; the requests are made by epics that react
 * to the same actions. What a failed attempt leaves in `unconfirmed` makes the next submission
 * check the server first.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Failure, type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import {
  type ArticleFeedbackClassification,
  DeliveryFeedbackResolution,
  type Id,
} from '../repositories';
import { type ArticleIssueReport, isLocalMissingReport } from './viewModels';

/**
 * A successful submit state has two meanings: the customer still has to choose a resolution, or
 * the report is filed. Readers must check the type before treating it as finished.
 */
export enum SubmitReportSuccessStateType {
  ResolutionOptions = 'RESOLUTION_OPTIONS',
  Submitted = 'SUBMITTED',
}

/**
 * `reportId` is known only from the response to filing. It is absent when the reports were found
 * among the delivery's recorded issues.
 */
export interface FiledReport {
  reportId?: Id;
  feedbackResolution: string;
}

export type SubmitResult =
  | { type: SubmitReportSuccessStateType.ResolutionOptions; resolutions: string[] }
  | ({ type: SubmitReportSuccessStateType.Submitted } & FiledReport);

interface IssueReportingState {
  articleIssueReports: ArticleIssueReport[];
  /** The classifications of the article that was asked for last. */
  articleIssueSelectionState: NumericAsyncState<ArticleFeedbackClassification[]>;
  /** Loading only while the report is being filed, which cannot be abandoned. */
  submitReportState: NumericAsyncState<SubmitResult>;
  /**
   * Kept apart from `submitReportState` because this lookup can be abandoned, while filing cannot.
   */
  isLoadingResolutionOptions: boolean;
  /** Set by a failed attempt. The next one first checks which reports were filed nevertheless. */
  unconfirmed?: { feedbackResolution: string; comment?: string };
}

export type ReportPayload = { report: ArticleIssueReport };

const { failure, idle, loading, success } = numericState;

const initialState: IssueReportingState = {
  articleIssueReports: [],
  articleIssueSelectionState: idle(),
  submitReportState: idle(),
  isLoadingResolutionOptions: false,
};

export const deliveryIssueReportingSlice = createSlice({
  name: 'deliveryIssueSelectionSlice',
  initialState,
  reducers: {
    /** Only tracks the screen view. */
    onMount(_state, _action: PayloadAction<{ deliveryId: Id }>) {},

    // Replaces the whole list, so the caller must include any local reports that should survive.
    setSubmittedReports(state, { payload }: PayloadAction<ArticleIssueReport[]>) {
      state.articleIssueReports = payload;
    },
    // The id is compared first, so an edit replaces its report: changing a quantity from 2 to 3
    // gives 3, not 5. A new missing report for an article that already has a local one is merged
    // instead, so 2 and 1 become a single report of 3. Anything else is appended.
    updateOrAddArticleIssueReport(state, { payload: { report } }: PayloadAction<ReportPayload>) {
      const reports = state.articleIssueReports;
      const index = reports.findIndex(({ id }) => id === report.id);
      const alreadyMissing = reports.find(
        (other) =>
          isLocalMissingReport(other) && other.article.articleId === report.article.articleId,
      );
      if (index >= 0) reports[index] = report;
      else if (alreadyMissing && isLocalMissingReport(report)) {
        alreadyMissing.quantity += report.quantity;
      } else reports.push(report);
    },
    removeArticleIssueReport(state, { payload: { report } }: PayloadAction<ReportPayload>) {
      const index = state.articleIssueReports.findIndex(({ id }) => id === report.id);
      // The check is needed because `splice(-1, 1)` would remove the last report when the id is
      // unknown.
      if (index >= 0) state.articleIssueReports.splice(index, 1);
    },

    retrieveArticleFeedbackClassifications(state, _action: PayloadAction<{ articleId: string }>) {
      // Also removes the previous article's classifications, so they are not shown for the new
      // one.
      state.articleIssueSelectionState = loading();
    },
    retrieveArticleFeedbackClassificationsSuccess(
      state,
      {
        payload,
      }: PayloadAction<{ articleFeedbackClassifications: ArticleFeedbackClassification[] }>,
    ) {
      state.articleIssueSelectionState = success(payload.articleFeedbackClassifications);
    },
    retrieveArticleFeedbackClassificationsFailed(state, { payload }: PayloadAction<Failure>) {
      state.articleIssueSelectionState = failure(payload);
    },

    /** Starts by asking which resolutions the server offers. */
    submitReport(state, _action: PayloadAction<{ rating: number }>) {
      state.isLoadingResolutionOptions = true;
    },
    // Resets just the flag. The epic ends the pending lookup on the same action, so its late
    // answer cannot bring up the options.
    abandonResolutionOptions(state) {
      state.isLoadingResolutionOptions = false;
    },
    getFeedbackResolutionSuccess(
      state,
      { payload }: PayloadAction<{ feedbackResolutions: string[] }>,
    ) {
      state.isLoadingResolutionOptions = false;
      state.submitReportState = success({
        type: SubmitReportSuccessStateType.ResolutionOptions,
        resolutions: payload.feedbackResolutions,
      });
    },
    submitReportWithFeedbackResolution(
      state,
      _action: PayloadAction<{ feedbackResolution: string; rating: number }>,
    ) {
      state.isLoadingResolutionOptions = false;
      state.submitReportState = loading();
    },
    // Sets the loading state itself, because a retry that finds everything filed can come here
    // directly from `submitReport`, without the filing action in between.
    uploadReportImages(state, _action: PayloadAction<FiledReport>) {
      state.isLoadingResolutionOptions = false;
      state.submitReportState = loading();
    },
    submitReportWithFeedbackResolutionSuccess(state, { payload }: PayloadAction<FiledReport>) {
      // Cleared here too, since a retry without photos can go from the lookup straight to success.
      state.isLoadingResolutionOptions = false;
      state.submitReportState = success({
        type: SubmitReportSuccessStateType.Submitted,
        ...payload,
      });
    },
    /**
     * `attempt` is left out if no report was sent. The next attempt still checks, since the reports
     * may have been filed on another device.
     */
    submitReportFailure(
      state,
      {
        payload: { attempt, message },
      }: PayloadAction<{ message: string; attempt?: IssueReportingState['unconfirmed'] }>,
    ) {
      state.isLoadingResolutionOptions = false;
      state.submitReportState = failure({ message });
      // The newest attempt wins, then the one remembered earlier, then a default. If filing fails
      // and the check on the next try fails too, the second failure has no `attempt` and the first
      // one's resolution and comment are kept.
      state.unconfirmed = attempt ??
        state.unconfirmed ?? { feedbackResolution: DeliveryFeedbackResolution.ForcedReport };
    },
    // Clears only the outcome. The reports and `unconfirmed` stay, so a retry after closing an
    // error still checks what was filed.
    resetSubmitReportState(state) {
      state.submitReportState = idle();
    },
  },
});

export const {
  abandonResolutionOptions,
  getFeedbackResolutionSuccess,
  onMount,
  removeArticleIssueReport,
  resetSubmitReportState,
  retrieveArticleFeedbackClassifications,
  retrieveArticleFeedbackClassificationsFailed,
  retrieveArticleFeedbackClassificationsSuccess,
  setSubmittedReports,
  submitReport,
  submitReportFailure,
  submitReportWithFeedbackResolution,
  submitReportWithFeedbackResolutionSuccess,
  updateOrAddArticleIssueReport,
  uploadReportImages,
} = deliveryIssueReportingSlice.actions;
