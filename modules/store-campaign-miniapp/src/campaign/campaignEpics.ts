import type { Action } from '@reduxjs/toolkit';
import {
  type CommonDependencies,
  combineEpics,
  type Failure,
  mapResult,
  submitMap,
} from 'lumtor-store-app-kit';
import type { LumtorNetworkError } from 'lumtor-store-core';
import { giftCampaignContext, giftSelectionContext } from 'lumtor-store-gifts';
import { exhaustMap, filter, Observable, startWith, switchMap, tap } from 'rxjs';
import type { AppEpic } from '../store';
import {
  type ChoiceFailure,
  campaignSlice,
  confirmGiftRejection,
  rejectGift,
  rejectGiftFailure,
  rejectGiftSuccess,
  reset,
  retrieveCampaign,
  retrieveCampaignFailure,
  retrieveCampaignSuccess,
  selectGift,
  selectGiftFailure,
  selectGiftSuccess,
} from './campaignSlice';

const CLOSING_ERROR_CODES = ['GIFT_ALREADY_SELECTED', 'GIFT_CAMPAIGN_INACTIVE'];

const shouldCloseOnError = (error?: LumtorNetworkError): boolean =>
  error !== undefined && CLOSING_ERROR_CODES.includes(error.code);

/** Shows a toast unless the campaign closes, in which case the host gets the message. */
const handleChoiceFailure = (
  { message, serverError }: Failure,
  toastProvider: CommonDependencies['toastProvider'],
): ChoiceFailure => {
  const shouldCloseCampaign = shouldCloseOnError(serverError);
  if (!shouldCloseCampaign) toastProvider.show(message);
  return { message, shouldCloseCampaign };
};

/** The store outlives the root: a campaign or a dialog of the last root must not reach the next one. */
const restartOnReset =
  (epic: AppEpic): AppEpic =>
  (action$, state$, dependencies) =>
    action$.pipe(
      filter(reset.match),
      startWith(undefined),
      switchMap(() => epic(action$, state$, dependencies)),
    );

const retrieveCampaignEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(retrieveCampaign.match),
    switchMap(({ payload: userCampaignId }) =>
      repositoryProvider.giftRepository
        .getCampaign(userCampaignId)
        .pipe(
          mapResult(retrieveCampaignSuccess, ({ message }) => retrieveCampaignFailure(message)),
        ),
    ),
  );

const selectArticleEpic: AppEpic = (
  action$,
  _state$,
  { analyticsHelper, repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(selectGift.match),
    submitMap(campaignSlice, ({ payload: pick }) =>
      repositoryProvider.giftRepository
        .selectGift(pick.campaign.userCampaignId, 'ACCEPTED', pick.articleId)
        .pipe(
          tap(() =>
            analyticsHelper.trackGenericAction('tap', 'button', [
              giftSelectionContext(pick.campaign.articles, pick.articleId, pick.viewedGifts),
              giftCampaignContext(pick.campaign.userCampaignId),
            ]),
          ),
          mapResult(
            () => selectGiftSuccess(),
            (failure) => selectGiftFailure(handleChoiceFailure(failure, toastProvider)),
          ),
        ),
    ),
  );

const onRejectGiftEpic: AppEpic = (
  action$,
  _state$,
  { dialogProvider, translationProvider: { translate } },
) =>
  action$.pipe(
    filter(confirmGiftRejection.match),
    exhaustMap(
      ({ payload: userCampaignId }) =>
        new Observable<Action>((subscriber) =>
          dialogProvider.show({
            animated: true,
            dismissable: true,
            onDismiss: () => subscriber.complete(),
            dialogModel: {
              title: translate('Campaign.GiftSelection.RejectGiftDialog.Title.COPY'),
              body: translate('Campaign.GiftSelection.RejectGiftDialog.Body.COPY'),
              buttons: [
                {
                  title: translate('Generic.Action.No.Value.COPY'),
                  accessibilityHint: translate(
                    'Campaign.GiftSelection.RejectGiftDialog.CancelButton.ACCESSIBILITY.HINT',
                  ),
                  onPress: () => subscriber.complete(),
                },
                {
                  title: translate('Generic.Action.Yes.Value.COPY'),
                  accessibilityHint: translate(
                    'Campaign.GiftSelection.RejectGiftDialog.ConfirmButton.ACCESSIBILITY.HINT',
                  ),
                  onPress: () => {
                    subscriber.next(rejectGift(userCampaignId));
                    subscriber.complete();
                  },
                },
              ],
            },
          }),
        ),
    ),
  );

const rejectGiftEpic: AppEpic = (action$, _state$, { repositoryProvider, toastProvider }) =>
  action$.pipe(
    filter(rejectGift.match),
    submitMap(campaignSlice, ({ payload: userCampaignId }) =>
      repositoryProvider.giftRepository.selectGift(userCampaignId, 'REJECTED').pipe(
        mapResult(
          () => rejectGiftSuccess(),
          (failure) => rejectGiftFailure(handleChoiceFailure(failure, toastProvider)),
        ),
      ),
    ),
  );

export const campaignEpics = combineEpics(
  restartOnReset(retrieveCampaignEpic),
  selectArticleEpic,
  restartOnReset(onRejectGiftEpic),
  rejectGiftEpic,
);
