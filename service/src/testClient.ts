import { type RunningService, type StartOptions, startService } from './index';

export interface TestResponse {
  status: number;
  headers: Headers;
  body: unknown;
}

interface RequestOptions {
  body?: unknown;
  headers?: Record<string, string>;
}

/** The headers that the app sends with every request. */
export const deviceHeaders = { 'x-lumtor-agent': '3000;1.15.0-200', 'x-lumtor-did': 'device-1' };

/** The device fields of some request bodies. */
export const device = {
  client_id: '3000',
  client_version: '1.15.0',
  device_id: 'device-1',
  device_name: 'Test phone',
};

/** Starts a service, with a client that sends requests the way the app does. */
export async function startWithClient(options?: StartOptions) {
  const service: RunningService = await startService(options);

  /** `send('GET api/user')`, or `send('GET /images/…')` outside the API. */
  async function send(
    endpoint: string,
    { body, headers }: RequestOptions = {},
  ): Promise<TestResponse> {
    const [method = '', path = ''] = endpoint.split(' ');
    const [, prefix, rest] = /^(api|public-api)\/(.*)$/.exec(path) ?? [];
    const isForm = body instanceof FormData;
    const response = await fetch(service.url + (prefix ? `/${prefix}/15/${rest}` : path), {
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

/** Matches the body of an error response. */
export function errorBody(code: string, details: Record<string, unknown> = {}) {
  return {
    error: { code, message: expect.any(String), details: expect.objectContaining(details) },
  };
}
