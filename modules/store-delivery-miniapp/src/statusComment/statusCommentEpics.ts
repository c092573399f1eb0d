/*
 * Turns `submitComment` actions into repository calls for the rating and the comment, and maps the
 * outcome to the slice's success or failure action.
 */
import { mapResult, submitMap } from 'lumtor-store-app-kit';
import { filter } from 'rxjs';
import { withErrorToast, withRating } from '../shared/sending';
import type { AppEpic } from '../store';
import {
  deliveryStatusCommentSlice,
  submitComment,
  submitCommentFailure,
  submitCommentSuccess,
} from './statusCommentSlice';

export const submitDeliveryStatusCommentEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(submitComment.match),
    submitMap(deliveryStatusCommentSlice, ({ payload: { deliveryId, rating, reason, text } }) => {
      // Read inside the callback, so the repository is looked up for a submission and not when the
      // epic is set up.
      const { deliveryRepository } = dependencies.repositoryProvider;
      return withRating(
        deliveryRepository.rateDelivery(deliveryId, rating),
        deliveryRepository.submitDeliveryStatusComment(deliveryId, reason, text),
      ).pipe(mapResult(submitCommentSuccess, withErrorToast(dependencies, submitCommentFailure)));
    }),
  );
