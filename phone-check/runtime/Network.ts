/*
 * Carries the app's HTTP traffic for both XMLHttpRequest and `fetch`, using Node's own `fetch`
 * underneath. Both modules go through one private `send`, which stops the virtual clock during the
 * real request and then adds a fixed virtual delay. The XHR module reports results as device
 * events tagged with a request id, while the fetch module stores them for its response object to
 * read. A request therefore finishes only if something keeps advancing the clock.
 */
import type { Clock } from './Clock';
import type { Platform } from './device';
import type { Untyped } from './hermes';
import { noop } from './stubs';

type HeaderList = [string, string][];

interface HttpRequest {
  method: string;
  url: string;
  headers: HeaderList;
  body?: string | Uint8Array;
}

interface HttpResponse {
  status: number;
  headers: HeaderList;
  text: string;
}

/** Virtual milliseconds, so that loading states are rendered too. */
const latency = 50;

/** The native HTTP clients. Requests really go out, but only to this machine. */
export class Network {
  /** "404 GET /api/15/cart" for each response with an error status. */
  readonly failedRequests: string[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly emitDeviceEvent: (name: string, payload: unknown) => void,
  ) {}

  /** The `Networking` module behind XMLHttpRequest. Its signature differs by platform. */
  createXhrModule(platform: Platform): object {
    const emit = this.emitDeviceEvent;
    // Failures become a completion event carrying the error message, so the caller gets no
    // rejection. On success the completion event comes last, after the headers and the body.
    const send = (id: number, request: HttpRequest) =>
      this.send(request).then(
        ({ status, headers, text }) => {
          emit('didReceiveNetworkResponse', [id, status, Object.fromEntries(headers), request.url]);
          emit('didReceiveNetworkData', [id, text]);
          emit('didCompleteNetworkResponse', [id, null, false]);
        },
        (error: Error) => emit('didCompleteNetworkResponse', [id, error.message, false]),
      );

    if (platform === 'android') {
      return {
        sendRequest: (
          method: string,
          url: string,
          id: number,
          headers: HeaderList,
          data: Untyped,
        ) => send(id, { method, url, headers, body: data.string }),
      };
    }
    let lastId = 0;
    return {
      sendRequest: ({ method, url, headers, data }: Untyped, onId: (id: number) => void) => {
        // Hands over the id before sending, so the caller knows it when the first event for that
        // id arrives. The first request gets 1.
        onId(++lastId);
        send(lastId, { method, url, headers: Object.entries(headers), body: data.string });
      },
    };
  }

  /** `ExpoFetchModule`, which is behind the global `fetch`. */
  createFetchModule(): object {
    const send = (request: HttpRequest) => this.send(request);
    // Results keyed by response object. Until `start` has finished there is no entry, and the
    // getters and `text` yield undefined.
    const received = new WeakMap<object, HttpResponse>();

    class NativeResponse {
      addListener() {}
      removeListener() {}
      removeAllListeners() {}
      get status() {
        return received.get(this)?.status;
      }
      get _rawHeaders() {
        return received.get(this)?.headers;
      }
      async text() {
        return received.get(this)?.text;
      }
    }

    class NativeRequest {
      cancel = noop;
      constructor(private readonly response: NativeResponse) {}
      async start(url: string, { method, headers }: Untyped, body: Uint8Array | null) {
        received.set(this.response, await send({ method, url, headers, body: body ?? undefined }));
      }
    }

    return { NativeRequest, NativeResponse };
  }

  private async send(request: HttpRequest): Promise<HttpResponse> {
    try {
      // The `await` matters: without it, `finally` would start the delay while the request was
      // still running.
      return await this.clock.waitFor(this.fetch(request));
    } finally {
      // Runs after failures too. A reply that took 300 real ms arrives 50 virtual ms after the
      // clock resumes.
      await new Promise<void>((resolve) => this.clock.setTimeout(resolve, latency));
    }
  }

  private async fetch({ method, url, headers, body }: HttpRequest): Promise<HttpResponse> {
    const { hostname, pathname } = new URL(url);
    // Thrown before any connection is made, so a request to another host fails like one without a
    // network.
    if (!['127.0.0.1', 'localhost'].includes(hostname)) throw new Error(`${hostname} is offline`);
    const response = await fetch(url, {
      method,
      headers: [...headers].map(([name, value]) => [name, value]),
      body: typeof body === 'object' ? Buffer.from(body) : body,
    });
    if (!response.ok) this.failedRequests.push(`${response.status} ${method} ${pathname}`);
    // The whole body is read here, while the clock is still stopped, so a slow download cannot
    // trigger a virtual timeout.
    return { status: response.status, headers: [...response.headers], text: await response.text() };
  }
}
