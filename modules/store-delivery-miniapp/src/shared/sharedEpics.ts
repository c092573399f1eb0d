import { combineEpics, mapResult } from 'lumtor-store-app-kit';
import { filter, switchMap } from 'rxjs';
import type { AppEpic } from '../store';
import {
  retrieveDelivery,
  retrieveDeliveryFailed,
  retrieveDeliverySuccess,
  retrieveTipConfig,
  retrieveTipConfigFailure,
  retrieveTipConfigSuccess,
} from './sharedSlice';

const retrieveTipConfigEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(retrieveTipConfig.match),
    switchMap(({ payload }) =>
      repositoryProvider.tipsRepository
        .getConfig(payload.deliveryId)
        .pipe(mapResult(retrieveTipConfigSuccess, retrieveTipConfigFailure)),
    ),
  );

const retrieveDeliveryInfoEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(retrieveDelivery.match),
    switchMap(({ payload }) =>
      repositoryProvider.deliveryRepository
        .getDelivery(payload.deliveryId)
        .pipe(mapResult(retrieveDeliverySuccess, retrieveDeliveryFailed)),
    ),
  );

export const sharedEpics = combineEpics(retrieveTipConfigEpic, retrieveDeliveryInfoEpic);
