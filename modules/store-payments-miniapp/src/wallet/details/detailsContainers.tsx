import type { Dispatch } from '@reduxjs/toolkit';
import { connect } from 'react-redux';
import { initiateDebtPayment, initiateDebtPaymentReset } from '../../shared/sharedSlice';
import type { RootState } from '../../store';
import type { PayableDebt, WalletTransaction } from '../repository/walletSchemas';
import { DebtDetailsScreen } from './DebtDetailsScreen';
import {
  selectDebt,
  selectDebtResolution,
  selectListItemViewModels,
  selectTransactionListItems,
} from './detailsSelectors';
import { debtDetailsSlice, transactionDetailsSlice } from './detailsSlices';
import { TransactionDetailsScreen } from './TransactionDetailsScreen';

const mapDispatchOf =
  ({ actions }: typeof debtDetailsSlice | typeof transactionDetailsSlice) =>
  (dispatch: Dispatch) => ({
    onComponentDidMount: (id: string) => dispatch(actions.retrieveData(id)),
    onComponentWillUnmount() {
      dispatch(actions.reset());
      dispatch(initiateDebtPaymentReset());
    },
    onDebtPaymentButtonPress: (debt: PayableDebt) => dispatch(initiateDebtPayment(debt)),
  });

export const TransactionDetailsScreenContainer = connect(
  (state: RootState, { transaction }: { transaction: WalletTransaction }) => ({
    ...state.transactionDetails,
    debt: selectDebt(state),
    debtResolution: selectDebtResolution(state),
    items: selectTransactionListItems(state, transaction),
  }),
  mapDispatchOf(transactionDetailsSlice),
)(TransactionDetailsScreen);

export const DebtDetailsScreenContainer = connect(
  (state: RootState) => ({ ...state.debtDetails, items: selectListItemViewModels(state) }),
  mapDispatchOf(debtDetailsSlice),
)(DebtDetailsScreen);
