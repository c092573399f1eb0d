import Fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { cartCalls } from './calls/cart';
import { userCalls } from './calls/user';
import { Control } from './control/control';
import { obeyFaults } from './control/faults';
import { controlRoutes } from './control/routes';
import { errorCodes } from './errorCodes';
import { answerCall } from './http/answerCall';
import type { Call } from './http/call';
import { allowOtherOrigins } from './http/crossOrigin';
import { readParts } from './http/multipart';
import { Refusal } from './http/refusal';
import { createState, type State } from './state';

const calls: Call[] = [...userCalls, ...cartCalls];

export interface ServiceOptions {
  /** The clock for dates that customers see; tests can hold it still. */
  now?: () => number;
}

export interface Service {
  app: FastifyInstance;
  state: State;
  control: Control;
  now(): number;
  stamp(): number;
  /** Back to the state of a fresh start. */
  reset(): void;
}

/** "user/login" of an API call; the whole path of anything else. */
export function pathOf(url: string): string {
  const path = url.split('?')[0] ?? '';
  return /^\/(?:public-)?api\/[^/]+\/(.+)$/.exec(path)?.[1] ?? path;
}

function keepRequests(app: FastifyInstance, control: Control): void {
  const keep = (request: FastifyRequest) => {
    if (request.url.startsWith('/_control')) return;
    const { method, url, headers, query, body } = request;
    control.received.push({ method, path: pathOf(url), url, headers, query, body });
  };
  app.addHook('preHandler', async (request) => keep(request));
}

function readBodies(app: FastifyInstance): void {
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, text, done) => {
    // Calls without a body may name a content type all the same.
    if (text === '') done(null, undefined);
    else parseJson(request, text as string, done);
  });
  app.addContentTypeParser(
    'multipart/form-data',
    { parseAs: 'buffer', bodyLimit: 20_000_000 },
    async (request: FastifyRequest, content: Buffer) =>
      readParts(request.headers['content-type'] ?? '', content),
  );
}

export function createService({ now = Date.now }: ServiceOptions = {}): Service {
  const app = Fastify({ forceCloseConnections: true });
  const control = new Control();
  let lastStamp = 0;
  const service: Service = {
    app,
    control,
    state: createState(),
    now,
    stamp() {
      lastStamp = Math.max(Date.now(), lastStamp + 1);
      return lastStamp;
    },
    reset() {
      service.state = createState();
      control.reset();
    },
  };

  readBodies(app);
  allowOtherOrigins(app);
  keepRequests(app, control);
  obeyFaults(app, control, pathOf);
  app.setErrorHandler((error: Error & { statusCode?: number }, _request, reply) => {
    const refusal =
      error instanceof Refusal
        ? error
        : new Refusal(
            error.statusCode ? errorCodes.invalidData : errorCodes.serverFailure,
            error.message,
            {},
            error.statusCode,
          );
    return reply.code(refusal.status).send(refusal.body);
  });
  app.setNotFoundHandler(() => {
    throw new Refusal(errorCodes.notFound, 'There is nothing at this address');
  });

  controlRoutes(service);
  for (const entry of calls) {
    app.route({
      method: entry.method,
      url: `/${entry.area}/:version/${entry.path}`,
      handler: (request, reply) => answerCall(service, entry, request, reply),
    });
  }
  return service;
}
