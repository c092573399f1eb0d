import { bridge } from 'lumtor-store-platform';
import { createEvents } from './createEvents';
import { message } from './message';

/** An event for the host's analytics; further fields travel as they are. */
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
    /** The host's cart as JSON text. */
    onCartUpdate: message<string>(),
    onNativeReady: message<void>(),
    onTwoFactorAuthenticationRequired: message<void>(),
  },
);

export const CoreApi = { events: () => events };
