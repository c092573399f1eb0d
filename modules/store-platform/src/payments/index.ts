export type { ApplePayPaymentDetails } from './NativeLumtorPayments';
export {
  APPLE_PAY_CANCELLED,
  ApplePay,
  type ApplePayResponse,
  collectPayPalDeviceData,
} from './payments';
