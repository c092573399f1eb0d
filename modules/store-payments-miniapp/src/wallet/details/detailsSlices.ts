import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ErrorStateKind, SupportContactItem } from 'lumtor-store-core';
import type { RemoteData } from '../../RemoteData';
import type { WalletDebtDetails, WalletTransactionDetails } from '../repository/walletSchemas';

interface Contacts {
  supportContactItems: SupportContactItem[];
}

export type TransactionDetailsData = Contacts & { transactionDetails: WalletTransactionDetails };
export type DebtDetailsData = Contacts & { debtDetails: WalletDebtDetails };

const createDetailsSlice = <Data>(name: string) => {
  type State = { dataRetrieval: RemoteData<Data, ErrorStateKind> };
  const initialState: State = { dataRetrieval: { state: 'default' } };
  return createSlice({
    name,
    initialState,
    reducers: {
      retrieveData: (_, _id: PayloadAction<string>): State => ({
        dataRetrieval: { state: 'pending' },
      }),
      retrieveDataSuccess: (_, { payload }: PayloadAction<Data>): State => ({
        dataRetrieval: { state: 'success', value: payload },
      }),
      retrieveDataFailure: (_, { payload }: PayloadAction<ErrorStateKind>): State => ({
        dataRetrieval: { state: 'error', error: payload },
      }),
      reset: () => initialState,
    },
  });
};

/** Retrieved by transaction id. */
export const transactionDetailsSlice =
  createDetailsSlice<TransactionDetailsData>('transactionDetails');

/** Retrieved by delivery id. */
export const debtDetailsSlice = createDetailsSlice<DebtDetailsData>('debtDetails');
