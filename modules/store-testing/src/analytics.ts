import { request } from 'node:http';
import { type AnalyticsRecord, SchemaUrl } from 'lumtor-store-app-kit';
import { isRecord } from 'lumtor-store-core';
import type { TestService } from './startTestService';

interface ReportedEvent {
  /** A screen view's name, a structured event's fields as an array, or a self-describing event. */
  event: unknown;
  userId: unknown;
  appId: unknown;
  /** The app's contexts, without those that Snowplow adds. */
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

/** The analytics events that the local service received. */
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

const send = async (event: Request): Promise<Response> => {
  const { headers, method, url } = event;
  const body = await event.text();
  return new Promise((resolve, reject) => {
    const outgoing = request(url, { headers: Object.fromEntries(headers), method }, (response) => {
      response.resume();
      response.on('end', () => resolve(new Response('', { status: response.statusCode })));
    });
    outgoing.on('error', reject);
    outgoing.end(body);
  });
};

/** Lets analytics reach the local service: jest-expo's `fetch` sends nothing. */
export const sendEventsFromNode = (): void => {
  globalThis.fetch = (event) => send(event as Request);
};
