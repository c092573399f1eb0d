import type { Action } from '@reduxjs/toolkit';
import { type AppInput, AppInputState, getCheckoutMode } from '../../launchProperties';
import type { PaymentCompletionPayload } from '../repository/paymentCompletion';
import {
  completePayment,
  retrieveCheckoutStatus,
  setCheckoutEvent,
  startCheckout,
  startGenericCheckout,
} from './checkoutOverviewSlice';

const createCompletePaymentAction = (appInput: AppInput, completionUrl = '') => {
  const payload: PaymentCompletionPayload = {
    checkoutMode: getCheckoutMode(appInput),
    paymentCompletion: { type: completionUrl ? 'web_redirect' : undefined, completionUrl },
  };
  return completePayment(payload);
};

/** The first action of a launch. */
export const getLaunchAction = (appInput: AppInput): Action => {
  const { completionUrl, deeplink, state } = appInput;
  switch (state) {
    case AppInputState.GenericCheckout:
      return startGenericCheckout(appInput);
    case AppInputState.PaymentCompletion:
      return createCompletePaymentAction(appInput, completionUrl);
    case AppInputState.GenericCheckoutCompletion:
      if (deeplink?.includes('complete-payment'))
        return createCompletePaymentAction(appInput, deeplink);
      if (!deeplink || deeplink.includes('payment')) return retrieveCheckoutStatus(appInput);
      return setCheckoutEvent({ type: 'dismiss' });
    default:
      return startCheckout(appInput);
  }
};
