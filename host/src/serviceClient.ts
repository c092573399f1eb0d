import * as v from 'valibot';
import { nonEmptyString } from './bridge';
import type { Sessions } from './sessions';
import type { Store } from './store';

/** Signed in at start-up, and for every launch that names no other customer. */
export const defaultCustomer = 'noor@example.com';

const Credentials = v.object({ userId: nonEmptyString, token: nonEmptyString });
const DemoAccounts = v.array(
  v.object({ email: v.string(), password: v.string(), note: v.optional(v.string()) }),
);
export type DemoAccount = v.InferOutput<typeof DemoAccounts>[number];

const Inbox = v.array(
  v.object({
    id: v.number(),
    channel: v.string(),
    to: v.string(),
    text: v.string(),
    link: v.optional(v.string()),
  }),
);
export type InboxMessage = v.InferOutput<typeof Inbox>[number];

const timeout = 10_000;

/** The host's own requests to the service. Each rejects on a network error or an error status. */
export const createServiceClient = (sessions: Store<Sessions>) => {
  const send = async (method: string, path: string, body?: unknown, headers = {}) => {
    const response = await fetch(`${sessions.get().network.baseUrl}/${path}`, {
      method,
      headers: { ...headers, ...(body !== undefined && { 'content-type': 'application/json' }) },
      body: JSON.stringify(body),
      signal: AbortSignal.timeout(timeout),
    });
    if (!response.ok) throw new Error(`${method} ${path} failed with status ${response.status}`);
    const text = await response.text();
    return text === '' ? undefined : (JSON.parse(text) as unknown);
  };

  /** A request to the local service's /_control routes. */
  const control = (method: string, path: string, body?: unknown) =>
    send(method, `_control/${path}`, body);

  return {
    control,

    /** An API request with the current session, such as `request('GET', 'cart')`. */
    request(method: string, path: string, body?: unknown) {
      const { device, locale, network } = sessions.get();
      return send(method, `api/${device.apiVersion}/${path}`, body, {
        'accept-language': locale,
        'x-lumtor-agent': `${device.clientId};${device.appVersion}-${device.appBuild}`,
        'x-lumtor-did': device.deviceId,
        ...(network.token && { 'x-lumtor-auth': network.token }),
      });
    },

    /** Stands in for the session that a phone keeps in its keychain. */
    openSession: async (email: string) =>
      v.parse(Credentials, await control('POST', 'sign-in', { email })),

    fetchDemoAccounts: async () => v.parse(DemoAccounts, await control('GET', 'accounts')),

    /** The e-mails and text messages that the service would have sent, newest first. */
    fetchInbox: async () => v.parse(Inbox, await control('GET', 'inbox')),
  };
};

export type ServiceClient = ReturnType<typeof createServiceClient>;
