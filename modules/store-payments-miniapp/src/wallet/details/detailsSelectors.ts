import { createSelector } from '@reduxjs/toolkit';
import {
  type BundleOrderlineViewModel,
  mapArticleIssueRefundToViewModel,
  mapBundleOrderlineToViewModel,
  mapOrderlineToViewModel,
  type OrderlineViewModel,
  type SubstitutionOrderlineViewModel,
  totalDeposit,
} from 'lumtor-store-basket';
import { remoteValue } from '../../RemoteData';
import { selectIsWalletDebtsEnabled } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import type { Receipt, WalletTransaction } from '../repository/walletSchemas';

export type OrderLineItemViewModel = (
  | BundleOrderlineViewModel
  | OrderlineViewModel
  | SubstitutionOrderlineViewModel
) & { isCancelled?: boolean };

export interface TransactionDetailsListFooterItemViewModel
  extends Pick<Receipt, 'deposits' | 'fees' | 'returnedContainers'> {
  /** Refunded deposits, in cents. */
  genericRefund: number;
  transaction: WalletTransaction;
}

export type DetailsListItem =
  OrderLineItemViewModel | TransactionDetailsListFooterItemViewModel | { separatorId: string };

const mapOrderLines = (lines: Receipt['shopItems']) =>
  lines.map((line) =>
    line.items.length === 1 ? mapOrderlineToViewModel(line) : mapBundleOrderlineToViewModel(line),
  );

interface Cancellations {
  cancelledShopItems: Receipt['shopItems'];
  cancelledDeposits: Receipt['deposits'];
}

/** One transaction's order lines, refunds and cancelled lines, then its footer. */
const toListItems = (
  {
    articleIssueRefunds: refunds,
    deposits,
    fees,
    refundedItems,
    returnedContainers,
    shopItems,
  }: Receipt,
  transaction: WalletTransaction,
  { cancelledDeposits = [], cancelledShopItems = [] }: Partial<Cancellations> = {},
): DetailsListItem[] => [
  ...mapOrderLines(shopItems),
  ...refunds.flatMap(
    (refund) => mapArticleIssueRefundToViewModel(refund, shopItems, refundedItems) ?? [],
  ),
  ...mapOrderLines(cancelledShopItems).map((line) => ({ ...line, isCancelled: true })),
  {
    genericRefund: refunds.reduce(
      (sum, { depositAmount }) => sum + depositAmount,
      totalDeposit(cancelledDeposits),
    ),
    deposits,
    fees,
    returnedContainers,
    transaction,
  },
];

const selectTransactionDetails = (state: RootState) =>
  remoteValue(state.transactionDetails.dataRetrieval)?.transactionDetails;

const selectDetailsIfDebtsEnabled = (state: RootState) =>
  selectIsWalletDebtsEnabled(state) ? selectTransactionDetails(state) : undefined;

export const selectDebt = (state: RootState) => selectDetailsIfDebtsEnabled(state)?.deliveryDebt;

export const selectDebtResolution = (state: RootState) =>
  selectDetailsIfDebtsEnabled(state)?.debtResolution;

/** The details do not repeat the transaction, so the footer shows the row that was pressed. */
export const selectTransactionListItems = createSelector(
  [selectTransactionDetails, (_: RootState, transaction: WalletTransaction) => transaction],
  (details, transaction) => (details ? toListItems(details, transaction) : []),
);

export const selectListItemViewModels = createSelector(
  (state: RootState) =>
    remoteValue(state.debtDetails.dataRetrieval)?.debtDetails.debtTransactionDetails,
  (entries = []): DetailsListItem[] =>
    entries.flatMap((entry, index) => [
      ...toListItems(entry, entry.transaction, entry),
      ...(index < entries.length - 1 ? [{ separatorId: String(index) }] : []),
    ]),
);
