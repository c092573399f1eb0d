import type { Dispatch } from '@reduxjs/toolkit';
import { connect } from 'react-redux';
import { selectPaymentProfilePreview } from '../../paymentProfile/paymentProfileSelectors';
import {
  selectIsSaldoInWalletEnabled,
  selectIsWalletDebtsEnabled,
} from '../../shared/sharedSelectors';
import { initiateDebtPayment } from '../../shared/sharedSlice';
import type { RootState } from '../../store';
import type { PayableDebt } from '../repository/walletSchemas';
import { WalletOverviewScreen } from './WalletOverviewScreen';
import {
  selectDebtsRetrieval,
  selectDebtTransactionStatusRetrieval,
  selectFeatureFlags,
  selectIsInitializationPending,
  selectIsWalletTransactionsEndReached,
  selectSharedDataRetrieval,
  selectWalletTransactions,
  selectWalletTransactionsRetrieval,
} from './walletOverviewSelectors';
import { walletOverviewSlice } from './walletOverviewSlice';

const { actions } = walletOverviewSlice;

export const WalletOverviewScreenContainer = connect(
  (state: RootState) => ({
    debtsRetrieval: selectDebtsRetrieval(state),
    debtTransactionStatusRetrieval: selectDebtTransactionStatusRetrieval(state),
    featureFlags: selectFeatureFlags(state),
    isInitializationPending: selectIsInitializationPending(state),
    isSaldoInWalletEnabled: selectIsSaldoInWalletEnabled(state),
    isWalletDebtsEnabled: selectIsWalletDebtsEnabled(state),
    isWalletTransactionsEndReached: selectIsWalletTransactionsEndReached(state),
    paymentProfilePreview: selectPaymentProfilePreview(state),
    sharedDataRetrieval: selectSharedDataRetrieval(state),
    walletTransactions: selectWalletTransactions(state),
    walletTransactionsRetrieval: selectWalletTransactionsRetrieval(state),
  }),
  (dispatch: Dispatch) => ({
    onComponentDidMount(isWalletDebtsEnabled: boolean, isDebtPaymentCompleted: boolean) {
      dispatch(actions.retrieveSharedData());
      if (isWalletDebtsEnabled) dispatch(actions.retrieveDebts());
      if (isDebtPaymentCompleted) dispatch(actions.retrieveDebtTransactionStatus());
      dispatch(actions.retrieveWalletTransactions());
    },
    onDebtPaymentButtonPress: (debt: PayableDebt) => dispatch(initiateDebtPayment(debt)),
    onForeground: () => dispatch(actions.refreshDebts()),
    onFurtherWalletTransactionsRequest: () => dispatch(actions.retrieveWalletTransactions()),
  }),
)(WalletOverviewScreen);
