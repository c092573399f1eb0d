export { ErrorMonitoring } from './ErrorMonitoring';
export type { MonitoringTool, ViewReport } from './MonitoringTool';
export { reportError } from './reportError';
export { ViewTransactionTracking } from './ViewTransactionTracking';
