import type { Action } from '@reduxjs/toolkit';
import {
  combineEpics,
  isSuccess,
  mapResult,
  SchemaUrl,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import {
  catchError,
  connect,
  exhaustMap,
  filter,
  forkJoin,
  ignoreElements,
  map,
  merge,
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
import { selectIssueReportingState, selectLocalIssueReports } from './issueReportingSelectors';
import {
  abandonResolutionOptions,
  type FiledReport,
  getFeedbackResolutionSuccess,
  onMount,
  retrieveArticleFeedbackClassifications,
  retrieveArticleFeedbackClassificationsFailed,
  retrieveArticleFeedbackClassificationsSuccess,
  setSubmittedReports,
  setUnconfirmedResolution,
  submitReport,
  submitReportFailure,
  submitReportWithFeedbackResolution,
  submitReportWithFeedbackResolutionSuccess,
  uploadReportImages,
} from './issueReportingSlice';
import { areReportsRecorded, buildPersistedReports } from './viewModels';

const requireDelivery = (state: RootState) => {
  const deliveryState = selectDeliveryState(state);
  if (!isSuccess(deliveryState)) throw new Error('Delivery state is not success');
  return deliveryState.data;
};

export const mapStateToPayload = (
  state: RootState,
  desiredResolution?: string,
): DeliveryFeedbackPayload => ({
  deliveryId: requireDelivery(state).deliveryId,
  articles: selectLocalIssueReports(state).map((report) => ({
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

const reportsWithImages = (state: RootState) =>
  selectLocalIssueReports(state).filter(({ imageIds }) => imageIds.length > 0);

export const hasImagesToUpload = (state: RootState) => reportsWithImages(state).length > 0;

export const deliveryIssueSelectionMountedEpic: AppEpic = (action$, state$, { analyticsHelper }) =>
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

export const deliveryIssueReportsReceivedEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(retrieveDeliverySuccess.match),
    filter(({ payload }) => recordedIssues(payload) !== undefined),
    map(({ payload }) => setSubmittedReports(buildPersistedReports(payload))),
  );

export const retrieveArticleAFCsEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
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

const afterFiling = (state: RootState, report: FiledReport) =>
  hasImagesToUpload(state)
    ? uploadReportImages(report)
    : submitReportWithFeedbackResolutionSuccess(report);

/**
 * The API has no idempotency key. After a lost response, the delivery's recorded issues tell
 * whether the report was filed, and `send$` runs only if it was not. The report's id stays unknown.
 */
const unlessFiled = (state: RootState, dependencies: Dependencies, send$: Observable<Action>) => {
  const feedbackResolution = selectIssueReportingState(state).unconfirmedResolution;
  if (feedbackResolution === undefined) return send$;

  const before = requireDelivery(state);
  return dependencies.repositoryProvider.deliveryRepository.getDelivery(before.deliveryId).pipe(
    switchMap((after) =>
      areReportsRecorded(selectLocalIssueReports(state), before, after)
        ? of(afterFiling(state, { feedbackResolution }))
        : send$,
    ),
    mapResult((action) => action, withErrorToast(dependencies, submitReportFailure)),
  );
};

/** Without any resolution to choose from, the report is filed at once. */
export const submitReportEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(submitReport.match),
    switchMap(({ payload: { rating } }) => {
      const askForOptions$ = dependencies.repositoryProvider.deliveryRepository
        .issueResolutionOptions(mapStateToPayload(state$.value))
        .pipe(
          mapResult(
            (feedbackResolutions) =>
              feedbackResolutions.length > 0
                ? getFeedbackResolutionSuccess({ feedbackResolutions })
                : submitReportWithFeedbackResolution({
                    feedbackResolution: DeliveryFeedbackResolution.ForcedReport,
                    rating,
                  }),
            withErrorToast(dependencies, submitReportFailure),
          ),
        );
      return unlessFiled(state$.value, dependencies, askForOptions$).pipe(
        takeUntil(action$.pipe(filter(abandonResolutionOptions.match))),
      );
    }),
  );

export const submitReportWithFeedbackResolutionEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(submitReportWithFeedbackResolution.match),
    exhaustMap(({ payload: { feedbackResolution, rating } }) => {
      const { deliveryRepository } = dependencies.repositoryProvider;
      const feedback = mapStateToPayload(state$.value, feedbackResolution);
      const fail = withErrorToast(dependencies, submitReportFailure);
      const file$ = withRating(
        deliveryRepository.rateDelivery(feedback.deliveryId, rating),
        deliveryRepository.addDeliveryFeedback(feedback),
      ).pipe(
        mapResult(
          ({ reportId }) => afterFiling(state$.value, { reportId, feedbackResolution }),
          (failure) =>
            failure.serverError
              ? fail(failure)
              : [setUnconfirmedResolution(feedbackResolution), fail(failure)],
        ),
      );
      return unlessFiled(state$.value, dependencies, file$);
    }),
  );

/** The customer cannot leave while waiting, and an upload times out only after five minutes. */
const MAX_UPLOAD_WAIT_MS = 20_000;

/**
 * The report is already filed, so a lost photo is mentioned but does not fail it, and slow uploads
 * go on behind the confirmation.
 */
export const uploadReportImagesEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(uploadReportImages.match),
    switchMap(({ payload }) => {
      const { reportId } = payload;
      const { deliveryId } = requireDelivery(state$.value);
      const uploads = reportsWithImages(state$.value).map(({ article, imageIds }) =>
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
      const uploads$ = forkJoin(uploads).pipe(
        tap((haveArrived) => {
          if (haveArrived.includes(false)) showGenericErrorToast(dependencies);
        }),
      );
      return uploads$.pipe(
        // `race` alone would abort the uploads when the timer wins.
        connect((done$) =>
          merge(race(done$, timer(MAX_UPLOAD_WAIT_MS)), done$.pipe(ignoreElements())),
        ),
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
