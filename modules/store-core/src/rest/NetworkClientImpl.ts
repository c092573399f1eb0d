import type { AxiosInstance } from 'axios';
import { Observable } from 'rxjs';
import { isHttpResponseError, requestCancelled } from '../errors';
import { HTTPMethod } from '../markup';
import type { SessionManager } from '../session';
import type { RequestInterceptor, ResponseInterceptor } from './interceptors/Interceptor';
import type { ExtraHeaders, NetworkClient } from './NetworkClient';
import { queryText } from './queryText';
import { startTimeout } from './startTimeout';

interface Call {
  method: HTTPMethod;
  path: string;
  params?: object;
  data?: object;
  headers?: ExtraHeaders;
  timeout?: number;
}

export class NetworkClientImpl implements NetworkClient {
  /** The HTTP client runs the request interceptors from the last to the first. */
  constructor(
    private readonly http: AxiosInstance,
    private readonly sessionManager: SessionManager,
    requestInterceptors: readonly RequestInterceptor[],
    responseInterceptors: readonly ResponseInterceptor[],
    private readonly options: { apiPath: string },
  ) {
    for (const { success, error } of requestInterceptors) {
      http.interceptors.request.use(success, error);
    }
    for (const { success, error } of responseInterceptors) {
      http.interceptors.response.use(success, error);
    }
  }

  get(path: string, params?: object, headers?: ExtraHeaders, timeout?: number) {
    return this.performRequest({ method: HTTPMethod.Get, path, params, headers, timeout });
  }

  post(path: string, data?: object, headers?: ExtraHeaders, timeout?: number) {
    return this.performRequest({ method: HTTPMethod.Post, path, data, headers, timeout });
  }

  put(path: string, data?: object, headers?: ExtraHeaders, timeout?: number) {
    return this.performRequest({ method: HTTPMethod.Put, path, data, headers, timeout });
  }

  delete(path: string, data?: object, headers?: ExtraHeaders, timeout?: number) {
    return this.performRequest({ method: HTTPMethod.Delete, path, data, headers, timeout });
  }

  private performRequest({ path, timeout = 60_000, ...call }: Call): Observable<unknown> {
    return new Observable((subscriber) => {
      const networkSession = this.sessionManager.getNetworkSession();
      const deviceSession = this.sessionManager.getDeviceSession();
      if (!networkSession || !deviceSession) {
        subscriber.error('Unable to retrieve session.');
        return;
      }

      const abortion = new AbortController();
      const stopTimeout = startTimeout(timeout, () => abortion.abort('Request timeout'));
      const address = [
        networkSession.baseUrl,
        this.options.apiPath,
        deviceSession.apiVersion,
        path,
      ];
      this.http
        .request<unknown>({
          ...call,
          url: address.join('/'),
          timeout,
          signal: abortion.signal,
          paramsSerializer: { serialize: queryText },
        })
        .then(
          ({ data }) => {
            subscriber.next(data);
            subscriber.complete();
          },
          (failure) => {
            // The timer may end while the host takes the headers in: the answer still counts.
            const unanswered = abortion.signal.aborted && !isHttpResponseError(failure);
            subscriber.error(unanswered ? requestCancelled : failure);
          },
        );

      return () => {
        stopTimeout();
        abortion.abort('Operation canceled by the user.');
      };
    });
  }
}
