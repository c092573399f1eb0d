import type { ErrorEvent } from '@sentry/browser';
import type { EnvironmentSession, UserSession } from '../session';
import { DeferredLibrary } from './DeferredLibrary';
import { loadSentry } from './loadSentry';
import type { MonitoringTool } from './MonitoringTool';
import { scrubSecrets, stripQueries } from './scrub';

type ErrorValues = NonNullable<NonNullable<ErrorEvent['exception']>['values']>;
type Frames = NonNullable<NonNullable<ErrorValues[number]['stacktrace']>['frames']>;

const scrubFrames = (frames: Frames): Frames =>
  frames.map(({ vars, ...frame }) => ({
    ...frame,
    filename: frame.filename && stripQueries(frame.filename),
    abs_path: frame.abs_path && stripQueries(frame.abs_path),
  }));

const scrubErrors = (errors: ErrorValues): ErrorValues =>
  errors.map((error) => ({
    ...error,
    value: error.value && scrubSecrets(error.value),
    stacktrace: error.stacktrace?.frames && { frames: scrubFrames(error.stacktrace.frames) },
  }));

/**
 * Keeps only the error and its stack. The page URL and the fields of an axios error can contain
 * tokens and user input.
 */
const scrubSentryEvent = (event: ErrorEvent): ErrorEvent => ({
  ...event,
  request: undefined,
  extra: undefined,
  breadcrumbs: undefined,
  logentry: undefined,
  user: event.user && { id: event.user.id },
  message: event.message && scrubSecrets(event.message),
  exception: event.exception?.values && { values: scrubErrors(event.exception.values) },
});

/** Sentry: errors and crashes. The user id is the only personal data sent. */
export class SentryErrorMonitoring implements MonitoringTool {
  private readonly sentry = new DeferredLibrary(loadSentry);

  init({ environment, sentryDsn }: EnvironmentSession): void {
    if (!sentryDsn) return;
    this.sentry.start(({ init }) =>
      init({
        dsn: sentryDsn,
        environment,
        // Breadcrumbs contain console output, taps and request URLs. Sentry's native SDKs bypass
        // `beforeSend`, so only this option disables theirs.
        maxBreadcrumbs: 0,
        beforeSend: scrubSentryEvent,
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
