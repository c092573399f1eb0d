const URL_SCHEME = 'example.lumtor.app';

/** Where a payment provider sends the customer back after a checkout payment. */
export const DEPRECATED_PAYMENTS_DEEPLINK_BASE_URL = `${URL_SCHEME}://payment`;
export const PAYMENTS_DEEPLINK_BASE_URL = `${URL_SCHEME}://payments`;
export const WALLET_DEEPLINK_BASE_URL = `${PAYMENTS_DEEPLINK_BASE_URL}/wallet`;
export const COMPLETE_DEBT_PAYMENT_DEEPLINK_PARAMS = 'action=complete-debt-payment';
