import type { EnvironmentSession, UserSession } from '../session';
import { DeferredLibrary } from './DeferredLibrary';
import { loadDatadog } from './loadDatadog';
import type { MonitoringTool, ViewReport } from './MonitoringTool';

/** Datadog RUM: errors, taps (by testID) and view performance. */
export class DatadogErrorMonitoring implements MonitoringTool {
  private readonly datadog = new DeferredLibrary(loadDatadog);

  /** Datadog ignores every `init` after the first. */
  init(session: EnvironmentSession): void {
    const { datadogApplicationId: applicationId, datadogClientToken: clientToken } = session;
    if (!applicationId || !clientToken) return;
    const { environment: env = '', datadogSite: site } = session;
    this.datadog.start(({ init }) => init({ applicationId, clientToken, env, site }));
  }

  setUser(user?: UserSession): void {
    this.datadog.use(({ setUser }) => setUser(user?.userId));
  }

  reportError(error: Error): void {
    this.datadog.use(({ addError }) => addError(error));
  }

  reportView({ name, ...times }: ViewReport): void {
    this.datadog.use(({ addAction }) => addAction(name, times));
  }
}
