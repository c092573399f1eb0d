import { SessionManager } from '../session';
import { DatadogErrorMonitoring } from './DatadogErrorMonitoring';
import type { MonitoringTool } from './MonitoringTool';
import { SentryErrorMonitoring } from './SentryErrorMonitoring';

const errorMonitoringTools: readonly MonitoringTool[] = [
  new SentryErrorMonitoring(),
  new DatadogErrorMonitoring(),
];

/** Starts the monitoring tools with the host's settings and keeps them told of the user. */
export const ErrorMonitoring = {
  errorMonitoringTools,
  isInitialized: false,

  /** Called once, at the start of the app. */
  init: (): void => {
    const sessions = SessionManager.getInstance();

    sessions.getEnvironmentSessionObservable().subscribe((environment) => {
      if (!environment) return;
      for (const tool of errorMonitoringTools) {
        tool.init(environment);
        tool.setUser(sessions.getUserSession());
      }
      ErrorMonitoring.isInitialized = true;
    });

    sessions.getUserSessionObservable().subscribe((user) => {
      if (!ErrorMonitoring.isInitialized) return;
      for (const tool of errorMonitoringTools) tool.setUser(user);
    });
  },
};
