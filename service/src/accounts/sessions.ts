import { createHash } from 'node:crypto';
import { defineState, type HasState } from '../state';
import { type Customer, customers } from './customers';

export interface Session {
  customerId: string;
  /** False until the second factor has been verified. */
  verified: boolean;
}

/** The app sends passwords as MD5 hashes, and the service stores them that way. */
export function hashPassword(password: string): string {
  return createHash('md5').update(password).digest('hex');
}

export const getAccounts = defineState(() => ({
  customers: customers.map(
    ({ note, password, ...customer }): Customer => ({
      ...structuredClone(customer),
      secret: hashPassword(password),
    }),
  ),
  /** By token. */
  sessions: new Map<string, Session>(),
}));

export function findCustomer(owner: HasState, id: string | undefined): Customer | undefined {
  return getAccounts(owner).customers.find((customer) => customer.id === id);
}

export function findCustomerByEmail(owner: HasState, email: string): Customer | undefined {
  const normalized = email.trim().toLowerCase();
  return getAccounts(owner).customers.find((known) => known.email.toLowerCase() === normalized);
}

/** Returns the token. Tokens are sequential, so the same steps after a reset yield the same ones. */
export function openSession(owner: HasState, customer: Customer, verified = true): string {
  const { sessions } = getAccounts(owner);
  const token = `${customer.id}-session-${sessions.size + 1}`;
  sessions.set(token, { customerId: customer.id, verified });
  return token;
}
