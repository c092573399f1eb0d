import { createSelector } from '@reduxjs/toolkit';
import { isSuccess, numericState } from 'lumtor-store-app-kit';
import { selectDeliveryState } from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { SellingUnitSelectionSorter } from './SellingUnitSelectionSorter';

export const selectRemoveSellingUnitFromDeliveryState = (state: RootState) =>
  state.removeSellingUnitFromDeliveryState;

export const selectDrafts = (state: RootState) =>
  selectRemoveSellingUnitFromDeliveryState(state).drafts;

export const selectSellingUnitSelectionScreenState = createSelector(
  [selectDeliveryState, selectRemoveSellingUnitFromDeliveryState],
  (deliveryState, { confirmed, drafts }) =>
    isSuccess(deliveryState)
      ? numericState.success({
          items: new SellingUnitSelectionSorter(deliveryState.data, drafts, confirmed).sort(),
        })
      : deliveryState,
);
