/*
 * Recognises payments links and turns them into screens to open. The two checks are separate, so a
 * link can be a payments link and still lead nowhere.
 */
import { parseDeeplink } from 'lumtor-store-app-kit';
import { isPaymentMethod } from '../paymentProfile/PaymentProfile';
import { PAYMENTS_DEEPLINK_BASE_URL } from './returnUrls';
import { type MainStackRoutes, RouteName } from './routes';

export interface Destination {
  name: RouteName.PaymentMethodNudging;
  params: MainStackRoutes[RouteName.PaymentMethodNudging];
}

export const isPaymentsDeeplink = (url: string): boolean =>
  url.includes(PAYMENTS_DEEPLINK_BASE_URL);

/** Empty for a payments link that names no screen of the checkout. */
export const mapToDestinations = (url: string): Destination[] => {
  // What is left looks like "payment-method-nudging;paymentMethod=MAESTRO,imageName=mc". Only the
  // first segment is read, and an unknown method gives no destination.
  const [segment] = parseDeeplink(url.replace(`${PAYMENTS_DEEPLINK_BASE_URL}/`, ''));
  const paymentMethod = segment?.parameters?.paymentMethod;
  if (segment?.name !== 'payment-method-nudging' || !isPaymentMethod(paymentMethod)) return [];
  return [
    { name: RouteName.PaymentMethodNudging, params: { ...segment.parameters, paymentMethod } },
  ];
};
