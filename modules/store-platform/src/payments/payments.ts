import { randomUUID } from 'expo-crypto';
import type { ApplePayPaymentDetails } from './NativeLumtorPayments';
import { paymentsModule } from './paymentsModule';

export const APPLE_PAY_CANCELLED = 'Payment canceled by user';

export interface ApplePayResponse {
  details: { paymentToken: string };
  /** The sheet waits for this call. */
  complete(status: 'success' | 'failure'): void;
}

export const ApplePay = {
  /** Rejects with the message `APPLE_PAY_CANCELLED` if the customer cancels. */
  async requestPayment(details: ApplePayPaymentDetails): Promise<ApplePayResponse> {
    const native = paymentsModule;
    if (!native) throw new Error('The host does not provide Apple Pay');
    const paymentToken = await native.requestApplePayPayment(details);
    if (!paymentToken) throw new Error(APPLE_PAY_CANCELLED);
    return {
      details: { paymentToken },
      complete: (status) => native.completeApplePayPayment(status === 'success'),
    };
  },
};

/**
 * Starts PayPal's fraud data collection under a new client metadata id, and returns that id. The
 * payment goes on if the collection fails.
 */
export const collectPayPalDeviceData = (onFailure: (error: unknown) => void): string => {
  const clientMetadataId = randomUUID().replaceAll('-', '');
  try {
    paymentsModule?.collectPayPalDeviceData(clientMetadataId);
  } catch (error) {
    onFailure(error);
  }
  return clientMetadataId;
};
