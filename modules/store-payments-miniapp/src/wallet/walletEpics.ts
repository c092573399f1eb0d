import { combineEpics, mapResult } from 'lumtor-store-app-kit';
import { getAvailableSupportContactItems } from 'lumtor-store-core';
import { filter, forkJoin, switchMap } from 'rxjs';
import {
  initiateDebtPayment,
  initiateDebtPaymentFailure,
  initiateDebtPaymentSuccess,
  setPaymentProfile,
  setUser,
} from '../shared/sharedSlice';
import type { AppDependencies, AppEpic } from '../store';
import { debtDetailsSlice, transactionDetailsSlice } from './details/detailsSlices';
import { selectNextWalletTransactionsPageNumber } from './overview/walletOverviewSelectors';
import { walletOverviewSlice } from './overview/walletOverviewSlice';

const overview = walletOverviewSlice.actions;
const transaction = transactionDetailsSlice.actions;
const debt = debtDetailsSlice.actions;

const sharedDataRetrievalEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(overview.retrieveSharedData.match),
    switchMap(() =>
      forkJoin([
        repositoryProvider.paymentProfileRepository.getPaymentProfile(),
        repositoryProvider.userRepository.getUser(),
      ]).pipe(
        mapResult(
          ([profile, user]) => [
            overview.retrieveSharedDataSuccess(),
            setPaymentProfile(profile),
            setUser(user),
          ],
          () => overview.retrieveSharedDataFailure(),
        ),
      ),
    ),
  );

const debtsRetrievalEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(overview.retrieveDebts.match),
    switchMap(() =>
      repositoryProvider.walletRepository
        .getDebts()
        .pipe(mapResult(overview.retrieveDebtsSuccess, () => overview.retrieveDebtsFailure())),
    ),
  );

const debtTransactionStatusRetrievalEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(overview.retrieveDebtTransactionStatus.match),
    switchMap(() =>
      repositoryProvider.walletRepository
        .getDebtTransactionStatus()
        .pipe(
          mapResult(overview.retrieveDebtTransactionStatusSuccess, () =>
            overview.retrieveDebtTransactionStatusFailure(),
          ),
        ),
    ),
  );

const walletTransactionsRetrievalEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(overview.retrieveWalletTransactions.match),
    switchMap(() =>
      repositoryProvider.walletRepository
        .getTransactions(selectNextWalletTransactionsPageNumber(state$.value))
        .pipe(
          mapResult(overview.retrieveWalletTransactionsSuccess, () =>
            overview.retrieveWalletTransactionsFailure(),
          ),
        ),
    ),
  );

export const debtPaymentInitiationEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(initiateDebtPayment.match),
    switchMap(({ payload: deliveryId }) =>
      repositoryProvider.walletRepository
        .initiateDebtPayment(deliveryId)
        .pipe(mapResult(initiateDebtPaymentSuccess, () => initiateDebtPaymentFailure())),
    ),
  );

const getSupportContactItems = ({ repositoryProvider, sessionManager }: AppDependencies) =>
  repositoryProvider.csContactInformationRepository
    .getCSContactInfo()
    .pipe(
      switchMap(({ contactDetails }) =>
        getAvailableSupportContactItems(contactDetails, sessionManager.getDeviceSession()),
      ),
    );

export const transactionDetailsEpics: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(transaction.retrieveData.match),
    switchMap(({ payload: transactionId }) =>
      forkJoin({
        supportContactItems: getSupportContactItems(dependencies),
        transactionDetails:
          dependencies.repositoryProvider.walletRepository.getTransactionDetails(transactionId),
      }).pipe(mapResult(transaction.retrieveDataSuccess, () => transaction.retrieveDataFailure())),
    ),
  );

export const debtDetailsEpics: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(debt.retrieveData.match),
    switchMap(({ payload: deliveryId }) =>
      forkJoin({
        debtDetails: dependencies.repositoryProvider.walletRepository.getDebtDetails(deliveryId),
        supportContactItems: getSupportContactItems(dependencies),
      }).pipe(mapResult(debt.retrieveDataSuccess, () => debt.retrieveDataFailure())),
    ),
  );

export const walletOverviewEpics: AppEpic = combineEpics(
  sharedDataRetrievalEpic,
  debtsRetrievalEpic,
  debtTransactionStatusRetrievalEpic,
  walletTransactionsRetrievalEpic,
);
