import { createHash } from 'node:crypto';
import { addressSpecifications } from './data/addressSpecifications';
import { type Customer, customers } from './data/customers';

export interface Session {
  customerId: string;
  /** False until the second factor was given. */
  verified: boolean;
}

/** A link that was sent by e-mail; its token works once. */
export interface SentLink {
  purpose: 'password' | 'phone';
  customerId: string;
}

export interface CartUnit {
  quantity: number;
  contexts: { quantity: number; details: unknown[] }[];
}

export interface Picture {
  type: string;
  data: Buffer;
}

/** Everything that calls can change. */
export interface State {
  customers: Customer[];
  /** Only ever counted up: the id of a deleted account is not given again. */
  registrations: number;
  sessions: Map<string, Session>;
  /** Failed sign-ins since the last good one, by e-mail address. */
  failedLogins: Map<string, number>;
  /** Verification codes asked for since the last good one, by whom they go to. */
  codesSent: Map<string, number>;
  sentLinks: Map<string, SentLink>;
  carts: Map<string, Map<string, CartUnit>>;
  /** By address id. */
  addressSpecifications: Map<string, unknown>;
  favourites: Map<string, Set<string>>;
  /** Pictures that customers sent, by image id. */
  pictures: Map<string, Picture>;
}

/** The form in which passwords travel and are kept. */
export function secretOf(password: string): string {
  return createHash('md5').update(password).digest('hex');
}

export function createState(): State {
  return {
    customers: customers.map(({ password, ...customer }) => ({
      ...structuredClone(customer),
      secret: secretOf(password),
    })),
    registrations: 0,
    sessions: new Map(),
    failedLogins: new Map(),
    codesSent: new Map(),
    sentLinks: new Map(),
    carts: new Map(),
    addressSpecifications: new Map(Object.entries(structuredClone(addressSpecifications))),
    favourites: new Map(),
    pictures: new Map(),
  };
}

/** Tokens are counted, not drawn: the same steps after a reset give the same tokens. */
export function openSession(state: State, customer: Customer, verified = true): string {
  const token = `${customer.id}-session-${state.sessions.size + 1}`;
  state.sessions.set(token, { customerId: customer.id, verified });
  return token;
}

export function countUp(counts: Map<string, number>, key: string): number {
  const next = (counts.get(key) ?? 0) + 1;
  counts.set(key, next);
  return next;
}
