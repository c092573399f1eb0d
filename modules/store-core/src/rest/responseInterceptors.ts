import { CoreApi, LocaleApi, SessionApi } from '../bridgeApi';
import {
  isCommonNetworkError,
  isHttpResponseError,
  requestCancelled,
  serverErrorOf,
} from '../errors';
import { reportError } from '../monitoring';
import { Header } from './Header';
import type { HttpRequest, HttpResponse, ResponseInterceptor } from './NetworkClient';
import { isSecureBaseUrl } from './url';

interface ResponseMeta {
  headers?: Readonly<Record<string, unknown>>;
  config?: HttpResponse['config'];
}

/**
 * Keeps a late response from the interceptors after it, and a request from being sent with the next
 * customer's token. `NetworkClientImpl` checks again before it emits, because the customer can also
 * change while an interceptor waits for the host.
 */
export class CustomerInterceptor implements ResponseInterceptor {
  request = async (request: HttpRequest) => {
    await this.check({ config: request });
    return request;
  };

  success = async (response: HttpResponse) => {
    await this.check(response);
    return response;
  };

  error = async (error: unknown): Promise<never> => {
    if (isHttpResponseError(error)) await this.check(error.response);
    throw error;
  };

  private async check({ config, headers }: ResponseMeta) {
    if ((await config?.customer?.isCurrent()) === false) throw requestCancelled;
    config?.customer?.expectToken(headers?.[Header.LumtorAuthToken]);
  }
}

/** Notifies the host when the server demands two-factor authentication, as any endpoint may. */
export class ErrorInterceptor implements ResponseInterceptor {
  success = (response: HttpResponse) => response;

  error = async (error: unknown): Promise<never> => {
    if (isCommonNetworkError(serverErrorOf(error))) {
      CoreApi.events().emitOnTwoFactorAuthenticationRequired();
    }
    throw error;
  };
}

/** A bridge request that fails or times out must not fail the HTTP request. */
const ignoreFailure = (request: Promise<unknown>) => request.catch(() => undefined);

/** The base URL decides where the token is sent next. */
const acceptBaseUrl = (url?: string) => {
  if (!url || isSecureBaseUrl(url)) return url;
  reportError(new Error(`Ignored a "${Header.LumtorBaseUrl}" header that is not an https URL`));
  return undefined;
};

/**
 * Forwards session headers to the host, which owns the session. The caller only gets the response
 * once the host has acknowledged them, because the login flow reads the new token right away.
 */
export class BridgeHeadersInterceptor implements ResponseInterceptor {
  success = async (response: HttpResponse) => {
    await this.handleHeadersUpdate(response);
    return response;
  };

  error = async (error: unknown): Promise<never> => {
    if (isHttpResponseError(error)) await this.handleHeadersUpdate(error.response);
    throw error;
  };

  private async handleHeadersUpdate({ headers = {}, config }: ResponseMeta) {
    const getHeader = (header: Header) => {
      const value = headers[header];
      return typeof value === 'string' ? value : undefined;
    };
    await ignoreFailure(
      SessionApi.requests().updateNetworkSessionNative({
        baseUrl: acceptBaseUrl(getHeader(Header.LumtorBaseUrl)),
        openConsentTopic: getHeader(Header.LumtorConsentTopics),
        token: getHeader(Header.LumtorAuthToken),
        lumtorMetaInfo: getHeader(Header.LumtorMetaInfo),
      }),
    );
    const country = getHeader(Header.LumtorCountry);
    if (!country || (await config?.customer?.isCurrent()) === false) return;
    await ignoreFailure(LocaleApi.requests().updateLocaleNative(country));
  }
}
