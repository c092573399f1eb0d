import type { EnvironmentSession, UserSession } from '../session';

/** Timings for one period in which a view was focused, in milliseconds. */
export interface ViewReport {
  name: string;
  /** From mount until the page data was processed. First report only. */
  processedAfter?: number;
  /** From mount until the page was rendered. First report only. */
  renderedAfter?: number;
  shownFor: number;
  scrolledFor: number;
  featureFlags: string[];
}

export interface MonitoringTool {
  /** A no-op if the session lacks this tool's settings. */
  init(environment: EnvironmentSession): void;
  setUser(user?: UserSession): void;
  reportError(error: Error): void;
  reportView?(report: ViewReport): void;
}
