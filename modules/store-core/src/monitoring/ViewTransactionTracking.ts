import { isRecord } from '../utils';
import { ErrorMonitoring } from './ErrorMonitoring';
import type { ViewReport } from './MonitoringTool';

/** A flag is either a string or an object with a `name`. */
const flagName = (flag: unknown): string[] => {
  const name = isRecord(flag) ? flag.name : flag;
  return typeof name === 'string' ? [name] : [];
};

/** Measures a view's load and scroll times, and reports them each time it loses focus. */
export class ViewTransactionTracking {
  private mountedAt = Date.now();
  /** Sent with the first report only; reloads are not measured. */
  private loading?: Pick<ViewReport, 'processedAfter' | 'renderedAfter'> = {};
  private shownAt?: number;
  private scrollStartedAt?: number;
  private scrolledFor = 0;
  private featureFlags: string[] = [];

  constructor(private readonly name: string) {}

  onViewMount = (): void => {
    this.mountedAt = Date.now();
  };

  onViewUnmount = (): void => this.onViewUnfocus();

  onPageProcessed = (): void => {
    if (this.loading) this.loading.processedAfter ??= Date.now() - this.mountedAt;
  };

  onPageRendered = (): void => {
    if (this.loading) this.loading.renderedAfter ??= Date.now() - this.mountedAt;
  };

  addFeatureFlag = (flags: readonly unknown[]): void => {
    this.featureFlags = flags.flatMap(flagName);
  };

  onViewFocus = (): void => {
    this.shownAt ??= Date.now();
  };

  onScrollStart = (): void => {
    this.scrollStartedAt ??= Date.now();
  };

  onScrollEnd = (): void => {
    if (this.scrollStartedAt === undefined) return;
    this.scrolledFor += Date.now() - this.scrollStartedAt;
    this.scrollStartedAt = undefined;
  };

  onViewUnfocus = (): void => {
    if (this.shownAt === undefined) return;
    this.onScrollEnd();
    const report: ViewReport = {
      name: this.name,
      ...this.loading,
      shownFor: Date.now() - this.shownAt,
      scrolledFor: this.scrolledFor,
      featureFlags: this.featureFlags,
    };
    this.loading = undefined;
    this.shownAt = undefined;
    this.scrolledFor = 0;
    for (const tool of ErrorMonitoring.errorMonitoringTools) tool.reportView?.(report);
  };
}
