import { type RunningService, type StartOptions, startService } from './index';

export interface Answer {
  status: number;
  headers: Headers;
  body: unknown;
}

interface Sent {
  body?: unknown;
  headers?: Record<string, string>;
}

/** The headers that the app sets on every call. */
export const deviceHeaders = { 'x-lumtor-agent': '3000;1.15.0-200', 'x-lumtor-did': 'device-1' };

/** The fields by which the app names its device in some bodies. */
export const device = {
  client_id: '3000',
  client_version: '1.15.0',
  device_id: 'device-1',
  device_name: 'Test phone',
};

/** A service of one's own, and a client that talks to it as the app would. */
export async function startWithClient(options?: StartOptions) {
  const service: RunningService = await startService(options);

  /** `send('GET api/user')`, or `send('GET /images/…')` for all that is no API call. */
  async function send(address: string, { body, headers }: Sent = {}): Promise<Answer> {
    const [method = '', path = ''] = address.split(' ');
    const [, area, rest] = /^(api|public-api)\/(.*)$/.exec(path) ?? [];
    const isForm = body instanceof FormData;
    const response = await fetch(service.url + (area ? `/${area}/15/${rest}` : path), {
      method,
      headers: {
        ...deviceHeaders,
        ...(body !== undefined && !isForm && { 'content-type': 'application/json' }),
        ...headers,
      },
      body: isForm ? body : JSON.stringify(body),
    });
    const text = await response.text();
    const isJson = response.headers.get('content-type')?.includes('json');
    return {
      status: response.status,
      headers: response.headers,
      body: isJson ? JSON.parse(text) : text,
    };
  }

  /** The headers of a signed-in customer. */
  const as = (email: string) => ({ 'x-lumtor-auth': service.signIn(email).token });

  return { service, send, as };
}

export type Client = Awaited<ReturnType<typeof startWithClient>>;

/** The part of a refusal that callers read. */
export function refusal(code: string, details: Record<string, unknown> = {}) {
  return {
    error: { code, message: expect.any(String), details: expect.objectContaining(details) },
  };
}
