import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import { isRecord } from 'lumtor-store-core';
import type { TestService } from './startTestService';

interface ReportedEvent {
  /** Of a screen view its name, of a structured event its fields in their order. */
  event: unknown;
  userId: unknown;
  appId: unknown;
  /** Those of the app; the tracker adds some of its own. */
  contexts: AnalyticsRecord[];
}

const screenView = 'iglu:com.snowplowanalytics.mobile/screen_view/jsonschema/1-0-0';
const ownSchemas: readonly string[] = Object.values(SchemaUrl);

const dataOf = (value: unknown): unknown => (isRecord(value) ? value.data : undefined);

const isOwn = (context: unknown): context is AnalyticsRecord =>
  isRecord(context) && typeof context.schema === 'string' && ownSchemas.includes(context.schema);

const eventOf = ({ se_ca, se_ac, se_la, se_pr, se_va, ue_pr }: Record<string, unknown>) => {
  const event = dataOf(ue_pr);
  if (!isRecord(event)) return [se_ca, se_ac, se_la, se_pr, se_va];
  return event.schema === screenView && isRecord(event.data) ? event.data.name : event;
};

/** What the service's collector got, without the tracker's own additions. */
export const reportedEvents = (service: Pick<TestService, 'tracked'>): ReportedEvent[] =>
  service.tracked().map(({ aid, co, uid, ...fields }) => {
    const contexts = dataOf(co);
    return {
      event: eventOf(fields),
      userId: uid,
      appId: aid,
      contexts: Array.isArray(contexts) ? contexts.filter(isOwn) : [],
    };
  });
