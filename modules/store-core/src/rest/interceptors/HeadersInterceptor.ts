/*
 * Labels each request with the device and the language, both read when the request passes through,
 * so a change of locale applies from the next request on.
 */
import type { LocaleManager } from '../../locale';
import type { SessionManager } from '../../session';
import { Header } from '../Header';
import type { HttpRequest, RequestInterceptor } from './Interceptor';

export class HeadersInterceptor implements RequestInterceptor {
  constructor(
    private readonly localeManager: LocaleManager,
    private readonly sessionManager: SessionManager,
  ) {}

  success = (request: HttpRequest) => {
    const device = this.sessionManager.getDeviceSession();
    // Without a device session the request still goes out, with the language alone.
    if (device) {
      // Client "shop", version "1.2" and build "34" give "shop;1.2-34".
      const agent = `${device.clientId};${device.appVersion}-${device.appBuild}`;
      request.headers.set(Header.LumtorAgent, agent);
      request.headers.set(Header.LumtorDeviceId, device.deviceId);
    }
    request.headers.set(Header.AcceptLanguage, this.localeManager.getLocale());
    return request;
  };
}
