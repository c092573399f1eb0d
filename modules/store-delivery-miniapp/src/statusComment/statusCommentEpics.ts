import { mapResult } from 'lumtor-store-app-kit';
import { filter, switchMap } from 'rxjs';
import { withErrorToast, withRating } from '../shared/sending';
import type { AppEpic } from '../store';
import { submitComment, submitCommentFailure, submitCommentSuccess } from './statusCommentSlice';

export const submitDeliveryStatusCommentEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(submitComment.match),
    switchMap(({ payload: { deliveryId, rating, reason, text } }) => {
      const { deliveryRepository } = dependencies.repositoryProvider;
      return withRating(
        deliveryRepository.rateDelivery(deliveryId, rating),
        deliveryRepository.submitDeliveryStatusComment(deliveryId, reason, text),
      ).pipe(mapResult(submitCommentSuccess, withErrorToast(dependencies, submitCommentFailure)));
    }),
  );
