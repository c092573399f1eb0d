/*
 * Adds the current session token to a request, reading it anew for each one.
 */
import type { SessionManager } from '../../session';
import { Header } from '../Header';
import type { HttpRequest, RequestInterceptor } from './Interceptor';

export class AuthenticationInterceptor implements RequestInterceptor {
  constructor(private readonly sessionManager: SessionManager) {}

  success = (request: HttpRequest) => {
    const session = this.sessionManager.getNetworkSession();
    // Without a session the request fails here; a session without a token passes, with no token
    // header.
    if (!session) throw 'Unable to authenticate user.';
    if (session.token) request.headers.set(Header.LumtorAuthToken, session.token);
    return request;
  };
}
