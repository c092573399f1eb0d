import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ErrorStateKind } from 'lumtor-store-core';
import type { RemoteData } from '../../RemoteData';
import type { Debts, TransactionPage, WalletTransactionStatus } from '../repository/walletSchemas';

export interface WalletOverviewState {
  /** The payment profile and the user. Back to default after a success. */
  sharedDataRetrieval: RemoteData;
  debtsRetrieval: RemoteData<Debts>;
  debtTransactionStatusRetrieval: RemoteData<WalletTransactionStatus>;
  /** Back to default after a success. */
  walletTransactionsRetrieval: RemoteData<undefined, ErrorStateKind>;
  /** All pages so far. */
  walletTransactions?: TransactionPage;
  /** The length of the first page. */
  walletTransactionsPageSize?: number;
  isWalletTransactionsEndReached: boolean;
}

const initialState: WalletOverviewState = {
  sharedDataRetrieval: { state: 'default' },
  debtsRetrieval: { state: 'default' },
  debtTransactionStatusRetrieval: { state: 'default' },
  walletTransactionsRetrieval: { state: 'default' },
  isWalletTransactionsEndReached: false,
};

export const walletOverviewSlice = createSlice({
  name: 'walletOverview',
  initialState,
  reducers: {
    retrieveSharedData(state) {
      state.sharedDataRetrieval = { state: 'pending' };
    },
    retrieveSharedDataSuccess(state) {
      state.sharedDataRetrieval = { state: 'default' };
    },
    retrieveSharedDataFailure(state) {
      state.sharedDataRetrieval = { state: 'error' };
    },
    retrieveDebts(state) {
      state.debtsRetrieval = { state: 'pending' };
    },
    refreshDebts() {},
    retrieveDebtsSuccess(state, { payload }: PayloadAction<Debts>) {
      state.debtsRetrieval = { state: 'success', value: payload };
    },
    retrieveDebtsFailure(state) {
      state.debtsRetrieval = { state: 'error' };
    },
    retrieveDebtTransactionStatus(state) {
      state.debtTransactionStatusRetrieval = { state: 'pending' };
    },
    retrieveDebtTransactionStatusSuccess(
      state,
      { payload }: PayloadAction<WalletTransactionStatus>,
    ) {
      state.debtTransactionStatusRetrieval = { state: 'success', value: payload };
    },
    retrieveDebtTransactionStatusFailure(state) {
      state.debtTransactionStatusRetrieval = { state: 'error' };
    },
    retrieveWalletTransactions(state) {
      state.walletTransactionsRetrieval = { state: 'pending' };
    },
    retrieveWalletTransactionsSuccess(state, { payload: page }: PayloadAction<TransactionPage>) {
      state.walletTransactionsRetrieval = { state: 'default' };
      state.walletTransactions = [...(state.walletTransactions ?? []), ...page];
      state.walletTransactionsPageSize ??= page.length;
      state.isWalletTransactionsEndReached =
        page.length === 0 || page.length < state.walletTransactionsPageSize;
    },
    retrieveWalletTransactionsFailure(state, { payload }: PayloadAction<ErrorStateKind>) {
      state.walletTransactionsRetrieval = { state: 'error', error: payload };
    },
  },
});
