import { CoreApi, LocaleApi, SessionApi } from '../bridgeApi';
import { isCommonNetworkError, isHttpResponseError, serverErrorOf } from '../errors';
import { reportError } from '../monitoring';
import { Header } from './Header';
import type { HttpResponse, ResponseInterceptor } from './NetworkClient';
import { isSecureBaseUrl } from './url';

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

interface ResponseMeta {
  headers?: Readonly<Record<string, unknown>>;
  config?: HttpResponse['config'];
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
    // A late response must not restore the token after a sign-out or an account switch.
    if (config?.isSameCustomer?.() === false) return;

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
    if (country) await ignoreFailure(LocaleApi.requests().updateLocaleNative(country));
  }
}
