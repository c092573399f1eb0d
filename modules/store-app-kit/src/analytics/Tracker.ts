import { newTracker, type ReactNativeTracker } from '@snowplow/react-native-tracker';
import { Dimensions } from 'react-native';
import {
  catchError,
  distinctUntilChanged,
  EMPTY,
  from,
  type Observable,
  ReplaySubject,
  switchMap,
  take,
} from 'rxjs';
import type { AnalyticsRecord } from './AnalyticsRecord';
import { vendors } from './SchemaUrl';
import type { TrackerSettings } from './trackerSettings';

const start = ({ appId, endpoint }: TrackerSettings) =>
  newTracker({
    appId,
    encodeBase64: true,
    endpoint,
    namespace: vendors.app,
    // It sends what the mini-apps report and no events of its own.
    lifecycleAutotracking: false,
    screenEngagementAutotracking: false,
  });

/** The client of the collector. It starts anew whenever the settings change. */
export class Tracker {
  private readonly started = new ReplaySubject<ReactNativeTracker>(1);
  private readonly globalContexts: Record<string, AnalyticsRecord> = {};
  private userId = '';

  constructor(settings: Observable<TrackerSettings>) {
    settings
      .pipe(
        distinctUntilChanged((a, b) => a.appId === b.appId && a.endpoint === b.endpoint),
        switchMap((current) =>
          from(start(current)).pipe(
            catchError((error) => {
              console.warn('Analytics failed to start.', error);
              return EMPTY;
            }),
          ),
        ),
      )
      .subscribe((tracker) => {
        tracker.addGlobalContexts(this.globalContexts);
        this.describeSubject(tracker);
        this.started.next(tracker);
      });
  }

  /** What is reported before the first start waits for it. */
  track(report: (tracker: ReactNativeTracker) => void): void {
    this.started.pipe(take(1)).subscribe(report);
  }

  /** Rides along with every later event, in place of the one before under that key. */
  setGlobalContext(key: string, context: AnalyticsRecord): void {
    this.globalContexts[key] = context;
    this.track((tracker) => tracker.addGlobalContexts({ [key]: context }));
  }

  setUser(userId = ''): void {
    this.userId = userId;
    this.track((tracker) => this.describeSubject(tracker));
  }

  private describeSubject(tracker: ReactNativeTracker) {
    const { height, width } = Dimensions.get('screen');
    tracker.setScreenResolution([width, height]);
    // An empty id takes the one before away, which `setSubjectData` would not do.
    tracker.setUserId(this.userId);
  }
}
