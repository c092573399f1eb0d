import { AxiosHeaders } from 'axios';
import type { ExtraHeaders, HttpRequest, RequestInterceptor } from '../../rest';

/** The headers that the interceptors set on a request; fails when one of them does. */
export const getHeadersFromInterceptors =
  (interceptors: readonly RequestInterceptor[]) => async (): Promise<ExtraHeaders> => {
    let request: HttpRequest = { headers: new AxiosHeaders() };
    for (const { success } of interceptors) request = (await success?.(request)) ?? request;
    return Object.fromEntries(
      Object.entries(request.headers.toJSON()).map(([name, value]) => [name, String(value)]),
    );
  };
