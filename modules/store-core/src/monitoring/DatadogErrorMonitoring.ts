import type { EnvironmentSession, UserSession } from '../session';
import { DeferredLibrary } from './DeferredLibrary';
import { loadDatadog } from './loadDatadog';
import type { MonitoringTool, ViewReport } from './MonitoringTool';

/** Reports errors, presses by their test ids, and how the views perform. */
export class DatadogErrorMonitoring implements MonitoringTool {
  private readonly datadog = new DeferredLibrary(loadDatadog);

  /** The library keeps its first settings for as long as the app runs. */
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
