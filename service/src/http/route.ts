import type { FastifyInstance, FastifyReply } from 'fastify';
import type { GenericSchema } from 'valibot';
import type { Country, Customer, Session } from '../accounts';
import type { Language } from '../language';
import type { State } from '../state';
import type { ErrorFactory } from './errors';
import type { Part } from './multipart';

export const methods = ['GET', 'POST', 'PUT', 'DELETE'] as const;
export type Method = (typeof methods)[number];

/**
 * - public: no token needed
 * - session: a valid token; the second factor may still be pending
 * - customer: fully signed in
 */
export type Access = 'public' | 'session' | 'customer';

export interface RouteOptions<Body, Query> {
  /** Defaults to 'customer' under "api" and to 'public' under "public-api". */
  access?: Access;
  /** Requires the lumtor-country header. */
  country?: boolean;
  /** Requires the lumtor-email header. */
  email?: boolean;
  body?: GenericSchema<unknown, Body>;
  query?: GenericSchema<unknown, Query>;
  /** Expects multipart/form-data, passed to the handler as `parts`. */
  upload?: boolean;
}

export interface ServiceContext {
  state: State;
  /** The clock for dates that customers see. Tests can freeze it. */
  now(): number;
  /** A strictly increasing timestamp, also across resets. */
  nextTimestamp(): number;
}

export interface ApiRequest<Body = unknown, Query = unknown> extends ServiceContext {
  body: Body;
  query: Query;
  params: Record<string, string>;
  parts: Part[];
  language: Language;
  /** The service's own base URL, for links in responses. */
  baseUrl: string;
  /** The lumtor-email header, or ''. */
  email: string;
  /** The lumtor-country header. Reading it throws INVALID_DATA if it is missing. */
  readonly country: Country;
  /** Reading `customer` or `session` throws NOT_AUTHENTICATED if nobody is signed in. */
  readonly customer: Customer;
  readonly session: Session;
  /** Adds the headers that tell the app about a new or changed session. */
  setSessionHeaders(customer: Customer, token?: string): void;
  /** For a status or headers other than the default. */
  reply: FastifyReply;
}

export interface Route {
  method: Method;
  prefix: 'api' | 'public-api';
  path: string;
  options: RouteOptions<unknown, unknown>;
  handler(request: ApiRequest): unknown;
}

/**
 * Declares an API route. The handler returns the JSON response, or nothing for an empty body.
 *
 *     route('POST api/user/login', { body: Login }, (request) => ({ userId }))
 */
export function route<Body, Query = Record<string, unknown>>(
  endpoint: `${Method} ${Route['prefix']}/${string}`,
  options: RouteOptions<Body, Query>,
  handler: (request: ApiRequest<Body, Query>) => unknown,
): Route {
  const [, method, prefix, path] = /^(\w+) ([\w-]+)\/(.*)$/.exec(endpoint) ?? [];
  return { method, prefix, path, options, handler } as Route;
}

/** What a folder under `features/` exports. */
export interface Feature {
  routes: Route[];
  /** From `defineErrors`. An injected fault with one of these codes gets its status. */
  errors?: Record<string, ErrorFactory>;
  /** SVG content for a 120 × 120 view box, by image id. Served under /images. */
  images?: Record<string, string>;
  /** Adds plain Fastify routes outside the API, such as an HTML page or a /_control route. */
  register?(app: FastifyInstance, context: ServiceContext): void;
}
