export { ErrorMonitoring } from './ErrorMonitoring';
export type { MonitoringTool, ViewReport } from './MonitoringTool';
export { ViewTransactionTracking } from './ViewTransactionTracking';
