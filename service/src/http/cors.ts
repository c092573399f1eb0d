import type { FastifyInstance } from 'fastify';

const requestHeaders = [
  'accept-language',
  'content-type',
  'lumtor-country',
  'lumtor-email',
  'x-lumtor-agent',
  'x-lumtor-auth',
  'x-lumtor-did',
  'x-vault-environment',
  'x-vault-id',
];

/** Browsers hide all other response headers from the app. */
const responseHeaders = [
  'lumtor-base-url',
  'lumtor-country',
  'lumtor-meta-info',
  'lumtor-open-consent-topics',
  'x-lumtor-auth',
];

/** With any port. Other websites must not read the service of a developer who visits them. */
const localOrigin = /^https?:\/\/(?:localhost|127(?:\.\d{1,3}){3}|\[::1\])(?::\d+)?$/;

/** Lets the app call the service from another local origin, such as Metro's. */
export function enableCors(app: FastifyInstance): void {
  app.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    if (!origin) return;
    reply.header('vary', 'origin');
    if (!localOrigin.test(origin)) return;
    // The analytics tracker sends credentials, which rules out "*".
    reply.header('access-control-allow-origin', origin);
    reply.header('access-control-allow-credentials', 'true');
    reply.header('access-control-expose-headers', responseHeaders.join(', '));
    if (request.method === 'OPTIONS') {
      return reply
        .header('access-control-allow-methods', 'GET, POST, PUT, DELETE')
        .header('access-control-allow-headers', requestHeaders.join(', '))
        .header('access-control-max-age', '600')
        .code(204)
        .send();
    }
  });
}
