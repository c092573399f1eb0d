import { findCustomer } from '../../accounts';
import { defineState, type HasState } from '../../state';
import { userErrors } from './errors';

type Purpose = 'password' | 'phone';

/** Single-use links that were "sent" by e-mail, by token. */
export const getSentLinks = defineState(
  () => new Map<string, { purpose: Purpose; customerId: string }>(),
);

/** The token is predictable on purpose, since no e-mail is really sent. */
export function sendLink(owner: HasState, purpose: Purpose, customerId: string): void {
  getSentLinks(owner).set(`${purpose}-${customerId}`, { purpose, customerId });
}

export function customerForLink(owner: HasState, purpose: Purpose, token: string) {
  const link = getSentLinks(owner).get(token);
  const customer = findCustomer(owner, link?.customerId);
  if (!customer || link?.purpose !== purpose) {
    throw userErrors.INVALID_TOKEN('This link has expired');
  }
  return customer;
}
