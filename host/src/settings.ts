import { JsonObject, jsonString, tryParse } from './bridge';
import { type Credentials, type Locale, parseLocale, type Sessions } from './sessions';

export interface Settings {
  /** Base URL of the service. */
  service: string;
  locale: Locale;
  country: string;
  flags: readonly string[];
  /** Defaults to a session of the default demo customer. */
  credentials?: Credentials;
  startsSignedOut: boolean;
  /** Mounts only this root, without the tabs. */
  root?: { name: string; props: Record<string, unknown> };
  /** The title of a sample launch to open at start-up. */
  launch?: string;
  /** The page is inside the developer page's iframe. */
  framed: boolean;
}

const countryByLocale: Record<Locale, string> = { de: 'DE', en: 'NL', fr: 'FR', nl: 'NL' };

export const isLoopback = ({ hostname }: URL): boolean =>
  /^(?:localhost|127(?:\.\d{1,3}){3}|\[::1\])$/.test(hostname);

/** Query parameters win over the browser's language and the service URL of the build. */
export const readSettings = (
  url: URL,
  { service, language }: { service?: string; language?: string } = {},
): Settings => {
  const query = url.searchParams;
  // Anywhere else, a crafted link could send the customer's password to another server, or mount
  // a root with arbitrary props.
  const loopbackOnly = (name: string) => (isLoopback(url) && query.get(name)) || undefined;

  const locale =
    parseLocale(query.get('locale')) ??
    parseLocale(query.get('country')) ??
    parseLocale(language) ??
    'en';
  const root = loopbackOnly('root');
  const props = tryParse(jsonString(JsonObject), loopbackOnly('props')) ?? {};
  const userId = query.get('user');
  const token = query.get('token');
  return {
    service: (loopbackOnly('service') || service || url.origin).replace(/\/+$/, ''),
    locale,
    country: query.get('country')?.toUpperCase() || countryByLocale[locale],
    flags: query.get('flags')?.split(',').filter(Boolean) ?? [],
    credentials: userId && token ? { userId, token } : undefined,
    startsSignedOut: query.has('signedout'),
    root: root ? { name: root, props } : undefined,
    launch: loopbackOnly('launch'),
    framed: query.has('phone'),
  };
};

/** The sessions before anybody has signed in. */
export const initialSessions = ({ service, locale, flags }: Settings): Sessions => ({
  device: {
    apiVersion: '15',
    appBuild: '1',
    appVersion: '1.0.0',
    clientId: '2000',
    deviceId: 'browser',
    deviceModel: 'Browser',
  },
  network: { baseUrl: service },
  user: flags.length > 0 ? { userId: '', featureFlags: flags } : undefined,
  environment: { environment: 'local' },
  locale,
});
