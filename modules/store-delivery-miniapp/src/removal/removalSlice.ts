import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SellingUnitRemoval, SellingUnitSelectionItem } from './SellingUnitSelectionSorter';

interface RemovalState {
  /** At most one per order line. */
  drafts: SellingUnitRemoval[];
  confirmed: SellingUnitRemoval[];
}

type RowAction = PayloadAction<SellingUnitSelectionItem>;

const initialState: RemovalState = { drafts: [], confirmed: [] };

const addToDraft = (state: RemovalState, item: SellingUnitSelectionItem, change: number) => {
  const draft = state.drafts.find((other) => other.item.orderLine.id === item.orderLine.id);
  if (draft) draft.quantity += change;
  else state.drafts.push({ item, quantity: change });
  state.drafts = state.drafts.filter(({ quantity }) => quantity > 0);
};

/** "Increase" and "decrease" refer to the stepper's number, which is the units that are kept. */
export const removeSellingUnitFromDeliverySlice = createSlice({
  name: 'removeSellingUnitFromDeliverySlice',
  initialState,
  reducers: {
    increaseDraftQuantity(state, { payload: item }: RowAction) {
      addToDraft(state, item, -1);
    },
    decreaseDraftQuantity(state, { payload: item }: RowAction) {
      if (item.quantityBreakdown.availableLeftToRemove > 0) addToDraft(state, item, 1);
    },
    draftAll(state, { payload: item }: RowAction) {
      addToDraft(state, item, item.quantityBreakdown.availableLeftToRemove);
    },
    confirmDrafts(state) {
      state.confirmed.push(...state.drafts);
      state.drafts = [];
    },
  },
});

export const { confirmDrafts, decreaseDraftQuantity, draftAll, increaseDraftQuantity } =
  removeSellingUnitFromDeliverySlice.actions;
