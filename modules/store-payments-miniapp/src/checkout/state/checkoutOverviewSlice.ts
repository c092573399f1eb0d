import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ZMLAction } from 'lumtor-store-core';
import type { AppInput, CheckoutMode } from '../../launchProperties';
import { isCVCDenial } from '../../paymentErrors';
import { PaymentInitiationErrorType } from '../repository/CheckoutRepositoryImpl';
import { type ApplePayData, CheckoutStatus } from '../repository/checkoutSchemas';
import type { PaymentCompletionPayload } from '../repository/paymentCompletion';
import { type CheckoutEvent, isFinalEvent } from './CheckoutEvent';
import {
  type CheckoutDialog,
  type CheckoutOverviewState,
  canCancel,
  canInitiate,
  canLeave,
  canPay,
  isCheckoutDataValidationError,
  isOver,
  type PaymentCompletionFailure,
  type PaymentInitiationError,
} from './CheckoutOverviewState';

// The state machine's table is in the package's README. A reducer that returns early refuses its
// action, and no epic runs for it.

const initialState: CheckoutOverviewState = {
  checkoutInitiation: { state: 'default' },
  genericCheckoutInitiation: { state: 'default' },
  paymentInitiation: { state: 'default' },
  orderCheckoutConfirmation: { state: 'default' },
  paymentCompletion: { state: 'default' },
  checkoutStatusRetrieval: { state: 'default' },
  checkoutStatusRetrievalRetryCount: 0,
  isInitiationInDoubt: false,
  hasOpenedProviderPage: false,
  isProviderPaymentOpen: false,
  isLeaving: false,
  isScreenUnmounted: false,
};

const getInitiationDialog = (error: PaymentInitiationError): CheckoutDialog | undefined => {
  if (error === PaymentInitiationErrorType.NetworkError) return 'lostInitiation';
  if (error === PaymentInitiationErrorType.UnfinishedCheckout) return 'unfinishedCheckout';
  // These open the CVC form, or mark the sheet's rows.
  return isCVCDenial(error) || isCheckoutDataValidationError(error) ? undefined : 'initiationError';
};

/** Nothing was charged, so the customer may pay again. */
const endDoubt = (state: CheckoutOverviewState) => {
  state.isInitiationInDoubt = false;
  state.isProviderPaymentOpen = false;
  state.paymentInitiation = { state: 'default' };
};

/** PayPal's initiation stays pending through its completion, which keeps the loading overlay up. */
const endPendingInitiation = (state: CheckoutOverviewState) => {
  if (state.paymentInitiation.state === 'pending') state.paymentInitiation = { state: 'default' };
};

const leave = (state: CheckoutOverviewState) => {
  state.isLeaving = true;
  state.dialog = undefined;
};

export const checkoutOverviewSlice = createSlice({
  name: 'checkoutOverview',
  initialState,
  reducers: {
    startCheckout(state, _: PayloadAction<AppInput>) {
      if (isOver(state) || state.checkoutInitiation.state === 'pending') return;
      state.checkoutInitiation = { state: 'pending' };
    },
    /** With a resolve key, the server wants the age question answered first. */
    startCheckoutFinished(state, { payload }: PayloadAction<string | undefined>) {
      state.checkoutInitiation = { state: 'default' };
      state.alcoholAgeVerificationResolveKey = payload;
    },
    openUpsellPage: (state, { payload }: PayloadAction<ZMLAction>) =>
      ({ ...state, upsellZMLAction: payload }) as CheckoutOverviewState,

    startGenericCheckout(state, { payload }: PayloadAction<AppInput>) {
      if (isOver(state) || state.genericCheckoutInitiation.state === 'pending') return;
      const { checkoutConfigUrl, consumer, consumerData } = payload;
      state.genericCheckoutInitiation = { state: 'pending' };
      state.genericCheckoutConfig = checkoutConfigUrl
        ? { checkoutConfigUrl, consumer, consumerData }
        : undefined;
      state.dialog = undefined;
    },
    /** The checkout is "ONGOING". A status check ends here too when it reloads the checkout. */
    startGenericCheckoutSuccess(state) {
      state.genericCheckoutInitiation = { state: 'default' };
      state.checkoutStatusRetrieval = { state: 'default' };
      state.checkoutStatusRetrievalRetryCount = 0;
      endDoubt(state);
    },
    startGenericCheckoutFailure(state) {
      state.genericCheckoutInitiation = { state: 'error' };
      if (state.checkoutStatusRetrieval.state === 'pending') {
        state.checkoutStatusRetrieval = { state: 'default' };
      }
      state.dialog = 'genericStartError';
    },

    initiatePayment(state, _: PayloadAction<CheckoutMode>) {
      if (!canInitiate(state)) return;
      state.paymentInitiation = { state: 'pending' };
      // The previous attempt's status must not be reported for this one.
      state.checkoutStatusRetrieval = { state: 'default' };
      state.dialog = undefined;
    },
    initiatePaymentSuccess(state) {
      state.paymentInitiation = { state: 'success' };
    },
    initiatePaymentFailure(state, { payload: error }: PayloadAction<PaymentInitiationError>) {
      state.paymentInitiation = { state: 'error', error };
      state.dialog = getInitiationDialog(error);
      state.isInitiationInDoubt =
        error === PaymentInitiationErrorType.NetworkError ||
        error === PaymentInitiationErrorType.UnfinishedCheckout;
      // Only an accepted initiation voids the payment on an earlier provider's page.
      state.isProviderPaymentOpen = state.hasOpenedProviderPage;
    },

    setApplePayData(state, { payload }: PayloadAction<ApplePayData>) {
      state.applePayData = payload;
      state.paymentInitiation = { state: 'default' };
    },
    /** Apple Pay's sheet closed without a token. */
    resetPaymentInitiation(state) {
      state.applePayData = undefined;
    },
    setPaymentRedirectionURL(state, { payload }: PayloadAction<string>) {
      state.paymentRedirectionURL = payload;
      state.paymentInitiation = { state: 'default' };
    },
    /** Also if an earlier launch began a payment: its page may still be open, or its charge on the way. */
    providerPageOpened(state) {
      state.paymentRedirectionURL = undefined;
      state.hasOpenedProviderPage = true;
      state.isProviderPaymentOpen = true;
    },
    providerPageFailed(state) {
      state.paymentRedirectionURL = undefined;
      state.dialog = 'browserError';
    },

    confirmOrderCheckout(state) {
      if (state.orderCheckoutConfirmation.state !== 'default') return;
      // Stays pending after a success, until the host unmounts the root.
      state.orderCheckoutConfirmation = { state: 'pending' };
    },
    confirmOrderCheckoutFailure(state) {
      state.orderCheckoutConfirmation = { state: 'error' };
      state.dialog = 'confirmationError';
    },

    completePayment(state, { payload }: PayloadAction<PaymentCompletionPayload>) {
      if (isOver(state) || state.paymentCompletion.state !== 'default') return;
      state.paymentCompletion = { state: 'pending' };
      state.completionPayload = payload;
      state.applePayData = undefined;
      state.dialog = undefined;
    },
    completePaymentSuccess(state) {
      state.paymentCompletion = { state: 'success' };
    },
    completePaymentFailure(state, { payload }: PayloadAction<PaymentCompletionFailure>) {
      state.paymentCompletion = { state: 'error', error: payload };
      state.dialog = 'completionError';
      endPendingInitiation(state);
    },

    retrieveCheckoutStatus(state, _: PayloadAction<AppInput>) {
      if (!canPay(state)) return;
      state.checkoutStatusRetrieval = { state: 'pending' };
      state.dialog = undefined;
    },
    retrieveCheckoutStatusSuccess(state, { payload: status }: PayloadAction<CheckoutStatus>) {
      state.checkoutStatusRetrieval = { state: 'success', value: status };
      state.checkoutStatusRetrievalRetryCount = 0;
      state.isProviderPaymentOpen = false;
      if (status !== CheckoutStatus.Failed) return;
      endDoubt(state);
      state.dialog = 'initiationError';
    },
    /** Also ends a generic completion that could not read its checkout. Retry repeats it. */
    retrieveCheckoutStatusError(state) {
      state.checkoutStatusRetrieval = { state: 'error' };
      state.checkoutStatusRetrievalRetryCount += 1;
      state.paymentCompletion = { state: 'default' };
      state.dialog = 'connectionError';
      endPendingInitiation(state);
    },

    showConnectionDialog(state) {
      state.dialog = 'connectionError';
    },
    hideDialog(state) {
      state.dialog = undefined;
    },

    cancelCheckout(state) {
      if (canCancel(state)) leave(state);
    },
    dismissCheckout(state, _: PayloadAction<CheckoutStatus | undefined>) {
      if (canLeave(state)) leave(state);
    },
    dismissGenericCheckout(state) {
      if (canLeave(state)) leave(state);
    },
    /** After a moment, because the provider may have returned. */
    leaveUnlessRelaunched(state, _: PayloadAction<CheckoutMode>) {
      if (canLeave(state)) leave(state);
    },
    setCheckoutEvent(state, { payload }: PayloadAction<CheckoutEvent>) {
      if (isFinalEvent(state.checkoutEvent)) return;
      state.checkoutEvent = payload;
      state.dialog = undefined;
    },
    setScreenMounted(state, { payload }: PayloadAction<boolean>) {
      state.isScreenUnmounted = !payload;
    },
  },
});

/** Pay on the sheet, or Retry in the connection dialog. */
export const pay = createAction<{ appInput: AppInput; isConnected: boolean }>(
  'checkoutOverview/pay',
);

/** The customer closed the sheet, or the building details that come before it. */
export const closeCheckout = createAction<CheckoutMode>('checkoutOverview/closeCheckout');

export const {
  cancelCheckout,
  completePayment,
  completePaymentFailure,
  completePaymentSuccess,
  confirmOrderCheckout,
  confirmOrderCheckoutFailure,
  dismissCheckout,
  dismissGenericCheckout,
  hideDialog,
  initiatePayment,
  initiatePaymentFailure,
  initiatePaymentSuccess,
  leaveUnlessRelaunched,
  openUpsellPage,
  providerPageOpened,
  retrieveCheckoutStatus,
  retrieveCheckoutStatusError,
  retrieveCheckoutStatusSuccess,
  setApplePayData,
  setCheckoutEvent,
  setPaymentRedirectionURL,
  showConnectionDialog,
  startCheckout,
  startCheckoutFinished,
  startGenericCheckout,
  startGenericCheckoutFailure,
  startGenericCheckoutSuccess,
} = checkoutOverviewSlice.actions;
