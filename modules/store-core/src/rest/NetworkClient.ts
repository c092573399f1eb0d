import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import type { Observable } from 'rxjs';
import type { RequestCustomer } from './RequestCustomer';

export type ExtraHeaders = Readonly<Record<string, string>>;

/**
 * The REST client. Observables are cold: each subscription sends one request and emits the response
 * body unchanged; unsubscribing aborts it. Query and body keys are converted to snake_case.
 * `timeout` is in milliseconds and defaults to one minute.
 *
 * A response or error that arrives after a sign-in, a sign-out or an account switch is dropped: the
 * observable completes without a value. Only the response that signed the customer in is emitted.
 */
export interface NetworkClient {
  get(path: string, query?: object, headers?: ExtraHeaders, timeout?: number): Observable<unknown>;
  post(path: string, body?: object, headers?: ExtraHeaders, timeout?: number): Observable<unknown>;
  put(path: string, body?: object, headers?: ExtraHeaders, timeout?: number): Observable<unknown>;
  delete(
    path: string,
    body?: object,
    headers?: ExtraHeaders,
    timeout?: number,
  ): Observable<unknown>;
}

declare module 'axios' {
  interface AxiosRequestConfig {
    customer?: RequestCustomer;
  }
}

export type HttpRequest = InternalAxiosRequestConfig;
export type HttpResponse = AxiosResponse<unknown>;

/** Modifies a request before it is sent, or throws to cancel it. */
export interface RequestInterceptor {
  success?: (request: HttpRequest) => HttpRequest | Promise<HttpRequest>;
  error?: (error: unknown) => unknown;
}

/** Sees a response or an error before the caller does. `error` must rethrow. */
export interface ResponseInterceptor {
  success?: (response: HttpResponse) => HttpResponse | Promise<HttpResponse>;
  error?: (error: unknown) => Promise<never>;
}
