export { ErrorMonitoring } from './ErrorMonitoring';
export { reportError } from './reportError';
export { ViewTransactionTracking } from './ViewTransactionTracking';
