import type { MessageBridge } from 'lumtor-store-platform';
import * as v from 'valibot';
import { connectApi, maybe, tryParse } from './bridge';
import type { Store } from './store';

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
  /** Undefined until somebody signs in. */
  user?: UserSession;
  /** Has no monitoring keys, so Sentry and Datadog stay off. */
  environment: { environment: string };
  locale: Locale;
}

export const locales = ['de', 'en', 'fr', 'nl'] as const;
export type Locale = (typeof locales)[number];

export interface Credentials {
  userId: string;
  token: string;
}

/** Accepts "DE", "de", "de-AT" and "en_GB". Returns undefined for an unsupported language. */
export const parseLocale = (code: unknown): Locale | undefined => {
  const [language] = String(code).toLowerCase().split(/[-_]/);
  return locales.find((locale) => locale === language);
};

const NetworkUpdate = v.object({
  baseUrl: maybe(v.string()),
  token: maybe(v.string()),
  openConsentTopic: maybe(v.string()),
  lumtorMetaInfo: maybe(v.string()),
});

const UserUpdate = v.object({ userId: v.string(), featureFlags: maybe(v.array(v.string())) });

/** A response without session headers sends an empty update: missing fields keep their value. */
const mergeNetworkSession = (session: NetworkSession, payload: unknown): NetworkSession => {
  const fields = Object.entries(tryParse(NetworkUpdate, payload) ?? {});
  return { ...session, ...Object.fromEntries(fields.filter(([, value]) => value !== undefined)) };
};

/** A login sends only the user id, so the feature flags are kept unless the update has some. */
const mergeUserSession = (session: UserSession | undefined, payload: unknown) => {
  const update = tryParse(UserUpdate, payload);
  if (!update) return session;
  const featureFlags = update.featureFlags ?? session?.featureFlags ?? [];
  return { userId: update.userId, featureFlags };
};

/** The host owns the sessions: the app reports changes, and the host sends back the merged result. */
export const connectSessions = (bridge: MessageBridge, sessions: Store<Sessions>) => {
  const core = connectApi(bridge, 'coreapi');
  const sendNetworkSession = () => core.send('updateNetworkSessionDudero', sessions.get().network);
  const sendUserSession = () => core.send('updateUserSessionDudero', sessions.get().user);

  const setLocale = async (locale: Locale) => {
    sessions.update((state) => ({ ...state, locale }));
    await core.send('updateLocaleDudero', locale);
  };

  core.handle('updateNetworkSessionNative', v.unknown(), async (update) => {
    sessions.update((state) => ({ ...state, network: mergeNetworkSession(state.network, update) }));
    // Must precede the response: a login reads the new token as soon as this request resolves.
    await sendNetworkSession();
  });

  core.handle('updateUserSessionNative', v.unknown(), async (update) => {
    sessions.update((state) => ({ ...state, user: mergeUserSession(state.user, update) }));
    await sendUserSession();
  });

  core.handle('updateLocaleNative', v.unknown(), async (code) => {
    const locale = parseLocale(code);
    if (locale) await setLocale(locale);
  });

  const storeCredentials = ({ userId, token }: Credentials) =>
    sessions.update(({ network, user, ...state }) => ({
      ...state,
      network: { baseUrl: network.baseUrl, token },
      user: { userId, featureFlags: user?.featureFlags ?? [] },
    }));

  return {
    setLocale,

    /** The start-up handshake. */
    async sendInitialSessions(credentials?: Credentials) {
      if (credentials) storeCredentials(credentials);
      const { device, environment, locale } = sessions.get();
      await core.send('setDeviceSession', device);
      await sendNetworkSession();
      await sendUserSession();
      await core.send('setEnvironmentSession', environment);
      await core.send('updateLocaleDudero', locale);
      core.emit('onNativeReady');
    },

    async signIn(credentials: Credentials) {
      storeCredentials(credentials);
      await sendNetworkSession();
      await sendUserSession();
    },

    async signOut() {
      sessions.update(({ network, user, ...state }) => ({
        ...state,
        network: { baseUrl: network.baseUrl },
        user: user && { ...user, userId: '' },
      }));
      await sendNetworkSession();
      await sendUserSession();
    },
  };
};
