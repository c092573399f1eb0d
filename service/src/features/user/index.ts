/*
 * Joins the account, password and verification routes into one feature and adds a control route
 * that sends a link. That route uses the same `sendLink` as the customer's own requests, so its
 * links are redeemed in the same way.
 */
import * as v from 'valibot';
import { findCustomerByEmail } from '../../accounts';
import { type Feature, invalidData, nonBlank, validate } from '../../http';
import { accountRoutes } from './account';
import { userErrors } from './errors';
import { sendLink } from './links';
import { passwordRoutes } from './passwords';
import { verificationRoutes } from './verification';

export { userErrors };

/**
 * Both purposes must be keys of the `purposes` table in the link code, because the validated value
 * goes straight to `sendLink`.
 */
const LinkRequest = v.object({ purpose: v.picklist(['password', 'phone']), email: nonBlank });

export const userFeature: Feature = {
  routes: [...accountRoutes, ...passwordRoutes, ...verificationRoutes],
  errors: userErrors,
  register(app, context) {
    // Sends a reset link without the screens that ask for it.
    app.post('/_control/links', async ({ body }) => {
      const { email, purpose } = validate(LinkRequest, body);
      const customer = findCustomerByEmail(context, email);
      if (!customer) throw invalidData(['email'], 'No such customer');
      sendLink(context, purpose, customer);
      return {};
    });
  },
};
