/*
 * Serves the same fixed contact details on two paths, one under `api` and one under `public-api`.
 */
import { type Feature, route } from '../../http';

const contactDetails = {
  email: 'help@example.com',
  phone: '+31201234567',
  whatsapp: '+31612340000',
};

export const supportFeature: Feature = {
  routes: [
    route('GET api/cs-contact-info', {}, () => ({ contactDetails })),
    route('GET public-api/cs-contact-info', {}, () => ({ contactDetails })),
  ],
};
