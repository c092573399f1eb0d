import {
  format,
  type NetworkClient,
  parseResponse,
  reportError,
  type UserStorageManager,
} from 'lumtor-store-core';
import { concatMap, defer, map, type Observable, switchMap, throwError } from 'rxjs';
import {
  COMPLETE_DEBT_PAYMENT_DEEPLINK_PARAMS,
  WALLET_DEEPLINK_BASE_URL,
} from '../../navigation/returnUrls';
import type { DebtPaymentInitiation } from '../../shared/sharedSlice';
import {
  DebtDetailsSchema,
  DebtPaymentInitiationSchema,
  type Debts,
  DebtsSchema,
  TransactionDetailsSchema,
  type TransactionPage,
  TransactionPageSchema,
  TransactionSummarySchema,
  type WalletDebtDetails,
  type WalletTransactionDetails,
  type WalletTransactionStatus,
} from './walletSchemas';

enum WalletPath {
  Debts = 'wallet/debts',
  DebtDetails = 'wallet/debts/%s',
  DebtPayment = 'wallet/debts/payments',
  Transactions = 'wallet/transactions',
  TransactionDetails = 'wallet/transactions/%s',
  TransactionSummary = 'wallet/transactions/%s/summary',
}

enum WalletParam {
  DeliveryId = 'delivery_id',
  ReturnUrl = 'return_url',
}

enum WalletStorageKey {
  DebtTransactionId = 'debt_payment_transaction_id',
}

export class WalletRepositoryImpl {
  constructor(
    private readonly networkClient: NetworkClient,
    private readonly storage: Pick<
      UserStorageManager,
      'removeItem' | 'retrieveString' | 'storeString'
    >,
  ) {}

  getDebts(): Observable<Debts> {
    return this.networkClient
      .get(WalletPath.Debts)
      .pipe(parseResponse(DebtsSchema, 'GET wallet debts'));
  }

  getDebtDetails(deliveryId: string): Observable<WalletDebtDetails> {
    return this.getById(WalletPath.DebtDetails, deliveryId).pipe(
      parseResponse(DebtDetailsSchema, 'GET wallet debt'),
    );
  }

  /** Emits once the transaction's id is stored: the provider's page may end this launch. */
  initiateDebtPayment(deliveryId: string): Observable<DebtPaymentInitiation> {
    return this.networkClient
      .post(WalletPath.DebtPayment, {
        [WalletParam.DeliveryId]: deliveryId,
        [WalletParam.ReturnUrl]: `${WALLET_DEEPLINK_BASE_URL};${COMPLETE_DEBT_PAYMENT_DEEPLINK_PARAMS}`,
      })
      .pipe(
        parseResponse(DebtPaymentInitiationSchema, 'POST debt payment'),
        concatMap((initiation) =>
          this.storeTransactionId(initiation.transactionId).then(() => initiation),
        ),
      );
  }

  /** Pages are numbered from 1. */
  getTransactions(pageNumber: number): Observable<TransactionPage> {
    return this.networkClient
      .post(WalletPath.Transactions, { pageNumber })
      .pipe(parseResponse(TransactionPageSchema, 'POST wallet transactions'));
  }

  getTransactionDetails(transactionId: string): Observable<WalletTransactionDetails> {
    return this.getById(WalletPath.TransactionDetails, transactionId).pipe(
      parseResponse(TransactionDetailsSchema, 'GET wallet transaction'),
    );
  }

  /** The status of the last debt payment that this customer started on this device. */
  getDebtTransactionStatus(): Observable<WalletTransactionStatus> {
    return defer(() => this.storage.retrieveString(WalletStorageKey.DebtTransactionId)).pipe(
      switchMap((id) =>
        id
          ? this.getById(WalletPath.TransactionSummary, id)
          : throwError(() => new Error('DebtTransactionId not found')),
      ),
      parseResponse(TransactionSummarySchema, 'GET wallet transaction summary'),
      map(({ status }) => status),
    );
  }

  private getById(path: WalletPath, id: string) {
    return this.networkClient.get(format(path, id));
  }

  /** Never rejects. An older id must not stay, or its outcome would be shown for this payment. */
  private storeTransactionId(id: string) {
    const key = WalletStorageKey.DebtTransactionId;
    return this.storage
      .storeString(id, key)
      .catch(() => this.storage.removeItem(key))
      .catch((error: unknown) => reportError(error, 'Storing the debt transaction id'));
  }
}
