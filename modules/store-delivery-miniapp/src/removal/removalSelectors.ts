import { createSelector } from '@reduxjs/toolkit';
import { isSuccess, numericState } from 'lumtor-store-app-kit';
import type { Delivery } from '../repositories';
import { selectDeliveryState } from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { type SellingUnitRemoval, SellingUnitSelectionSorter } from './SellingUnitSelectionSorter';

const selectRemoveSellingUnitFromDeliveryState = (state: RootState) =>
  state.removeSellingUnitFromDeliveryState;

export const selectDrafts = (state: RootState) =>
  selectRemoveSellingUnitFromDeliveryState(state).drafts;

const selectSellingUnitSelectionScreenItems = (
  delivery: Delivery,
  drafts: readonly SellingUnitRemoval[],
  confirmed: readonly SellingUnitRemoval[],
) => new SellingUnitSelectionSorter(delivery, drafts, confirmed).sort();

export const selectSellingUnitSelectionScreenState = createSelector(
  [selectDeliveryState, selectRemoveSellingUnitFromDeliveryState],
  (deliveryState, { confirmed, drafts }) =>
    isSuccess(deliveryState)
      ? numericState.success({
          items: selectSellingUnitSelectionScreenItems(deliveryState.data, drafts, confirmed),
        })
      : deliveryState,
);
