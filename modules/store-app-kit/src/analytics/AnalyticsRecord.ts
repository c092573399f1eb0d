/** An event, or a context that rides along with one. */
export interface AnalyticsRecord {
  /** One of `SchemaUrl`. */
  schema: string;
  data: Record<string, unknown>;
}
