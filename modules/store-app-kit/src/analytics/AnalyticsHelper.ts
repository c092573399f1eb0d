import { convertKeysToSnakeCase, SessionManager } from 'lumtor-store-core';
import { combineLatest, concatMap, distinctUntilChanged, map } from 'rxjs';
import { type AnalyticsRecord, SchemaUrl, type TabContext } from './events';
import { Tracker, trackerSettings } from './Tracker';

export interface PerformanceSubject {
  /** Identifies the timer. Starting the same topic again restarts it. */
  topic: string;
  target: string;
}

const withSnakeCase = (contexts: readonly AnalyticsRecord[]) =>
  contexts.map(({ data, schema }) => ({ schema, data: convertKeysToSnakeCase(data) }));

/** Sends analytics events. Context keys are converted to snake_case; event data is sent as is. */
export class AnalyticsHelper {
  private static instance?: AnalyticsHelper;

  static getInstance(): AnalyticsHelper {
    AnalyticsHelper.instance ??= new AnalyticsHelper();
    return AnalyticsHelper.instance;
  }

  private readonly tracker: Tracker;
  private readonly timers = new Map<string, number>();

  private constructor() {
    const sessions = SessionManager.getInstance();
    const networkSession = sessions.getNetworkSessionObservable();

    this.tracker = new Tracker(
      combineLatest([networkSession, sessions.getDeviceSessionObservable()]).pipe(
        concatMap(([network, device]) =>
          network && device ? [trackerSettings(network, device)] : [],
        ),
      ),
    );
    sessions.getUserSessionObservable().subscribe((user) => this.tracker.setUser(user?.userId));
    networkSession
      .pipe(
        map((network) => network?.lumtorMetaInfo),
        distinctUntilChanged(),
      )
      .subscribe((profile) => {
        // Some responses lack this header; keep the last value.
        if (!profile) return;
        this.tracker.setGlobalContext('backend', {
          schema: SchemaUrl.Backend,
          data: { configuration_profile: profile },
        });
      });
  }

  setTabContext = (name: TabContext): void =>
    this.tracker.setGlobalContext('tab', { schema: SchemaUrl.Tab, data: { name } });

  trackScreen = (name: string, contexts: AnalyticsRecord[] = []): void =>
    this.tracker.track(({ trackScreenViewEvent }) =>
      trackScreenViewEvent({ name }, withSnakeCase(contexts)),
    );

  /** If one of the contexts has the generic action schema, it is sent as the event instead. */
  trackGenericAction = (action: string, target: string, contexts: AnalyticsRecord[] = []): void => {
    const schema = SchemaUrl.GenericAction;
    const override = contexts.find((context) => context.schema === schema);
    this.trackAction(override ?? { schema, data: { action, target } }, contexts);
  };

  trackAction = (event: AnalyticsRecord, contexts: AnalyticsRecord[] = []): void =>
    this.tracker.track(({ trackSelfDescribingEvent }) =>
      trackSelfDescribingEvent({ ...event }, withSnakeCase(contexts)),
    );

  trackStructuredEvent = (
    category: string,
    action: string,
    label?: string,
    property?: string,
    value?: number,
    contexts: AnalyticsRecord[] = [],
  ): void =>
    this.tracker.track(({ trackStructuredEvent }) =>
      trackStructuredEvent({ category, action, label, property, value }, withSnakeCase(contexts)),
    );

  startPerformanceTracking = ({ topic }: PerformanceSubject): void => {
    this.timers.set(topic, Date.now());
  };

  resetPerformanceTracking = ({ topic }: PerformanceSubject): void => {
    this.timers.delete(topic);
  };

  /** Does nothing if no timer is running for the topic. */
  finishPerformanceTracking = ({ target, topic }: PerformanceSubject): void => {
    const startedAt = this.timers.get(topic);
    if (startedAt === undefined) return;
    this.timers.delete(topic);
    const schema = SchemaUrl.Performance;
    const loadingTime = Date.now() - startedAt;
    this.trackAction({ schema, data: { action: 'track_performance', target, subject: topic } }, [
      { schema, data: { subject: topic, loading_time: loadingTime } },
    ]);
  };
}
