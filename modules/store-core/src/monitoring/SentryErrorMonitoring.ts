import type { ErrorEvent } from '@sentry/browser';
import type { EnvironmentSession, UserSession } from '../session';
import { DeferredLibrary } from './DeferredLibrary';
import { loadSentry } from './loadSentry';
import type { MonitoringTool } from './MonitoringTool';
import { withoutQueries, withoutSecrets } from './scrub';

type ErrorValues = NonNullable<NonNullable<ErrorEvent['exception']>['values']>;
type Frames = NonNullable<NonNullable<ErrorValues[number]['stacktrace']>['frames']>;

const cleanFrames = (frames: Frames): Frames =>
  frames.map(({ vars, ...frame }) => ({
    ...frame,
    filename: frame.filename && withoutQueries(frame.filename),
    abs_path: frame.abs_path && withoutQueries(frame.abs_path),
  }));

const cleanErrors = (errors: ErrorValues): ErrorValues =>
  errors.map((error) => ({
    ...error,
    value: error.value && withoutSecrets(error.value),
    stacktrace: error.stacktrace?.frames && { frames: cleanFrames(error.stacktrace.frames) },
  }));

/**
 * Leaves what happened and where. The page's address, and the fields of a failed request's error,
 * can hold tokens and what a customer typed.
 */
const cleanSentryEvent = (event: ErrorEvent): ErrorEvent => ({
  ...event,
  request: undefined,
  extra: undefined,
  breadcrumbs: undefined,
  logentry: undefined,
  user: event.user && { id: event.user.id },
  message: event.message && withoutSecrets(event.message),
  exception: event.exception?.values && { values: cleanErrors(event.exception.values) },
});

/** Reports errors and crashes, with the customer's id and nothing else of theirs. */
export class SentryErrorMonitoring implements MonitoringTool {
  private readonly sentry = new DeferredLibrary(loadSentry);

  init({ environment, sentryDsn }: EnvironmentSession): void {
    if (!sentryDsn) return;
    this.sentry.start(({ init }) =>
      init({
        dsn: sentryDsn,
        environment,
        // They would tell of console texts, presses and the addresses of requests. The native
        // libraries keep their own, which only this number stops.
        maxBreadcrumbs: 0,
        beforeSend: cleanSentryEvent,
      }),
    );
  }

  setUser(user?: UserSession): void {
    this.sentry.use(({ setUser }) => setUser(user?.userId ? { id: user.userId } : null));
  }

  reportError(error: Error): void {
    this.sentry.use(({ captureException }) => captureException(error));
  }
}
