import { ErrorMonitoring, ViewTransactionTracking } from '.';
import type { ViewReport } from './MonitoringTool';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('reports once per focus period, with load timings only in the first report', () => {
  const reports: ViewReport[] = [];
  for (const tool of ErrorMonitoring.errorMonitoringTools) {
    if (tool.reportView) jest.spyOn(tool, 'reportView').mockImplementation((r) => reports.push(r));
  }
  const view = new ViewTransactionTracking('ZPP-home');
  view.onViewMount();
  jest.advanceTimersByTime(300);
  view.onPageProcessed();
  view.addFeatureFlag([{ name: 'ZPP_TILE' }, 'PARCELS', 3]);
  jest.advanceTimersByTime(50);
  view.onPageRendered();
  view.onViewFocus();
  view.onScrollStart();
  jest.advanceTimersByTime(200);
  view.onScrollEnd();
  jest.advanceTimersByTime(800);
  view.onPageProcessed();
  view.onViewUnfocus();

  view.onViewUnfocus();
  view.onViewFocus();
  view.onScrollStart();
  jest.advanceTimersByTime(100);
  view.onViewUnmount();

  const featureFlags = ['ZPP_TILE', 'PARCELS'];
  expect(reports).toEqual([
    {
      name: 'ZPP-home',
      processedAfter: 300,
      renderedAfter: 350,
      shownFor: 1000,
      scrolledFor: 200,
      featureFlags,
    },
    { name: 'ZPP-home', shownFor: 100, scrolledFor: 100, featureFlags },
  ]);
});
