import { CoreApi } from '../bridgeApi';
import { convertKeysToSnakeCase } from '../rest';

/** The host logs the events; further fields reach it as they are. */
export interface FirebaseEvent {
  eventName?: string;
  payload?: Record<string, unknown>;
  [field: string]: unknown;
}

export class FirebaseAnalyticsHelper {
  private static instance?: FirebaseAnalyticsHelper;

  static getInstance(): FirebaseAnalyticsHelper {
    FirebaseAnalyticsHelper.instance ??= new FirebaseAnalyticsHelper();
    return FirebaseAnalyticsHelper.instance;
  }

  /** An event without a name is dropped. */
  logFirebaseEvent = ({ eventName, payload, ...fields }: FirebaseEvent): void => {
    if (!eventName) return;
    CoreApi.events().emitLogFirebaseAnalytics({
      ...fields,
      eventName,
      payload: convertKeysToSnakeCase(payload ?? {}),
    });
  };
}
