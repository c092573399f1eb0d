import type { FastifyInstance } from 'fastify';
import { isRecord } from '../http';
import type { Received } from './requestLog';

function decode(encoded: unknown): unknown {
  return typeof encoded === 'string'
    ? JSON.parse(Buffer.from(encoded, 'base64url').toString())
    : undefined;
}

/** Snowplow events in order of arrival, with their base64 fields decoded. */
export function trackedEvents(received: Received[]): Record<string, unknown>[] {
  return received
    .filter(({ path }) => path.startsWith('/analytics'))
    .flatMap(({ body }) => (isRecord(body) && Array.isArray(body.data) ? body.data : []))
    .filter(isRecord)
    .map(({ ue_px, cx, ...event }) => ({
      ...event,
      ...(ue_px !== undefined && { ue_pr: decode(ue_px) }),
      ...(cx !== undefined && { co: decode(cx) }),
    }));
}

/** The Snowplow collector. It only acknowledges: the events are read from the request log. */
export function analyticsRoutes(app: FastifyInstance): void {
  app.post('/analytics', async () => 'ok');
  app.post('/analytics/*', async () => 'ok');
}
