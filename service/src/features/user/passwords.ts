/*
 * Lets a customer choose a new password without signing in. The first route e-mails a link, the
 * second trades its token for the new secret, and the shared map of sent links connects the two.
 */
import * as v from 'valibot';
import { findCustomerByEmail } from '../../accounts';
import { type ApiRequest, email, md5, nonBlank, route } from '../../http';
import { customerForLink, getSentLinks, sendLink } from './links';

function forgotPassword(request: ApiRequest<{ email: string }>) {
  // An unknown address gets the same response, to prevent account enumeration.
  const customer = findCustomerByEmail(request, request.body.email);
  if (customer) sendLink(request, 'password', customer);
}

function updatePassword(request: ApiRequest<{ new_secret: string; token: string }>) {
  const { new_secret, token } = request.body;
  // Throws before the secret changes when the token is unknown, expired or meant for a phone
  // reset.
  customerForLink(request, 'password', token).secret = new_secret;
  // The lookup does not consume the token, so this is what makes the link single-use.
  getSentLinks(request).delete(token);
}

export const passwordRoutes = [
  route(
    'POST api/user/forgot_password',
    { access: 'public', email: true, body: v.object({ email }) },
    forgotPassword,
  ),
  route(
    'POST api/user/forgot_password/update',
    { access: 'public', country: true, body: v.object({ new_secret: md5, token: nonBlank }) },
    updatePassword,
  ),
];
