const URL_SCHEME = 'example.lumtor.app';

/** Where a payment provider sends the customer back after a checkout payment. */
export const DEPRECATED_PAYMENTS_DEEPLINK_BASE_URL = `${URL_SCHEME}://payment`;
export const PAYMENTS_DEEPLINK_BASE_URL = `${URL_SCHEME}://payments`;
export const WALLET_DEEPLINK_BASE_URL = `${PAYMENTS_DEEPLINK_BASE_URL}/wallet`;
export const COMPLETE_DEBT_PAYMENT_DEEPLINK_PARAMS = 'action=complete-debt-payment';

/** After this many failed status checks in a row, the dialog offers no retry. */
export const MAX_STATUS_CHECK_RETRIES = 3;

/** With more stored options than this, the wallet's preview counts the rest. */
export const PAYMENT_PROFILE_PREVIEW_THRESHOLD = 3;
