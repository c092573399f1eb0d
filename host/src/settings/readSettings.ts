import { isRecord, parseJson } from '../bridge';
import { type Locale, localeFor } from '../sessions';

export interface Settings {
  /** Base URL of the service. */
  service: string;
  locale: Locale;
  country: string;
  flags: readonly string[];
  /** The customer who is signed in; the service's demonstration customer when none is given. */
  user?: { id: string; token: string };
  startsSignedOut: boolean;
  /** Shows this root alone. */
  root?: { name: string; properties: Record<string, unknown> };
  /** The page stands in the developer's frame. */
  framed: boolean;
}

const countryByLocale: Record<Locale, string> = { de: 'DE', en: 'NL', fr: 'FR', nl: 'NL' };

const listed = (text: string | null) => text?.split(',').filter(Boolean) ?? [];

/** The address bar decides; the phone's own language and the build's service fill the gaps. */
export const readSettings = (
  address: URL,
  { service, language }: { service?: string; language?: string } = {},
): Settings => {
  const given = address.searchParams;
  const locale =
    localeFor(given.get('locale')) ??
    localeFor(given.get('country')) ??
    localeFor(language) ??
    'en';
  const name = given.get('root');
  const properties = parseJson(given.get('props') ?? '{}');
  const id = given.get('user');
  const token = given.get('token');
  return {
    service: (given.get('service') || service || address.origin).replace(/\/+$/, ''),
    locale,
    country: given.get('country')?.toUpperCase() || countryByLocale[locale],
    flags: listed(given.get('flags')),
    user: id && token ? { id, token } : undefined,
    startsSignedOut: given.has('signedout'),
    root: name ? { name, properties: isRecord(properties) ? properties : {} } : undefined,
    framed: given.has('phone'),
  };
};
