/*
 * Turns issue reporting actions into repository calls and feeds the outcome back as actions. A
 * submission first looks up resolution options. If there are none it moves straight on to filing,
 * otherwise the options are put in the state. After filing, local reports with photos take an
 * extra upload step before the success action. Both the lookup and the filing run through
 * `sendUnfiled`, which matters once an attempt has failed: it compares the local reports with a
 * freshly fetched delivery before anything is sent again.
 */
import type { Action } from '@reduxjs/toolkit';
import {
  combineEpics,
  isSuccess,
  mapResult,
  SchemaUrl,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import {
  AsyncSubject,
  catchError,
  concat,
  exhaustMap,
  filter,
  forkJoin,
  ignoreElements,
  map,
  type Observable,
  of,
  race,
  switchMap,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import {
  type DeliveryFeedbackPayload,
  DeliveryFeedbackReason,
  DeliveryFeedbackResolution,
  IssueType,
  recordedIssues,
} from '../repositories';
import { ScreenName } from '../routes';
import { withErrorToast, withRating } from '../shared/sending';
import { selectComment, selectDeliveryState } from '../shared/sharedSelectors';
import { retrieveDeliverySuccess } from '../shared/sharedSlice';
import type { AppEpic, Dependencies, RootState } from '../store';
import {
  selectArticleIssueReports,
  selectIssueReportingState,
  selectLocalIssueReports,
} from './issueReportingSelectors';
import {
  abandonResolutionOptions,
  type FiledReport,
  getFeedbackResolutionSuccess,
  onMount,
  retrieveArticleFeedbackClassifications,
  retrieveArticleFeedbackClassificationsFailed,
  retrieveArticleFeedbackClassificationsSuccess,
  setSubmittedReports,
  submitReport,
  submitReportFailure,
  submitReportWithFeedbackResolution,
  submitReportWithFeedbackResolutionSuccess,
  uploadReportImages,
} from './issueReportingSlice';
import { type ArticleIssueReport, buildPersistedReports, updateReports } from './viewModels';

/**
 * Throws unless the delivery is loaded, so every caller relies on an earlier successful retrieval.
 * Thrown inside an operator, the error goes to the calling epic's stream rather than to a failure
 * action.
 */
const requireDelivery = (state: RootState) => {
  const deliveryState = selectDeliveryState(state);
  if (!isSuccess(deliveryState)) throw new Error('Delivery state is not success');
  return deliveryState.data;
};

/**
 * The reports are a parameter and not read from the state, because after a failed attempt only
 * some of the local ones may be sent. An empty list gives a payload that carries just the comment.
 * Each issue type other than `BadQuality` is sent with the reason `MissingProduct`, and an empty
 * `customIssue` becomes null.
 */
const mapStateToPayload = (
  state: RootState,
  reports: readonly ArticleIssueReport[],
  desiredResolution?: string,
): DeliveryFeedbackPayload => ({
  deliveryId: requireDelivery(state).deliveryId,
  articles: reports.map((report) => ({
    articleId: report.article.articleId,
    quantity: report.quantity,
    issueType: report.issueType,
    articleFeedbackClassificationIds: report.classificationIssues.map(({ id }) => id),
    reason:
      report.issueType === IssueType.BadQuality
        ? DeliveryFeedbackReason.BadQuality
        : DeliveryFeedbackReason.MissingProduct,
    feedbackComment: report.customIssue || null,
  })),
  desiredResolution,
  text: selectComment(state),
  reason: null,
});

/**
 * Decides whether an upload step is needed, and also serves to count how many reports with photos
 * are left.
 */
const withImages = (reports: readonly ArticleIssueReport[]) =>
  reports.filter(({ imageIds }) => imageIds.length > 0);

/**
 * A mount action that arrives before the delivery is loaded is dropped, not postponed, so the
 * screen must dispatch it after loading. Nothing is emitted, as tracking is a mere side effect.
 */
const deliveryIssueSelectionMountedEpic: AppEpic = (action$, state$, { analyticsHelper }) =>
  action$.pipe(
    filter(onMount.match),
    map(() => selectDeliveryState(state$.value)),
    filter(isSuccess),
    tap(({ data: { deliveryId, orders } }) =>
      analyticsHelper.trackScreen(ScreenName.DeliveryRating, [
        {
          schema: SchemaUrl.Delivery,
          data: { order_ids: orders.map(({ id }) => id), delivery_id: deliveryId },
        },
      ]),
    ),
    ignoreElements(),
  );

/**
 * Deliveries without recorded issues are skipped, because `setSubmittedReports` replaces the whole
 * list and would discard reports the customer has just entered.
 */
const deliveryIssueReportsReceivedEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(retrieveDeliverySuccess.match),
    filter(({ payload }) => recordedIssues(payload) !== undefined),
    map(({ payload }) => setSubmittedReports(buildPersistedReports(payload))),
  );

/**
 * `switchMap` drops the request for the previous article when another is asked for, so a late
 * answer cannot overwrite the newer article's classifications.
 */
const retrieveArticleAFCsEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(retrieveArticleFeedbackClassifications.match),
    switchMap(({ payload }) =>
      repositoryProvider.articleFeedbackRepository
        .articleFeedbackClassifications(payload.articleId)
        .pipe(
          mapResult(
            retrieveArticleFeedbackClassificationsSuccess,
            retrieveArticleFeedbackClassificationsFailed,
          ),
        ),
    ),
  );

/**
 * Chooses the step after filing from the reports that are still local in the given state.
 * Persisted reports don't count, so their photos never start an upload.
 */
const afterFiling = (state: RootState, report: FiledReport) =>
  withImages(selectLocalIssueReports(state)).length > 0
    ? uploadReportImages(report)
    : submitReportWithFeedbackResolutionSuccess(report);

/**
 * The API has no idempotency key. After a failed attempt, the delivery's recorded issues tell which
 * reports were filed nevertheless, or on another device. `send` gets only the others.
 */
const sendUnfiled = (
  state: RootState,
  dependencies: Dependencies,
  send: (reports: readonly ArticleIssueReport[]) => Observable<Action>,
) => {
  // Without a failed attempt there is nothing to check, and without local reports there is nothing
  // to compare, so the extra delivery request is saved.
  const { unconfirmed } = selectIssueReportingState(state);
  const reports = selectLocalIssueReports(state);
  if (unconfirmed === undefined || reports.length === 0) return send(reports);

  const { deliveryRepository } = dependencies.repositoryProvider;
  // If this request fails, the failure action has no `attempt`, so the reducer keeps the earlier
  // `unconfirmed` entry and the next try checks again.
  return deliveryRepository.getDelivery(requireDelivery(state).deliveryId).pipe(
    switchMap((delivery) => {
      // `local` holds what still has to be sent, `persisted` what the fetched delivery already
      // contains.
      const { local, persisted } = updateReports(selectArticleIssueReports(state), delivery);
      if (local.length === 0) {
        // The id of the filed report is unknown, so its photos cannot be uploaded.
        const filed = afterFiling(state, { feedbackResolution: unconfirmed.feedbackResolution });
        // The comment may have been edited since the failed attempt. If that attempt sent "Box
        // wet" and the text is unchanged, filing counts as done. If it now reads "Box wet and
        // torn", it differs and is sent on its own. Without a recorded comment, any non-empty text
        // is sent.
        const comment = selectComment(state);
        if (!comment || comment === unconfirmed.comment) return of(filed);
        // The empty report list keeps the articles from being filed twice. The response is
        // ignored, since `filed` already describes the outcome.
        return deliveryRepository
          .addDeliveryFeedback(
            mapStateToPayload(state, [], DeliveryFeedbackResolution.ForcedReport),
          )
          .pipe(map(() => filed));
      }
      // Some reports with photos turned out to be filed, and their photos can no longer be
      // attached. With two such reports before and one still local, 1 < 2 shows the toast, while
      // the remaining report is sent as usual.
      if (withImages(local).length < withImages(reports).length) {
        showGenericErrorToast(dependencies);
      }
      // The list is updated before the request starts, so `afterFiling` later sees just the
      // reports that were really sent as local. `send(local)` is called before that update is
      // emitted, which is why it must use its argument and not the reports in the state.
      return concat(of(setSubmittedReports([...persisted, ...local])), send(local));
    }),
    mapResult(
      (action) => action,
      withErrorToast(dependencies, (message) => submitReportFailure({ message })),
    ),
  );
};

/** Without any resolution to choose from, the report is filed at once. */
const submitReportEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(submitReport.match),
    switchMap(({ payload: { rating } }) =>
      sendUnfiled(state$.value, dependencies, (reports) =>
        dependencies.repositoryProvider.deliveryRepository
          .issueResolutionOptions(mapStateToPayload(state$.value, reports))
          .pipe(
            mapResult(
              (feedbackResolutions) =>
                feedbackResolutions.length > 0
                  ? getFeedbackResolutionSuccess({ feedbackResolutions })
                  : submitReportWithFeedbackResolution({
                      feedbackResolution: DeliveryFeedbackResolution.ForcedReport,
                      rating,
                    }),
              withErrorToast(dependencies, (message) => submitReportFailure({ message })),
            ),
          ),
      ).pipe(takeUntil(action$.pipe(filter(abandonResolutionOptions.match)))),
    ),
  );

/**
 * `exhaustMap` ignores further submissions while one is running. With `switchMap`, a second tap
 * would start another request although the first may already have reached the server, and the
 * reports could be filed twice.
 */
const submitReportWithFeedbackResolutionEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(submitReportWithFeedbackResolution.match),
    exhaustMap(({ payload: { feedbackResolution, rating } }) =>
      sendUnfiled(state$.value, dependencies, (reports) => {
        const { deliveryRepository } = dependencies.repositoryProvider;
        // Also kept for the failure case: its text is stored in `attempt`, so that a retry can
        // tell whether the comment has changed since.
        const feedback = mapStateToPayload(state$.value, reports, feedbackResolution);
        return withRating(
          deliveryRepository.rateDelivery(feedback.deliveryId, rating),
          deliveryRepository.addDeliveryFeedback(feedback),
        ).pipe(
          mapResult(
            ({ reportId }) => afterFiling(state$.value, { reportId, feedbackResolution }),
            withErrorToast(dependencies, (message) =>
              submitReportFailure({
                message,
                attempt: { feedbackResolution, comment: feedback.text },
              }),
            ),
          ),
        );
      }),
    ),
  );

/** The customer cannot leave while waiting, and an upload times out only after five minutes. */
const MAX_UPLOAD_WAIT_MS = 20_000;

/** The report is already filed, so a lost photo is mentioned but does not fail it. */
const uploadReportImagesEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(uploadReportImages.match),
    switchMap(({ payload }) => {
      // Missing when the reports were found to be filed already. Every upload then counts as
      // failed, which leads to the toast but still ends in success.
      const { reportId } = payload;
      const { deliveryId } = requireDelivery(state$.value);
      // Each upload turns its own error into `false`, because a single error would make `forkJoin`
      // fail at once and cancel the others. `afterFiling` starts this step only if a report has
      // photos; for an empty list `forkJoin` would complete without a value.
      const uploads = withImages(selectLocalIssueReports(state$.value)).map(
        ({ article, imageIds }) =>
          reportId === undefined
            ? of(false)
            : dependencies.repositoryProvider.deliveryRepository
                .uploadImagesOfArticleToReportOfDelivery(
                  article.articleId,
                  deliveryId,
                  reportId,
                  imageIds,
                )
                .pipe(
                  map(() => true),
                  catchError(() => of(false)),
                ),
      );
      // Its own subscription: slow uploads go on behind the confirmation, and after the mini-app
      // has closed and its epics have stopped.
      const done$ = new AsyncSubject<boolean[]>();
      forkJoin(uploads)
        .pipe(
          tap((haveArrived) => {
            // Checked once all uploads have ended, so the toast may appear after the confirmation.
            if (haveArrived.includes(false)) showGenericErrorToast(dependencies);
          }),
        )
        .subscribe(done$);
      // Uploads that take 3 seconds confirm after 3 seconds; uploads that take 60 confirm after 20
      // and carry on. `AsyncSubject` replays its result to late subscribers, which is needed when
      // the uploads end synchronously, as they do without a `reportId`.
      return race(done$, timer(MAX_UPLOAD_WAIT_MS)).pipe(
        map(() => submitReportWithFeedbackResolutionSuccess(payload)),
      );
    }),
  );

export const deliveryIssueReportingEpic = combineEpics(
  deliveryIssueSelectionMountedEpic,
  deliveryIssueReportsReceivedEpic,
  retrieveArticleAFCsEpic,
  submitReportEpic,
  submitReportWithFeedbackResolutionEpic,
  uploadReportImagesEpic,
);
