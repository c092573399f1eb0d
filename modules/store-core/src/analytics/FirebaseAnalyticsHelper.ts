/*
 * Passes analytics events to the host through `CoreApi`, after dropping the nameless ones and
 * converting the payload keys to snake_case.
 */
import { CoreApi, type FirebaseAnalyticsEvent } from '../bridgeApi';
import { convertKeysToSnakeCase } from '../rest';

export type FirebaseEvent = Partial<FirebaseAnalyticsEvent>;

export class FirebaseAnalyticsHelper {
  private static instance?: FirebaseAnalyticsHelper;

  static getInstance(): FirebaseAnalyticsHelper {
    FirebaseAnalyticsHelper.instance ??= new FirebaseAnalyticsHelper();
    return FirebaseAnalyticsHelper.instance;
  }

  /** An event without a name is dropped. */
  logFirebaseEvent = ({ eventName, payload, ...fields }: FirebaseEvent): void => {
    if (!eventName) return;
    // `payload` is required on the bridge, so a missing one becomes `{}`. Other top-level fields
    // such as `isFirst` keep their spelling.
    CoreApi.events().emitLogFirebaseAnalytics({
      ...fields,
      eventName,
      payload: convertKeysToSnakeCase(payload ?? {}),
    });
  };
}
