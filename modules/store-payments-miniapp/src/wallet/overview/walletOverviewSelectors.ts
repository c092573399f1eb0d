import { createSelector } from '@reduxjs/toolkit';
import type { User } from 'lumtor-store-core';
import { remoteValue } from '../../RemoteData';
import { selectIsWalletDebtsEnabled, selectUser } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import {
  type TransactionPage,
  type WalletTransaction,
  WalletTransactionStatus,
} from '../repository/walletSchemas';

export const selectSharedDataRetrieval = (state: RootState) =>
  state.walletOverview.sharedDataRetrieval;
export const selectDebtsRetrieval = (state: RootState) => state.walletOverview.debtsRetrieval;
export const selectDebtTransactionStatusRetrieval = (state: RootState) =>
  state.walletOverview.debtTransactionStatusRetrieval;
export const selectWalletTransactionsRetrieval = (state: RootState) =>
  state.walletOverview.walletTransactionsRetrieval;
export const selectIsWalletTransactionsEndReached = (state: RootState) =>
  state.walletOverview.isWalletTransactionsEndReached;

const selectRows = (state: RootState) => state.walletOverview.walletTransactions;

const noFlags: NonNullable<User['featureToggles']> = [];

export const selectFeatureFlags = (state: RootState) =>
  selectUser(state)?.featureToggles ?? noFlags;

/** A transaction made while the customer scrolls moves the others down, so a page can repeat some. */
const withoutRepetitions = (rows: TransactionPage) =>
  new Map(rows.filter((row) => row !== undefined).map((row) => [row.id, row])).values();

/** A chargeback is paid off when the debts are loaded and none of them lists it. */
export const selectWalletTransactions = createSelector(
  [selectRows, selectDebtsRetrieval, (state: RootState) => selectIsWalletDebtsEnabled(state)],
  (rows, debtsRetrieval, isDebtsEnabled): WalletTransaction[] | undefined => {
    const inDebt = remoteValue(debtsRetrieval)?.deliveryDebts.flatMap(
      ({ transactionsInDebt }) => transactionsInDebt,
    );
    return (
      rows &&
      Array.from(withoutRepetitions(rows), (row) =>
        isDebtsEnabled && row.status === WalletTransactionStatus.Chargeback
          ? { ...row, isDebtPayedOff: inDebt?.every(({ id }) => id !== row.id) ?? false }
          : row,
      )
    );
  },
);

export const selectNextWalletTransactionsPageNumber = (state: RootState): number => {
  const rowCount = selectRows(state)?.length;
  const pageSize = state.walletOverview.walletTransactionsPageSize;
  return rowCount && pageSize ? Math.ceil(rowCount / pageSize) + 1 : 1;
};

/** A request for a further page does not count. */
export const selectIsInitializationPending = (state: RootState): boolean =>
  selectSharedDataRetrieval(state).state === 'pending' ||
  selectDebtsRetrieval(state).state === 'pending' ||
  (selectWalletTransactionsRetrieval(state).state === 'pending' && !selectRows(state));
