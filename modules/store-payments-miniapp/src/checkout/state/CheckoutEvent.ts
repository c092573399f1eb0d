import type {
  CheckoutDeliverySlot,
  CheckoutStatus,
  GenericCheckoutConfig,
} from '../repository/checkoutSchemas';

interface OrderData {
  deliverySlot: CheckoutDeliverySlot;
  orderId: string;
  /** Absent if the initiation's response was lost. */
  transactionId?: string;
}

export type CheckoutSuccessData = OrderData & { paymentId?: string };
export type CheckoutDismissData = OrderData & { checkoutStatus: CheckoutStatus };
export type GenericCheckoutSuccessData = Omit<GenericCheckoutConfig, 'checkoutConfigUrl'>;

export interface CheckoutErrorData {
  error: string;
  /** The body of the failed response. */
  data?: unknown;
}

/** What the host is told. All but "openUrl" are final. */
export type CheckoutEvent =
  | { type: 'checkoutSuccess'; data: CheckoutSuccessData }
  | { type: 'checkoutDismiss'; data: CheckoutDismissData }
  | { type: 'checkoutError'; data: CheckoutErrorData }
  | { type: 'genericCheckoutSuccess'; data: GenericCheckoutSuccessData }
  | { type: 'dismiss' }
  | { type: 'openUrl'; url: string };

export const isFinalEvent = (event?: CheckoutEvent): boolean => !!event && event.type !== 'openUrl';

export const isSuccessEvent = ({ type }: CheckoutEvent): boolean =>
  type === 'checkoutSuccess' || type === 'genericCheckoutSuccess';

// Both subjects share one timer, by their topic. The target labels it when it finishes.
export const performancePrepaymentSubject = { topic: 'checkout_start', target: 'prepayment' };
export const performanceDirectDebitSubject = { topic: 'checkout_start', target: 'direct_debit' };
