import type { EnvironmentSession, UserSession } from '../session';
import { cleanSentryEvent } from './cleanSentryEvent';
import { DeferredLibrary } from './DeferredLibrary';
import { loadSentry } from './loadSentry';
import type { MonitoringTool } from './MonitoringTool';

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
