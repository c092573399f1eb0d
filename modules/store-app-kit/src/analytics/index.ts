export { AnalyticsHelper, type PerformanceSubject } from './AnalyticsHelper';
export {
  type AnalyticsRecord,
  SchemaUrl,
  StructuredEventAction,
  StructuredEventCategory,
  TabContext,
} from './events';
