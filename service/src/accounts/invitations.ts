/*
 * Lists fixed sample accounts that wait for activation, one for each situation the flow has to
 * handle: much missing, one item missing, nothing missing, a second factor, a business and an
 * expired link. An entry is told apart by its token, and its list of missing fields says what the
 * owner still has to supply.
 */
import type { Country } from './customers';

export type MissingField =
  'customer-type' | 'secret' | 'phone-number' | 'business-registration-number';

/** An account that was created elsewhere and waits for its owner to follow the activation link. */
export interface Invitation {
  token: string;
  email: string;
  firstname: string;
  country: Country;
  /**
   * An empty list means that nothing is left to supply, as for the token "activate-nothing".
   */
  missing: MissingField[];
  twoFactorAuthentication?: boolean;
  isExpired?: boolean;
}

export const invitations: readonly Invitation[] = [
  {
    token: 'activate-everything',
    email: 'femke@example.com',
    firstname: 'Femke',
    country: 'NL',
    missing: ['customer-type', 'secret', 'phone-number'],
  },
  {
    token: 'activate-password',
    email: 'lea@example.com',
    firstname: 'Léa',
    country: 'FR',
    missing: ['secret'],
  },
  {
    token: 'activate-second-factor',
    email: 'hanna@example.com',
    firstname: 'Hanna',
    country: 'DE',
    missing: ['secret', 'phone-number'],
    twoFactorAuthentication: true,
  },
  {
    token: 'activate-business',
    email: 'bakkerij@example.com',
    firstname: 'Daan',
    country: 'NL',
    missing: ['business-registration-number', 'secret'],
  },
  {
    token: 'activate-nothing',
    email: 'noor@example.com',
    firstname: 'Noor',
    country: 'NL',
    missing: [],
  },
  {
    token: 'activate-expired',
    email: 'tim@example.com',
    firstname: 'Tim',
    country: 'NL',
    missing: ['secret'],
    isExpired: true,
  },
];
