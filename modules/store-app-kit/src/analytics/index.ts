export { AnalyticsHelper, type PerformanceSubject } from './AnalyticsHelper';
export type { AnalyticsRecord } from './AnalyticsRecord';
export { SchemaUrl } from './SchemaUrl';
export { StructuredEventAction, StructuredEventCategory } from './structuredEvents';
export { TabContext } from './TabContext';
