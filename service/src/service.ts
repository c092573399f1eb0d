import Fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { calls } from './calls';
import { analyticsRoutes } from './control/analytics';
import { Control } from './control/control';
import { obeyFaults } from './control/faults';
import { controlRoutes } from './control/routes';
import { errorCodes } from './errorCodes';
import { answerCall } from './http/answerCall';
import { allowOtherOrigins } from './http/crossOrigin';
import { Upload } from './http/multipart';
import { Refusal } from './http/refusal';
import { sendWebApp } from './http/webApp';
import { pictureRoutes } from './pictures/routes';
import { createState, type State } from './state';

export interface ServiceOptions {
  /** The clock for dates that customers see; tests can hold it still. */
  now?: () => number;
  /** Folder of an exported web app, to be served from the same address. */
  web?: string;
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

/** What belongs to the service itself, whatever the web app's folder holds. */
const ownAddress = /^\/(?:api|public-api|images|analytics|_control)\b/;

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
      new Upload(request.headers['content-type'] ?? '', content),
  );
}

export function createService({ now = Date.now, web }: ServiceOptions = {}): Service {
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
  app.setNotFoundHandler(async ({ method, url }, reply) => {
    const isPage = web !== undefined && method === 'GET' && !ownAddress.test(url);
    const sent = isPage && (await sendWebApp(web, url, reply));
    if (sent) return sent;
    throw new Refusal(errorCodes.notFound, 'There is nothing at this address');
  });

  controlRoutes(service);
  analyticsRoutes(app);
  pictureRoutes(app, () => service.state);
  for (const entry of calls) {
    app.route({
      method: entry.method,
      url: `/${entry.area}/:version/${entry.path}`,
      handler: (request, reply) => answerCall(service, entry, request, reply),
    });
  }
  return service;
}
