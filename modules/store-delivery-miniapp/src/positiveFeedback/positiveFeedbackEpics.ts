/*
 * Turns `rate` and `giveFeedback` actions into repository calls and dispatches a success or
 * failure action for each outcome. A failed rating stays silent, whereas failed feedback goes
 * through `withErrorToast`.
 */
import { combineEpics, mapResult, submitMap } from 'lumtor-store-app-kit';
import { filter, switchMap } from 'rxjs';
import { DeliveryFeedbackReason, DeliveryFeedbackResolution } from '../repositories';
import { withErrorToast } from '../shared/sending';
import type { AppEpic } from '../store';
import {
  giveFeedback,
  giveFeedbackFailure,
  giveFeedbackSuccess,
  positiveFeedbackSlice,
  rate,
  rateFailure,
  rateSuccess,
} from './positiveFeedbackSlice';

/**
 * With `switchMap`, a newer rating drops the pending result of the one before, so only the latest
 * reports back.
 */
const rateEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(rate.match),
    switchMap(({ payload: { deliveryId, rating } }) =>
      repositoryProvider.deliveryRepository.rateDelivery(deliveryId, rating).pipe(
        mapResult(
          () => rateSuccess(),
          () => rateFailure(),
        ),
      ),
    ),
  );

/**
 * The comment is sent as general feedback, with no articles and an unknown reason. `text` may be
 * undefined.
 */
const giveFeedbackEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(giveFeedback.match),
    submitMap(positiveFeedbackSlice, ({ payload: { deliveryId, text } }) =>
      dependencies.repositoryProvider.deliveryRepository
        .addDeliveryFeedback({
          deliveryId,
          articles: [],
          text,
          desiredResolution: DeliveryFeedbackResolution.ForcedReport,
          reason: DeliveryFeedbackReason.Unknown,
        })
        .pipe(
          mapResult(() => giveFeedbackSuccess(), withErrorToast(dependencies, giveFeedbackFailure)),
        ),
    ),
  );

export const positiveFeedbackEpics = combineEpics(rateEpic, giveFeedbackEpic);
