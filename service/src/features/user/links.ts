/*
 * Issues links by e-mail and turns their tokens back into customers. Sending stores the purpose,
 * customer and time under the token. The lookup checks these but leaves the entry in place, so the
 * caller has to delete it once the link has served its purpose.
 */
import { type Customer, findCustomer } from '../../accounts';
import type { ServiceContext } from '../../http';
import { defineState } from '../../state';
import { emailLink, sendMessage } from '../inbox';
import { userErrors } from './errors';

const purposes = {
  password: { path: 'update-password', text: 'Choose a new password' },
  phone: { path: 'reset-phone-number', text: 'Set your new phone number' },
} as const;
type Purpose = keyof typeof purposes;

const linkLifetimeMs = 60 * 60_000;

/** Single-use links that were sent by e-mail, by token. */
export const getSentLinks = defineState(
  () => new Map<string, { purpose: Purpose; customerId: string; sentAt: number }>(),
);

/** The token is predictable on purpose, so that tests and sample launches can name it. */
export function sendLink(context: ServiceContext, purpose: Purpose, customer: Customer): void {
  // There is one token per purpose and customer, so a second link replaces the stored entry and
  // its hour starts again.
  const token = `${purpose}-${customer.id}`;
  const { path, text } = purposes[purpose];
  getSentLinks(context).set(token, { purpose, customerId: customer.id, sentAt: context.now() });
  const link = emailLink(path, token, customer.country);
  sendMessage(context, { channel: 'EMAIL', to: customer.email, text, link });
}

export function customerForLink(context: ServiceContext, purpose: Purpose, token: string) {
  const link = getSentLinks(context).get(token);
  const customer = findCustomer(context, link?.customerId);
  // An unknown token, a link for another purpose and an expired one give the same error. A link
  // still works at exactly one hour.
  if (!customer || link?.purpose !== purpose || context.now() > link.sentAt + linkLifetimeMs) {
    throw userErrors.INVALID_TOKEN('This link has expired');
  }
  return customer;
}
