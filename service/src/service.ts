import Fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { addControl } from './control';
import * as featuresByName from './features';
import {
  ApiError,
  commonErrors,
  type ErrorFactory,
  type Feature,
  type ServiceContext,
} from './http';
import { enableCompression } from './http/compression';
import { enableCors } from './http/cors';
import { handleRequest } from './http/handleRequest';
import { Upload } from './http/multipart';
import { sendWebApp } from './http/webApp';
import { imageRoutes } from './images/routes';

export interface ServiceOptions {
  /** The clock for dates that customers see. Tests can freeze it. */
  now?: () => number;
  /** A web export to serve from the same origin. */
  web?: string;
}

const features: Feature[] = Object.values(featuresByName);

const errors: Record<string, ErrorFactory> = Object.assign(
  {},
  commonErrors,
  ...features.map((feature) => feature.errors),
);

/** Every code that an error response can carry. */
export const errorCodes = Object.keys(errors);

/** These paths never fall back to the web app. */
const servicePath = /^\/(?:api|public-api|images|analytics|_control)\b/;

function addBodyParsers(app: FastifyInstance): void {
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, text, done) => {
    // A request without a body may still have a content type.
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

function toApiError(error: Error & { statusCode?: number }): ApiError {
  if (error instanceof ApiError) return error;
  // Fastify's own errors, such as malformed JSON, have a status code.
  return error.statusCode
    ? new ApiError('INVALID_DATA', error.statusCode, error.message)
    : commonErrors.SERVER_FAILURE(error.message);
}

export function createService({ now = Date.now, web }: ServiceOptions = {}) {
  const app = Fastify({ forceCloseConnections: true });
  let lastTimestamp = 0;
  const context: ServiceContext = {
    state: new Map(),
    now,
    nextTimestamp() {
      lastTimestamp = Math.max(Date.now(), lastTimestamp + 1);
      return lastTimestamp;
    },
  };

  addBodyParsers(app);
  enableCors(app);
  const control = addControl(app, context, errors);
  enableCompression(app);

  app.setErrorHandler((error: Error, _request, reply) => {
    const { status, body } = toApiError(error);
    return reply.code(status).send(body);
  });
  app.setNotFoundHandler(async ({ method, url }, reply) => {
    const isWebApp = web !== undefined && method === 'GET' && !servicePath.test(url);
    const sent = isWebApp && (await sendWebApp(web, url, reply));
    if (sent) return sent;
    throw commonErrors.NOT_FOUND('No such route');
  });

  imageRoutes(app, context, Object.assign({}, ...features.map(({ images }) => images)));
  for (const feature of features) {
    feature.register?.(app, context);
    for (const route of feature.routes) {
      app.route({
        method: route.method,
        url: `/${route.prefix}/:version/${route.path}`,
        handler: (request, reply) => handleRequest(context, route, request, reply),
      });
    }
  }
  return { app, control, state: context.state };
}
