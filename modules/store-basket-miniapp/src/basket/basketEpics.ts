/*
 * Reacts to basket actions with a state change or with tracking. A new cart clears the minimum
 * order value error, while the setting of that error and the viewing of items are reported to
 * analytics. The two tracking epics end in `ignoreElements`, because an epic's output is
 * dispatched, and passing on their own input would trigger them again without end.
 */
import { combineEpics, SchemaUrl } from 'lumtor-store-app-kit';
import { cartSlice } from 'lumtor-store-core';
import { filter, ignoreElements, map, tap } from 'rxjs';
import type { AppEpic } from '../store';
import { BasketItemType } from '../viewModel/BasketViewModel';
import {
  getBasketContext,
  getScreenContext,
  StructuredEventAction,
  StructuredEventCategory,
  StructuredEventLabel,
} from './basketAnalytics';
import { initDataSlice } from './initDataSlice';

const { onBasketItemView, resetMovError, setMinimumOrderValueError } = initDataSlice.actions;

/**
 * An error raised for the previous cart may not hold for the new one, so it is cleared without
 * comparing the two.
 */
const resetMovErrorEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartSlice.actions.onNewLegacyCart.match),
    map(() => resetMovError()),
  );

/**
 * The cart is read when the action arrives, so the record describes the basket at the time of the
 * message.
 */
const setMovErrorEpic: AppEpic = (action$, state$, { analyticsHelper }) =>
  action$.pipe(
    filter(setMinimumOrderValueError.match),
    tap(() =>
      analyticsHelper.trackStructuredEvent(
        StructuredEventCategory,
        StructuredEventAction.ShowMessage,
        StructuredEventLabel.MovLabel,
        undefined,
        undefined,
        [getBasketContext(state$.value.cartState.legacyCart), getScreenContext()],
      ),
    ),
    ignoreElements(),
  );

const onBasketItemViewEpic: AppEpic = (action$, _state$, { analyticsHelper }) =>
  action$.pipe(
    filter(onBasketItemView.match),
    tap(({ payload: items }) => {
      // Other item types, bundles included, are not reported.
      for (const { data } of items.filter((item) => item.type === BasketItemType.Orderline)) {
        analyticsHelper.trackAction(
          { schema: SchemaUrl.ViewTile, data: { product_id: data.articleId } },
          [getScreenContext(), ...data.analyticsContexts],
        );
      }
      for (const { data } of items.filter((item) => item.type === BasketItemType.GroupHeader)) {
        analyticsHelper.trackAction(
          { schema: SchemaUrl.ViewSection, data: { name: data.title ?? 'Group Header' } },
          [getScreenContext(), ...data.analyticsContexts],
        );
      }
    }),
    ignoreElements(),
  );

export const basketEpics = combineEpics(resetMovErrorEpic, setMovErrorEpic, onBasketItemViewEpic);
