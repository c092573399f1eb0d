/*
 * Lets a customer set a new password through a link. Asking for one records a link in the state,
 * and the update finds the customer by its token, stores the new secret and removes the link. Each
 * link carries a purpose, so links for different uses can share one map.
 */
import { errorCodes } from '../errorCodes';
import { call, type Incoming } from '../http/call';
import { Refusal } from '../http/refusal';
import { digest, email, record, text } from '../http/shape';
import type { SentLink, State } from '../state';
import { customerWithEmail } from './user';

/** "Sends" a link by e-mail. Its token can be guessed on purpose: nobody reads that e-mail. */
export function sendLink(state: State, purpose: SentLink['purpose'], customerId: string): void {
  // The key is also the token, such as "password-customer-5". A repeated request overwrites the
  // entry, so there is at most one link per purpose and customer.
  state.sentLinks.set(`${purpose}-${customerId}`, { purpose, customerId });
}

export function customerOfLink(state: State, purpose: SentLink['purpose'], token: string) {
  const link = state.sentLinks.get(token);
  const customer = state.customers.find(({ id }) => id === link?.customerId);
  // An unknown token, a customer who has since been removed and a link for another purpose all get
  // the same refusal.
  if (!customer || link?.purpose !== purpose) {
    throw new Refusal(errorCodes.invalidToken, 'This link has expired');
  }
  return customer;
}

function forgotPassword({ state, body }: Incoming<{ email: string }>) {
  // An unknown address gets the same answer, so that nobody learns who has an account.
  const customer = customerWithEmail(state, body.email);
  if (customer) sendLink(state, 'password', customer.id);
}

function updatePassword({ state, body }: Incoming<{ new_secret: string; token: string }>) {
  customerOfLink(state, 'password', body.token).secret = body.new_secret;
  // Makes the token work once.
  state.sentLinks.delete(body.token);
}

export const passwordCalls = [
  call(
    'POST api/user/forgot_password',
    { access: 'anyone', email: true, body: record({ email }) },
    forgotPassword,
  ),
  call(
    'POST api/user/forgot_password/update',
    { access: 'anyone', country: true, body: record({ new_secret: digest, token: text }) },
    updatePassword,
  ),
];
