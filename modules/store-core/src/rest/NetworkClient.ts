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
