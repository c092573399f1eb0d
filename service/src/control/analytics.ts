import type { FastifyInstance } from 'fastify';
import { isRecord } from '../http/shape';
import type { Received } from './control';

function decoded(encoded: unknown): unknown {
  return typeof encoded === 'string'
    ? JSON.parse(Buffer.from(encoded, 'base64url').toString())
    : undefined;
}

/** The trackers' events in the order of arrival, with their encoded parts made readable. */
export function trackedEvents(received: Received[]): Record<string, unknown>[] {
  return received
    .filter(({ path }) => path.startsWith('/analytics'))
    .flatMap(({ body }) => (isRecord(body) && Array.isArray(body.data) ? body.data : []))
    .filter(isRecord)
    .map(({ ue_px, cx, ...event }) => ({
      ...event,
      ...(ue_px !== undefined && { ue_pr: decoded(ue_px) }),
      ...(cx !== undefined && { co: decoded(cx) }),
    }));
}

/** The collector only says yes; the requests are kept with all others. */
export function analyticsRoutes(app: FastifyInstance): void {
  app.post('/analytics', async () => 'ok');
  app.post('/analytics/*', async () => 'ok');
}
