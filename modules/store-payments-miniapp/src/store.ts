import { combineReducers } from '@reduxjs/toolkit';
import {
  combineEpics,
  commonDependencies,
  createAppStore,
  type Epic,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import { FlyToBasketProvider } from 'lumtor-store-basket';
import { cartSlice, FirebaseAnalyticsHelper, SessionManager } from 'lumtor-store-core';
import {
  createPagePlatformEpic,
  pagePlatformDependencies,
  pagePlatformSlice,
} from 'lumtor-store-page-platform';
import {
  addressSpecificationFormEpics,
  addressSpecificationFormSlice,
  ProfileApi,
} from 'lumtor-store-profile';
import { AppState, type AppStateStatus } from 'react-native';
import { Observable } from 'rxjs';
import { AppRepositoryProviderImpl } from './AppRepositoryProviderImpl';
import { couponFormSlice, couponSubmissionEpic } from './checkout/forms/couponForm';
import { nameFormSlice, nameSubmissionEpic } from './checkout/forms/nameForm';
import { checkoutOverviewSlice } from './checkout/state/checkoutOverviewSlice';
import { leaveEpics } from './checkout/state/leaveEpics';
import { paymentEpics } from './checkout/state/paymentEpics';
import { startEpics } from './checkout/state/startEpics';
import { cardCVCFormEpics, cardCVCFormSlice } from './paymentMethods/card/cardCVCForm';
import { cardFormEpics, cardFormSlice } from './paymentMethods/card/cardForm';
import {
  brandSelectionEpics,
  brandSelectionSlice,
  directDebitFormEpics,
  directDebitFormSlice,
  paymentMethodNudgingEpics,
  paymentMethodNudgingSlice,
} from './paymentMethods/optionCreation';
import { paymentSettingsEpics } from './paymentMethods/settings/paymentSettingsEpics';
import { paymentSettingsSlice } from './paymentMethods/settings/paymentSettingsSlice';
import { sharedSlice } from './shared/sharedSlice';
import { debtDetailsSlice, transactionDetailsSlice } from './wallet/details/detailsSlices';
import { walletOverviewSlice } from './wallet/overview/walletOverviewSlice';
import {
  debtDetailsEpics,
  debtPaymentInitiationEpic,
  transactionDetailsEpics,
  walletOverviewEpics,
} from './wallet/walletEpics';

export const rootReducer = combineReducers({
  addressSpecificationForm: addressSpecificationFormSlice.reducer,
  brandSelection: brandSelectionSlice.reducer,
  cardCVCForm: cardCVCFormSlice.reducer,
  cardForm: cardFormSlice.reducer,
  cartState: cartSlice.reducer,
  checkoutOverview: checkoutOverviewSlice.reducer,
  couponForm: couponFormSlice.reducer,
  debtDetails: debtDetailsSlice.reducer,
  directDebitForm: directDebitFormSlice.reducer,
  nameForm: nameFormSlice.reducer,
  pagePlatformState: pagePlatformSlice.reducer,
  paymentMethodNudging: paymentMethodNudgingSlice.reducer,
  paymentSettings: paymentSettingsSlice.reducer,
  shared: sharedSlice.reducer,
  transactionDetails: transactionDetailsSlice.reducer,
  walletOverview: walletOverviewSlice.reducer,
});

let latestLaunch: object | undefined;

/** The host keeps payments roots mounted below others, and customers return to them. */
const trackLaunch = () => {
  const ownLaunch = {};
  /** Call it when the customer pays or leaves here: another root may have been above this one. */
  const resumeLaunch = () => {
    latestLaunch = ownLaunch;
  };
  resumeLaunch();
  return { isLatestLaunch: () => latestLaunch === ownLaunch, resumeLaunch };
};

/** Emits the current status first. */
const appStateStatus$ = new Observable<AppStateStatus>((subscriber) => {
  const subscription = AppState.addEventListener('change', (status) => subscriber.next(status));
  subscriber.next(AppState.currentState);
  return () => subscription.remove();
});

const createDependencies = () => ({
  ...commonDependencies(),
  ...pagePlatformDependencies(),
  appStateStatus$,
  firebaseAnalyticsHelper: FirebaseAnalyticsHelper.getInstance(),
  flyToBasketProvider: FlyToBasketProvider.getInstance(),
  profileEvents: { onUserUpdate: ProfileApi.events().emitOnUserUpdateDudero },
  repositoryProvider: AppRepositoryProviderImpl.getInstance(),
  sessionManager: SessionManager.getInstance(),
  ...trackLaunch(),
});

export type RootState = ReturnType<typeof rootReducer>;
export type AppDependencies = ReturnType<typeof createDependencies>;
export type Repositories = AppDependencies['repositoryProvider'];
export type AppEpic = Epic<RootState, AppDependencies>;

export const rootEpic = combineEpics<RootState, AppDependencies>(
  addressSpecificationFormEpics,
  startEpics,
  paymentEpics,
  leaveEpics,
  couponSubmissionEpic,
  nameSubmissionEpic,
  brandSelectionEpics,
  cardCVCFormEpics,
  cardFormEpics,
  directDebitFormEpics,
  paymentMethodNudgingEpics,
  paymentSettingsEpics,
  walletOverviewEpics,
  debtPaymentInitiationEpic,
  transactionDetailsEpics,
  debtDetailsEpics,
  createPagePlatformEpic(),
);

/** One per mount. It does not follow the host's cart. */
export const configureAppStore = () =>
  createAppStore({
    reducer: rootReducer,
    epic: rootEpic,
    dependencies: createDependencies(),
    onEpicError: showGenericErrorToast,
  });
