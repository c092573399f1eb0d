import { LocaleApi, SessionApi } from '../../bridgeApi';
import { isHttpResponseError } from '../../errors';
import { Header } from '../Header';
import type { HttpResponse, ResponseInterceptor } from './Interceptor';

type Headers = Readonly<Record<string, unknown>>;

/** A host that refuses or stays silent must not take the answer from the caller. */
const settled = (answer: Promise<unknown>) => answer.catch(() => undefined);

/**
 * The host keeps the server's session: it hears of every answer's headers before the caller gets
 * the answer, since a login reads the new token right after.
 */
export class BridgeHeadersInterceptor implements ResponseInterceptor {
  success = async (response: HttpResponse) => {
    await this.handleHeadersUpdate(response.headers);
    return response;
  };

  error = async (failure: unknown): Promise<never> => {
    if (isHttpResponseError(failure)) await this.handleHeadersUpdate(failure.response.headers);
    throw failure;
  };

  private async handleHeadersUpdate(headers: Headers = {}) {
    const textOf = (header: Header) => {
      const value = headers[header];
      return typeof value === 'string' ? value : undefined;
    };
    await settled(
      SessionApi.requests().updateNetworkSessionNative({
        baseUrl: textOf(Header.LumtorBaseUrl),
        openConsentTopic: textOf(Header.LumtorConsentTopics),
        token: textOf(Header.LumtorAuthToken),
        lumtorMetaInfo: textOf(Header.LumtorMetaInfo),
      }),
    );
    const country = textOf(Header.LumtorCountry);
    if (country) await settled(LocaleApi.requests().updateLocaleNative(country));
  }
}
