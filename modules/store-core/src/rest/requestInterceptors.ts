/*
 * Prepares outgoing requests: one class adds the session token, one renames keys for the server,
 * and one adds device and language headers. Each changes the request it is given and returns that
 * same object, so the next interceptor sees the result. Session and locale are read per request
 * and not stored here.
 */
import type { LocaleManager } from '../locale';
import type { SessionManager } from '../session';
import { convertKeysToSnakeCase } from './convertKeys';
import { Header } from './Header';
import type { HttpRequest, RequestInterceptor } from './NetworkClient';

export class AuthenticationInterceptor implements RequestInterceptor {
  constructor(private readonly sessionManager: SessionManager) {}

  success = (request: HttpRequest) => {
    const session = this.sessionManager.getNetworkSession();
    // Throwing keeps the request from being sent. A missing token is no failure, so such a request
    // leaves without the header.
    if (!session) throw 'Unable to authenticate user.';
    if (session.token) request.headers.set(Header.LumtorAuthToken, session.token);
    return request;
  };
}

export class BodyInterceptor implements RequestInterceptor {
  success = (request: HttpRequest) => {
    // Conversion copies deeply, so objects the caller still holds are not renamed.
    if (request.params) request.params = convertKeysToSnakeCase<unknown>(request.params);
    if (request.data) request.data = convertKeysToSnakeCase<unknown>(request.data);
    return request;
  };
}

export class HeadersInterceptor implements RequestInterceptor {
  constructor(
    private readonly localeManager: LocaleManager,
    private readonly sessionManager: SessionManager,
  ) {}

  success = (request: HttpRequest) => {
    const device = this.sessionManager.getDeviceSession();
    // The device headers are optional, while the language is set either way.
    if (device) {
      const agent = `${device.clientId};${device.appVersion}-${device.appBuild}`;
      request.headers.set(Header.LumtorAgent, agent);
      request.headers.set(Header.LumtorDeviceId, device.deviceId);
    }
    request.headers.set(Header.AcceptLanguage, this.localeManager.getLocale());
    return request;
  };
}
