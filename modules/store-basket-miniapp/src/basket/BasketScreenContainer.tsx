/*
 * Connects `BasketScreen` to the store: the selected view model comes in as a prop, and seen items
 * are reported by dispatching `onBasketItemView`.
 */
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { selectBasketViewModel } from '../viewModel/basketSelectors';
import { BasketScreen } from './BasketScreen';
import { initDataSlice } from './initDataSlice';

export const BasketScreenContainer = connect(
  (state: RootState) => ({ basketViewModel: selectBasketViewModel(state) }),
  { onItemsSeen: initDataSlice.actions.onBasketItemView },
)(BasketScreen);
