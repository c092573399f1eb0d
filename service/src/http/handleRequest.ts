import type { FastifyReply, FastifyRequest } from 'fastify';
import {
  type Country,
  type Customer,
  countries,
  findCustomer,
  getAccounts,
  type Session,
} from '../accounts';
import { parseLanguage } from '../language';
import { commonErrors, invalidData } from './errors';
import { findCamelCaseKey } from './json';
import { Upload } from './multipart';
import type { Access, Route, ServiceContext } from './route';
import { validate } from './schemas';

const notAuthenticated = () => commonErrors.NOT_AUTHENTICATED('Sign in first');

function getHeader(request: FastifyRequest, name: string): string | undefined {
  const value = request.headers[name];
  return typeof value === 'string' && value !== '' ? value : undefined;
}

/** The app sends these with every request, so a missing one is a bug in the app. */
function checkDeviceHeaders(request: FastifyRequest): void {
  if (!/^[^;\s]+;\S+-\S+$/.test(getHeader(request, 'x-lumtor-agent') ?? '')) {
    throw invalidData(['x-lumtor-agent'], 'Expected "clientId;appVersion-appBuild"');
  }
  if (!getHeader(request, 'x-lumtor-did')) throw invalidData(['x-lumtor-did']);
}

function checkAccess(access: Access, session: Session | undefined): void {
  if (access === 'public') return;
  if (!session) throw notAuthenticated();
  if (access === 'customer' && !session.verified) {
    throw commonErrors.TWO_FACTOR_AUTHENTICATION_REQUIRED('Verify the second factor first');
  }
}

function checkSnakeCase(request: FastifyRequest): void {
  const key = findCamelCaseKey(request.body) ?? findCamelCaseKey(request.query);
  if (key !== undefined) throw invalidData([key], `Keys must be snake_case, got "${key}"`);
}

function getCountry(request: FastifyRequest): Country {
  const header = getHeader(request, 'lumtor-country');
  const country = countries.find((known) => known === header);
  if (!country) throw invalidData(['lumtor-country']);
  return country;
}

function openConsentTopics({ consentDecisions }: Customer): string {
  return 'MISC_COMMERCIAL_EMAILS' in consentDecisions ? '' : 'MISC_COMMERCIAL_EMAILS';
}

/** Validates a request against the route's options, runs the handler and sends the response. */
export async function handleRequest(
  context: ServiceContext,
  { prefix, options, handler }: Route,
  request: FastifyRequest,
  reply: FastifyReply,
): Promise<FastifyReply> {
  // Otherwise browsers show old responses, such as a cart, when the customer goes back or forward.
  reply.header('cache-control', 'no-store');
  checkDeviceHeaders(request);
  const session = getAccounts(context).sessions.get(getHeader(request, 'x-lumtor-auth') ?? '');
  const customer = findCustomer(context, session?.customerId);
  checkAccess(options.access ?? (prefix === 'api' ? 'customer' : 'public'), customer && session);

  const email = getHeader(request, 'lumtor-email');
  if (options.email && !email) throw invalidData(['lumtor-email']);
  if (options.country) getCountry(request);
  if (!options.upload) checkSnakeCase(request);

  const baseUrl = `${request.protocol}://${request.host}`;
  const response = await handler({
    // No spread here: Babel compiles it to Object.assign, which would run the getters below.
    state: context.state,
    now: context.now,
    nextTimestamp: context.nextTimestamp,
    query: options.query ? validate(options.query, request.query) : request.query,
    body: options.body ? validate(options.body, request.body) : request.body,
    params: request.params as Record<string, string>,
    parts: options.upload && request.body instanceof Upload ? request.body.parts : [],
    language: parseLanguage(request.headers['accept-language']),
    baseUrl,
    email: email ?? '',
    reply,
    get country() {
      return getCountry(request);
    },
    get customer() {
      if (!customer) throw notAuthenticated();
      return customer;
    },
    get session() {
      if (!session) throw notAuthenticated();
      return session;
    },
    setSessionHeaders(owner, token) {
      reply.headers({
        'lumtor-base-url': baseUrl,
        'lumtor-meta-info': 'local',
        'lumtor-open-consent-topics': openConsentTopics(owner),
      });
      if (!token) return;
      reply.header('x-lumtor-auth', token);
      // The host sets its language by the country. That should happen only with a new session,
      // and not halfway through a login in English, which is no country's language.
      const isEnglish = parseLanguage(request.headers['accept-language']) === 'en';
      const awaitsSecondFactor = !getAccounts(context).sessions.get(token)?.verified;
      if (!(isEnglish && awaitsSecondFactor)) reply.header('lumtor-country', owner.country);
    },
  });
  return reply.send(response);
}
