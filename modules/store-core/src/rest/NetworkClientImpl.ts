/*
 * Sends each REST call through axios and exposes it as a cold observable bound to the customer who
 * started it. The public methods only choose between query and body and hand over to
 * performRequest, which checks the sessions and the path, sends the request and settles the
 * subscriber. The RequestCustomer created there travels in the axios config, so that interceptors
 * can reach the same object that decides at the end whether the outcome is still wanted.
 */
import type { AxiosInstance } from 'axios';
import { hasDotSegment } from 'lumtor-store-platform';
import { Observable } from 'rxjs';
import { isHttpResponseError, requestCancelled } from '../errors';
import { HTTPMethod } from '../markup';
import type { SessionManager } from '../session';
import type {
  ExtraHeaders,
  NetworkClient,
  RequestInterceptor,
  ResponseInterceptor,
} from './NetworkClient';
import { RequestCustomer } from './RequestCustomer';
import { CustomerInterceptor } from './responseInterceptors';
import { startTimeout } from './startTimeout';
import { serializeQuery } from './url';

interface RequestOptions {
  method: HTTPMethod;
  path: string;
  params?: object;
  data?: object;
  headers?: ExtraHeaders;
  timeout?: number;
}

export class NetworkClientImpl implements NetworkClient {
  /** axios runs request interceptors in reverse order. */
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
    // Registered last for requests and first for responses, so this interceptor runs ahead of the
    // others in both directions.
    const customerInterceptor = new CustomerInterceptor();
    http.interceptors.request.use(customerInterceptor.request);
    for (const { success, error } of [customerInterceptor, ...responseInterceptors]) {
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

  private performRequest({
    path,
    timeout = 60_000,
    ...request
  }: RequestOptions): Observable<unknown> {
    return new Observable((subscriber) => {
      const networkSession = this.sessionManager.getNetworkSession();
      const deviceSession = this.sessionManager.getDeviceSession();
      // Checked per subscription, so an observable made before the sessions exist works once they
      // do.
      if (!networkSession || !deviceSession) {
        subscriber.error('Unable to retrieve session.');
        return;
      }

      if (hasDotSegment(path)) {
        subscriber.error(new Error('"." and ".." are not allowed in a request path'));
        return;
      }

      const customer = new RequestCustomer(this.sessionManager);
      const controller = new AbortController();
      // Runs beside axios's own timeout of the same length; whichever fires first ends the
      // request.
      const stopTimeout = startTimeout(timeout, () => controller.abort('Request timeout'));
      // With the API path api and version 15, the path user becomes the base URL followed by
      // /api/15/user.
      const urlParts = [
        networkSession.baseUrl,
        this.options.apiPath,
        deviceSession.apiVersion,
        path,
      ];
      this.http
        .request<unknown>({
          ...request,
          url: urlParts.join('/'),
          timeout,
          signal: controller.signal,
          customer,
          paramsSerializer: { serialize: serializeQuery },
        })
        .then(
          async ({ data }) => {
            // A stale response skips next and only completes, so callers must cope with an empty
            // sequence.
            if (await customer.isCurrent()) subscriber.next(data);
            subscriber.complete();
          },
          async (error) => {
            if (!(await customer.isCurrent())) return subscriber.complete();
            // The timeout can fire while the host processes the headers; keep the response then.
            const isCancelled = controller.signal.aborted && !isHttpResponseError(error);
            subscriber.error(isCancelled ? requestCancelled : error);
          },
        );

      // Also runs after the observable completes or fails, when the abort has no request left to
      // stop. On an early unsubscribe it cancels the request, and later calls on the closed
      // subscriber have no effect.
      return () => {
        stopTimeout();
        customer.dispose();
        controller.abort('Operation canceled by the user.');
      };
    });
  }
}
