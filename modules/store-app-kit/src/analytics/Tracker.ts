import AsyncStorage from '@react-native-async-storage/async-storage';
import { newTracker, type ReactNativeTracker } from '@snowplow/react-native-tracker';
import { type DeviceSession, type NetworkSession, reportError } from 'lumtor-store-core';
import { Dimensions } from 'react-native';
import {
  catchError,
  distinctUntilChanged,
  from,
  type Observable,
  of,
  ReplaySubject,
  switchMap,
  take,
} from 'rxjs';
import { type AnalyticsRecord, vendors } from './events';

interface TrackerSettings {
  appId: string;
  endpoint: string;
}

const ANDROID_CLIENT_ID = '3000';
const scheme = /^https?:\/\//;
/** Plain HTTP is allowed only for a local service. */
const plainLoopback = /^http:\/\/(localhost|127\.\d+\.\d+\.\d+|\[::1\])(?=[:/]|$)/;

export const trackerSettings = (
  { baseUrl }: NetworkSession,
  { appBuild, appVersion, clientId }: DeviceSession,
): TrackerSettings => ({
  appId: [clientId === ANDROID_CLIENT_ID ? 'android' : 'ios', appVersion, appBuild].join('-'),
  endpoint: `${plainLoopback.test(baseUrl) ? 'http' : 'https'}://${baseUrl.replace(scheme, '')}/analytics`,
});

/** A queue that cannot be read back is given up, or analytics would never start again. */
const asyncStorage = {
  getItem: (key: string) => AsyncStorage.getItem(key).catch(() => null),
  setItem: (key: string, value: string) => AsyncStorage.setItem(key, value),
};

const createTracker = ({ appId, endpoint }: TrackerSettings) =>
  newTracker({
    appId,
    asyncStorage,
    encodeBase64: true,
    endpoint,
    namespace: vendors.app,
    // Send only the events that the mini-apps track.
    lifecycleAutotracking: false,
    screenEngagementAutotracking: false,
    // Unsent events are stored as one entry, and Android cannot read back more than 2 MB.
    maxEventStoreSize: 300,
  });

/** Wraps the Snowplow tracker, and recreates it whenever the settings change. */
export class Tracker {
  /** Emits undefined when a tracker has failed to start. */
  private readonly tracker$ = new ReplaySubject<ReactNativeTracker | undefined>(1);
  private readonly globalContexts: Record<string, AnalyticsRecord> = {};
  private userId = '';

  constructor(settings: Observable<TrackerSettings>) {
    settings
      .pipe(
        distinctUntilChanged((a, b) => a.appId === b.appId && a.endpoint === b.endpoint),
        switchMap((current) =>
          from(createTracker(current)).pipe(
            catchError((error) => {
              reportError(error, 'Analytics failed to start');
              return of(undefined);
            }),
          ),
        ),
      )
      .subscribe((tracker) => {
        if (tracker) {
          tracker.addGlobalContexts(this.globalContexts);
          this.updateSubject(tracker);
        }
        this.tracker$.next(tracker);
      });
  }

  /** Calls made before the first tracker exists are queued, and dropped if it fails to start. */
  track(report: (tracker: ReactNativeTracker) => void): void {
    this.tracker$.pipe(take(1)).subscribe((tracker) => tracker && report(tracker));
  }

  /** Attached to every later event. Replaces the previous context with this key. */
  setGlobalContext(key: string, context: AnalyticsRecord): void {
    this.globalContexts[key] = context;
    this.track((tracker) => tracker.addGlobalContexts({ [key]: context }));
  }

  setUser(userId = ''): void {
    this.userId = userId;
    this.track((tracker) => this.updateSubject(tracker));
  }

  private updateSubject(tracker: ReactNativeTracker) {
    const { height, width } = Dimensions.get('screen');
    tracker.setScreenResolution([width, height]);
    // Snowplow's `setSubjectData` ignores an empty id; `setUserId` clears the previous one.
    tracker.setUserId(this.userId);
  }
}
