/*
 * Answers the signed-in and the public path with the same fixed contact details.
 */
import { call } from '../http/call';

const contactDetails = {
  email: 'help@example.com',
  phone: '+31201234567',
  whatsapp: '+31612340000',
};

export const supportCalls = [
  call('GET api/cs-contact-info', {}, () => ({ contactDetails })),
  call('GET public-api/cs-contact-info', {}, () => ({ contactDetails })),
];
