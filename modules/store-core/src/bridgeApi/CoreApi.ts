import { bridge } from 'lumtor-store-platform';
import { createEvents } from './createEvents';
import { message } from './message';

/** An event for the host's Firebase Analytics. Extra fields are forwarded unchanged. */
export interface FirebaseAnalyticsEvent {
  eventName: string;
  payload: Record<string, unknown>;
  [field: string]: unknown;
}

const events = createEvents(
  bridge,
  { name: 'CoreApi', identifier: 'coreapi' },
  {
    /** The cart badge total in cents. */
    cartTotalPrice: message<number>(),
    logFirebaseAnalytics: message<FirebaseAnalyticsEvent>(),
    /** The host's cart as a JSON string. */
    onCartUpdate: message<string>(),
    onNativeReady: message<void>(),
    onTwoFactorAuthenticationRequired: message<void>(),
  },
);

export const CoreApi = { events: () => events };
