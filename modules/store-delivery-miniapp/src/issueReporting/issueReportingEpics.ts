import {
  combineEpics,
  isSuccess,
  mapResult,
  SchemaUrl,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import {
  catchError,
  exhaustMap,
  filter,
  forkJoin,
  ignoreElements,
  map,
  of,
  switchMap,
  takeUntil,
  tap,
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
import type { AppEpic, RootState } from '../store';
import { selectLocalIssueReports } from './issueReportingSelectors';
import {
  abandonResolutionOptions,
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
import { buildPersistedReports } from './viewModels';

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

/** Without any resolution to choose from, the report is filed at once. */
export const submitReportEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(submitReport.match),
    switchMap(({ payload: { rating } }) =>
      dependencies.repositoryProvider.deliveryRepository
        .issueResolutionOptions(mapStateToPayload(state$.value))
        .pipe(
          takeUntil(action$.pipe(filter(abandonResolutionOptions.match))),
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
        ),
    ),
  );

export const submitReportWithFeedbackResolutionEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(submitReportWithFeedbackResolution.match),
    exhaustMap(({ payload: { feedbackResolution, rating } }) => {
      const { deliveryRepository } = dependencies.repositoryProvider;
      const feedback = mapStateToPayload(state$.value, feedbackResolution);
      return withRating(
        deliveryRepository.rateDelivery(feedback.deliveryId, rating),
        deliveryRepository.addDeliveryFeedback(feedback),
      ).pipe(
        mapResult(
          ({ reportId }) =>
            hasImagesToUpload(state$.value)
              ? uploadReportImages({ reportId, feedbackResolution })
              : submitReportWithFeedbackResolutionSuccess({ reportId, feedbackResolution }),
          withErrorToast(dependencies, submitReportFailure),
        ),
      );
    }),
  );

/** The report is already filed, so a lost photo is mentioned but does not fail it. */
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
      return forkJoin(uploads).pipe(
        tap((haveArrived) => {
          if (haveArrived.includes(false)) showGenericErrorToast(dependencies);
        }),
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
