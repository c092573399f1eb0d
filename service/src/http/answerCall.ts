import type { FastifyReply, FastifyRequest } from 'fastify';
import { type Country, type Customer, countries } from '../data/customers';
import { languageOf } from '../data/language';
import { errorCodes } from '../errorCodes';
import type { Session, State } from '../state';
import type { Access, Call, Incoming } from './call';
import { Upload } from './multipart';
import { invalidData, Refusal } from './refusal';
import { checked, isRecord, misspelledKey } from './shape';

interface Surroundings {
  state: State;
  now(): number;
  stamp(): number;
}

function headerOf(request: FastifyRequest, name: string): string | undefined {
  const value = request.headers[name];
  return typeof value === 'string' && value !== '' ? value : undefined;
}

/** What the app sets on every call; its absence is a fault of the app. */
function checkDeviceHeaders(request: FastifyRequest): void {
  if (!/^[^;\s]+;\S+-\S+$/.test(headerOf(request, 'x-lumtor-agent') ?? '')) {
    throw invalidData(['x-lumtor-agent'], 'The header must read "clientId;appVersion-appBuild"');
  }
  if (!headerOf(request, 'x-lumtor-did')) throw invalidData(['x-lumtor-did']);
}

function checkAccess(access: Access, session: Session | undefined): void {
  if (access === 'anyone') return;
  if (!session) throw new Refusal(errorCodes.notAuthenticated, 'Sign in first');
  if (access === 'customer' && !session.verified) {
    throw new Refusal(
      errorCodes.twoFactorAuthenticationRequired,
      'Give the code of the second factor first',
    );
  }
}

function checkSpelling(request: FastifyRequest): void {
  const misspelled = misspelledKey(request.body) ?? misspelledKey(request.query);
  if (misspelled !== undefined) {
    throw invalidData([misspelled], `Keys arrive in snake_case, "${misspelled}" does not`);
  }
}

function countryOf(request: FastifyRequest): Country {
  const header = headerOf(request, 'lumtor-country');
  const country = countries.find((known) => known === header);
  if (!country) throw invalidData(['lumtor-country']);
  return country;
}

function openTopics({ consentDecisions }: Customer): string {
  return 'MISC_COMMERCIAL_EMAILS' in consentDecisions ? '' : 'MISC_COMMERCIAL_EMAILS';
}

/** Checks a request by the rules of its call, lets the call answer, and sends what it says. */
export async function answerCall(
  { state, now, stamp }: Surroundings,
  { area, rules, answer }: Call,
  request: FastifyRequest,
  reply: FastifyReply,
): Promise<FastifyReply> {
  checkDeviceHeaders(request);
  const session = state.sessions.get(headerOf(request, 'x-lumtor-auth') ?? '');
  const customer = state.customers.find(({ id }) => id === session?.customerId);
  checkAccess(rules.access ?? (area === 'api' ? 'customer' : 'anyone'), customer && session);
  const email = headerOf(request, 'lumtor-email');
  if (rules.email && !email) throw invalidData(['lumtor-email']);
  if (rules.country) countryOf(request);
  const parts = rules.upload && request.body instanceof Upload ? request.body.parts : [];
  if (!rules.upload) checkSpelling(request);
  if (rules.query) checked(request.query, rules.query);
  if (rules.body) checked(request.body, rules.body);

  const incoming: Incoming = {
    state,
    now,
    stamp,
    parts,
    body: request.body,
    query: isRecord(request.query) ? request.query : {},
    params: request.params as Record<string, string>,
    language: languageOf(request.headers['accept-language']),
    email: email ?? '',
    get country() {
      return countryOf(request);
    },
    get customer() {
      if (!customer) throw new Refusal(errorCodes.notAuthenticated, 'Sign in first');
      return customer;
    },
    get session() {
      if (!session) throw new Refusal(errorCodes.notAuthenticated, 'Sign in first');
      return session;
    },
    announceSession(owner, token) {
      reply.headers({
        'lumtor-base-url': `${request.protocol}://${request.host}`,
        'lumtor-country': owner.country,
        'lumtor-meta-info': 'local',
        'lumtor-open-consent-topics': openTopics(owner),
      });
      if (token) reply.header('x-lumtor-auth', token);
    },
  };
  const result = await answer(incoming);
  // A call that says nothing answers with an empty body.
  return result === undefined ? reply.code(200).send() : reply.send(result);
}
