/*
 * Feeds the confirmation from the store; `onDismiss` is not mapped, so the parent has to pass it.
 */
import { connect } from 'react-redux';
import type { RootState } from '../../store';
import { selectIsTipAdded, selectRunner } from '../tippingSelectors';
import { TipConfirmationScreen } from './TipConfirmationScreen';

export const TipConfirmationScreenContainer = connect((state: RootState) => ({
  isTipAdded: selectIsTipAdded(state),
  runner: selectRunner(state),
}))(TipConfirmationScreen);
