import { type Customer, customers } from './data/customers';

export interface Session {
  customerId: string;
  /** False until the second factor was given. */
  verified: boolean;
}

export interface CartUnit {
  quantity: number;
  contexts: { quantity: number; details: unknown[] }[];
}

export interface StoredFile {
  id: string;
  path: string;
  name: string;
  filename?: string;
  type: string;
  data: Buffer;
}

/** Everything that calls can change. */
export interface State {
  customers: Customer[];
  sessions: Map<string, Session>;
  /** Failed sign-ins since the last good one, by e-mail address. */
  failedLogins: Map<string, number>;
  /** Verification codes asked for since the last good one, by whom they go to. */
  codesSent: Map<string, number>;
  phoneResets: Map<string, number>;
  carts: Map<string, Map<string, CartUnit>>;
  addressSpecifications: Map<string, unknown>;
  favourites: Map<string, Set<string>>;
  files: StoredFile[];
}

export function createState(): State {
  return {
    customers: structuredClone([...customers]),
    sessions: new Map(),
    failedLogins: new Map(),
    codesSent: new Map(),
    phoneResets: new Map(),
    carts: new Map(),
    addressSpecifications: new Map(),
    favourites: new Map(),
    files: [],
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
