/*
 * Translates cart updates into cloud actions and dismisses the card some time after its promotion
 * is complete. The first epic sets the state, and the second listens to the action that this
 * produces, so the two are linked only through the store.
 */
import { combineEpics } from 'lumtor-store-app-kit';
import { CartUpdateType, cartSlice } from 'lumtor-store-core';
import { debounceTime, filter, map } from 'rxjs';
import type { AppEpic } from '../store';
import { toBundleCloudData } from './bundleCloudData';
import {
  bundleCloudSlice,
  checkIfPromoProgressIsCompleted,
  selectBundleCloudState,
} from './bundleCloudSlice';

export const HIDE_BUNDLE_CLOUD_AFTER_COMPLETION_DURATION = 4000;

const { dismissBundleCloud, setBundleCloudState } = bundleCloudSlice.actions;

/** A malformed `promoProgress` throws. The store then restarts this epic, and no other. */
export const setBundleCloudStateEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(cartSlice.actions.onNewLegacyCart.match),
    filter(({ payload }) => payload.updateType === CartUpdateType.backendUpdate),
    map(({ payload: cart }) => {
      if (!cart.promoProgress) return dismissBundleCloud();
      // The data from the last cart is passed on even while its card slides out, so the blocks can
      // continue from there.
      const data = toBundleCloudData(cart, selectBundleCloudState(state$.value).data);
      return setBundleCloudState({ type: 'VISIBLE', data });
    }),
  );

/**
 * The delay must come before the filter. A complete cart at 0 ms and an incomplete one at 3000 ms
 * leave only the latter to be checked at 7000 ms, so nothing is dismissed. Filtering first would
 * let the complete cart dismiss the newer card at 4000 ms.
 */
export const dismissBundleCloudOnPromoProgressCompletionEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(setBundleCloudState.match),
    debounceTime(HIDE_BUNDLE_CLOUD_AFTER_COMPLETION_DURATION),
    filter(({ payload }) => checkIfPromoProgressIsCompleted(payload)),
    map(() => dismissBundleCloud()),
  );

export const bundleCloudEpics = combineEpics(
  setBundleCloudStateEpic,
  dismissBundleCloudOnPromoProgressCompletionEpic,
);
