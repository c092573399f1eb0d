/*
 * Runs wallet actions through the root reducer and reads the result with selectors, then checks
 * how the repository keeps the id of a debt payment. The reducer tests parse raw rows with the
 * wallet schemas first, so parsing, reducing and selecting are tested as one path. The repository
 * tests replace the network client and the storage with small fakes around one stored id.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import type { NetworkClient } from 'lumtor-store-core';
import { firstValueFrom, of } from 'rxjs';
import * as v from 'valibot';
import { rootReducer } from '../store';
import { selectListItemViewModels } from './details/detailsSelectors';
import { debtDetailsSlice } from './details/detailsSlices';
import {
  selectIsWalletTransactionsEndReached,
  selectNextWalletTransactionsPageNumber,
  selectWalletTransactions,
} from './overview/walletOverviewSelectors';
import { walletOverviewSlice } from './overview/walletOverviewSlice';
import { WalletRepositoryImpl } from './repository/WalletRepositoryImpl';
import { DebtDetailsSchema, TransactionPageSchema } from './repository/walletSchemas';

/**
 * Folds the actions over the reducer's own initial state, so a test needs no store and no epics
 * run.
 */
const reduce = (actions: UnknownAction[]) =>
  actions.reduce(rootReducer, rootReducer(undefined, { type: 'init' }));

const transaction = { id: 'a', timestamp: 0, amountInCents: 100 };

const afterPages = (pages: unknown[][]) =>
  reduce(
    pages.map((page) =>
      walletOverviewSlice.actions.retrieveWalletTransactionsSuccess(
        v.parse(TransactionPageSchema, page),
      ),
    ),
  );

// The rows all repeat one transaction, so the page number cannot depend on distinct ids. An empty
// page ends the paging and is not counted, hence [7, 0] still gives 2. A page of 7 after one of 20
// ends it too, while a first page of 7 does not, as there is no earlier page to compare it with.
test.each([
  [[], 1, false],
  [[0], 1, true],
  [[20], 2, false],
  [[20, 20], 3, false],
  [[20, 7], 3, true],
  [[7], 2, false],
  [[7, 0], 2, true],
])('after pages of %j rows, the next is %d; ended: %s', (sizes, next, hasEnded) => {
  const state = afterPages(sizes.map((size) => Array(size).fill(transaction)));
  expect(selectNextWalletTransactionsPageNumber(state)).toBe(next);
  expect(selectIsWalletTransactionsEndReached(state)).toBe(hasEnded);
});

test('repeated and malformed rows are left out, and do not end the paging', () => {
  const [b, c] = ['b', 'c'].map((id) => ({ ...transaction, id }));
  // The third page keeps one row of its two. Judged by kept rows it would look like a short last
  // page, and paging would stop too early.
  const state = afterPages([
    [transaction, b],
    [b, c],
    [{ id: 7 }, { ...transaction, id: 'd' }],
  ]);
  expect(
    selectWalletTransactions(state)
      ?.map(({ id }) => id)
      .join(''),
  ).toBe('abcd');
  expect(selectIsWalletTransactionsEndReached(state)).toBe(false);
  expect(selectNextWalletTransactionsPageNumber(state)).toBe(4);
});

test('a debt’s footer adds up refunded and cancelled deposits; unmatched refunds have no row', () => {
  const refund = { articleId: 'unknown', amount: 100, reason: 'PRODUCT_ABSENT' };
  const debtDetails = v.parse(DebtDetailsSchema, {
    summary: { deliveryDate: [2026, 1, 31], amount: 100 },
    debtTransactionDetails: [
      {
        transaction,
        articleIssueRefunds: [{ ...refund, depositAmount: 25 }, refund],
        cancelledDeposits: [{ count: 2, value: 150 }],
      },
      { transaction },
    ],
  });
  const state = reduce([
    debtDetailsSlice.actions.retrieveDataSuccess({ debtDetails, supportContactItems: [] }),
  ]);
  // Only deposits count: 25 from the first refund plus 2 × 150 from the cancelled ones makes 325.
  // The refund amounts of 100 stay out, and the refund without `depositAmount` adds nothing.
  expect(selectListItemViewModels(state)).toMatchObject([
    { genericRefund: 325 },
    { separatorId: '0' },
    { genericRefund: 0 },
  ]);
});

describe('the id of a debt payment', () => {
  const setUp = (write: () => Promise<void>) => {
    let storedId: string | undefined = 'older';
    const get = jest.fn(() => of({ status: 'PAID' }));
    const post = () => of({ transactionId: 'newer', redirectUrl: 'https://bank.example' });
    const repository = new WalletRepositoryImpl({ get, post } as unknown as NetworkClient, {
      retrieveString: async () => storedId,
      // The id changes only after `write` has succeeded, so a failed write leaves 'older' in place
      // unless the repository removes it.
      async storeString(id) {
        await write();
        storedId = id;
      },
      async removeItem() {
        storedId = undefined;
      },
    });
    const payAndAsk = async () => {
      expect(await firstValueFrom(repository.initiateDebtPayment('delivery'))).toMatchObject({
        transactionId: 'newer',
      });
      return firstValueFrom(repository.getDebtTransactionStatus());
    };
    return { get, payAndAsk };
  };

  test('is stored before the payment goes on', async () => {
    // The slow write exposes a payment that emits too early: the status request would then still
    // find the older id.
    const { get, payAndAsk } = setUp(() => new Promise((resolve) => setTimeout(resolve, 20)));
    expect(await payAndAsk()).toBe('PAID');
    expect(get).toHaveBeenCalledWith('wallet/transactions/newer/summary');
  });

  test('takes the older id with it when it cannot be stored', async () => {
    const { get, payAndAsk } = setUp(() => Promise.reject(new Error('Disk full')));
    // The failed write does not fail the payment itself, as `payAndAsk` gets past its first check.
    // Asking with the older id would report the status of a different payment, so an error without
    // any request is expected.
    await expect(payAndAsk()).rejects.toThrow('DebtTransactionId not found');
    expect(get).not.toHaveBeenCalled();
  });
});
