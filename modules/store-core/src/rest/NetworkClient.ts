import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';
import type { Observable } from 'rxjs';

export type ExtraHeaders = Readonly<Record<string, string>>;

/**
 * Calls the service. Each subscription sends one request and gets the body of the answer as the
 * server wrote it; unsubscribing aborts the request. Keys of queries and bodies leave in
 * snake_case. Time-outs are in milliseconds, a minute when left out.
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
    /** False once the customer who sent the request has signed out or switched accounts. */
    isSameCustomer?: () => boolean;
  }
}

export type HttpRequest = InternalAxiosRequestConfig;
export type HttpResponse = AxiosResponse<unknown>;

/** Changes a request before it leaves, or fails and so keeps it back. */
export interface RequestInterceptor {
  success?: (request: HttpRequest) => HttpRequest | Promise<HttpRequest>;
  error?: (failure: unknown) => unknown;
}

/** Sees an answer, or a failure, before the caller does; `error` passes a failure on. */
export interface ResponseInterceptor {
  success?: (response: HttpResponse) => HttpResponse | Promise<HttpResponse>;
  error?: (failure: unknown) => Promise<never>;
}
