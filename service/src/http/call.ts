import type { Country, Customer } from '../data/customers';
import type { Language } from '../data/language';
import type { Session, State } from '../state';
import type { Part } from './multipart';
import type { Kind } from './shape';

/**
 * - anyone: the token does not matter
 * - session: signed in, the second factor may still be missing
 * - customer: signed in for good
 */
export type Access = 'anyone' | 'session' | 'customer';

export interface Rules<B> {
  /** When left out: a customer under "api", anyone under "public-api". */
  access?: Access;
  /** Headers that this call needs beside those that every call carries. */
  country?: boolean;
  email?: boolean;
  body?: Kind<B>;
  query?: Kind<unknown>;
  upload?: boolean;
}

export interface Incoming<B = unknown> {
  state: State;
  body: B;
  query: Record<string, unknown>;
  params: Record<string, string>;
  parts: Part[];
  language: Language;
  /** From the header; refused when missing where the call's rules ask for it. */
  country: Country;
  email: string;
  /** Refuses when nobody is signed in. */
  readonly customer: Customer;
  readonly session: Session;
  /** Tells the client of a new or changed session, in the headers of the answer. */
  announceSession(customer: Customer, token?: string): void;
  now(): number;
  /** A stamp that is larger than all before it. */
  stamp(): number;
}

export interface Call {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  area: 'api' | 'public-api';
  path: string;
  rules: Rules<unknown>;
  answer(incoming: Incoming): unknown;
}

/** One row of a family's table: `call('POST api/user/login', { … }, (incoming) => answer)`. */
export function call<B>(
  address: `${Call['method']} ${Call['area']}/${string}`,
  rules: Rules<B>,
  answer: (incoming: Incoming<B>) => unknown,
): Call {
  const [, method, area, path] = /^(\w+) ([\w-]+)\/(.*)$/.exec(address) ?? [];
  return { method, area, path, rules, answer } as Call;
}
