import { SessionManager } from '../session';
import { DatadogErrorMonitoring } from './DatadogErrorMonitoring';
import type { MonitoringTool } from './MonitoringTool';
import { SentryErrorMonitoring } from './SentryErrorMonitoring';

const errorMonitoringTools: readonly MonitoringTool[] = [
  new SentryErrorMonitoring(),
  new DatadogErrorMonitoring(),
];

/** Initializes the monitoring tools from the environment session and keeps their user in sync. */
export const ErrorMonitoring = {
  errorMonitoringTools,
  isInitialized: false,

  /** Call once, at start-up. */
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
