import { reportError } from 'lumtor-store-core';
import { collectPayPalDeviceData } from 'lumtor-store-platform';
import type { CheckoutMode } from '../../launchProperties';

export type PaymentCompletionType = 'apple_pay' | 'paypal' | 'web_redirect';

export interface PaymentCompletionPayload {
  paymentCompletion: {
    type?: PaymentCompletionType;
    applePayToken?: string;
    completionUrl?: string;
  };
  checkoutMode: CheckoutMode;
}

export enum PaymentCompletionErrorType {
  Generic = 'Generic',
  /** The cache lacks the order that this completion belongs to. */
  Unsupported = 'Unsupported',
  UnsupportedMaestro = 'UnsupportedMaestro',
}

const reportCollectionFailure = (error: unknown) =>
  reportError(error, "Could not collect PayPal's device data");

/** The "query_string" of a completion request. Nothing in it is URL-encoded. */
export const getCompletionQuery = ({
  checkoutMode,
  paymentCompletion: { applePayToken = '', completionUrl = '', type },
}: PaymentCompletionPayload): string => {
  switch (type) {
    case 'apple_pay':
      return `apple_pay_token=${applePayToken}`;
    case 'paypal':
      return `paypal_client_metadata_id=${collectPayPalDeviceData(reportCollectionFailure)}`;
    case 'web_redirect':
      return checkoutMode === 'cart'
        ? completionUrl
        : completionUrl.slice(completionUrl.indexOf('?') + 1);
    default:
      return '';
  }
};
