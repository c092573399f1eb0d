import type { FastifyInstance } from 'fastify';

export interface Received {
  method: string;
  /** See `apiPath`. */
  path: string;
  url: string;
  headers: Record<string, string | string[] | undefined>;
  query: unknown;
  body: unknown;
}

/** The part after the API version ("user/login"), or the full path outside the API. */
export function apiPath(url: string): string {
  const path = url.split('?')[0] ?? '';
  return /^\/(?:public-)?api\/[^/]+\/(.+)$/.exec(path)?.[1] ?? path;
}

/** Records every request except those to /_control. */
export function logRequests(app: FastifyInstance) {
  let received: Received[] = [];
  app.addHook('preHandler', async ({ method, url, headers, query, body }) => {
    if (url.startsWith('/_control')) return;
    received.push({ method, path: apiPath(url), url, headers, query, body });
  });
  return {
    all: () => received,
    clear() {
      received = [];
    },
  };
}
