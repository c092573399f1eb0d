import type { EnvironmentSession, UserSession } from '../session';

/** How one showing of a view went; times in milliseconds. */
export interface ViewReport {
  name: string;
  /** From the mounting to the page's data; in the first report only, like the next. */
  processedAfter?: number;
  /** From the mounting to the drawn page. */
  renderedAfter?: number;
  shownFor: number;
  scrolledFor: number;
  featureFlags: string[];
}

export interface MonitoringTool {
  /** Does nothing as long as the environment lacks the tool's settings. */
  init(environment: EnvironmentSession): void;
  setUser(user?: UserSession): void;
  reportError(error: Error): void;
  reportView?(report: ViewReport): void;
}
