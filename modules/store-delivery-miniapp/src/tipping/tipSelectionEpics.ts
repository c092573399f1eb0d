/*
 * Passes a submitted request to the tips repository and turns the reply into the slice's success
 * or failure action. A reply can be a success and yet lead to no payment, which a toast reports
 * beside the success action.
 */
import { mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import { filter } from 'rxjs';
import { withErrorToast } from '../shared/sending';
import type { AppEpic } from '../store';
import { selectRunner } from './tippingSelectors';
import {
  submitTip,
  submitTipFailure,
  submitTipSuccess,
  tipSelectionSlice,
} from './tipSelectionSlice';

export const submitTipEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(submitTip.match),
    submitMap(tipSelectionSlice, ({ payload: request }) => {
      const { amount, comment, deliveryId } = request;
      return dependencies.repositoryProvider.tipsRepository
        .submitTip(deliveryId, amount, comment)
        .pipe(
          mapResult(
            (tip) => {
              // Judged by the request, not the reply: a comment sent alone has no amount and so
              // brings no toast.
              const isTipAdded = amount !== undefined;
              // The state is read when the reply arrives, so a runner loaded meanwhile counts.
              const isPayable = tip.tipId !== undefined && selectRunner(state$.value) !== undefined;
              // No checkout will open, and the customer must not think that the tip was paid.
              if (isTipAdded && !isPayable) showGenericErrorToast(dependencies);
              return submitTipSuccess({ isTipAdded, request, tip });
            },
            withErrorToast(dependencies, submitTipFailure),
          ),
        );
    }),
  );
