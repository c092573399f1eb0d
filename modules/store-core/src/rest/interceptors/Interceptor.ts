import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';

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
