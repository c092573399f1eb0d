/**
 * Describes what the host knows about device, network, customer, environment and language,
 * gathered in the one record that the session store holds.
 */
export interface DeviceSession {
  apiVersion: string;
  appBuild: string;
  appVersion: string;
  clientId: string;
  deviceId: string;
  deviceModel: string;
}

export interface NetworkSession {
  baseUrl: string;
  token?: string;
  openConsentTopic?: string;
  lumtorMetaInfo?: string;
}

export interface UserSession {
  userId: string;
  featureFlags: readonly string[];
}

export interface Sessions {
  device: DeviceSession;
  network: NetworkSession;
  /** Nothing before somebody signs in. */
  user?: UserSession;
  /** Without settings the monitoring tools stay off. */
  environment: { environment: string };
  locale: Locale;
}

/**
 * The type below follows from this list. A language added here also has to get an entry in each
 * record keyed by 'Locale', such as 'texts', before the code compiles.
 */
export const locales = ['de', 'en', 'fr', 'nl'] as const;
export type Locale = (typeof locales)[number];
