import type { SessionManager } from '../session';

/** Tells whether the customer who sent a request is still the one who would get the response. */
export class RequestCustomer {
  private readonly isSameCustomer: () => boolean;
  private newToken?: unknown;

  constructor(private readonly sessions: SessionManager) {
    this.isSameCustomer = sessions.captureCustomer();
  }

  /** False once the customer has signed in, signed out or switched accounts. */
  isCurrent = (): boolean =>
    this.isSameCustomer() || (this.newToken !== undefined && this.newToken === this.token);

  /** The response to a login has a new token, and changes the customer itself once the host has it. */
  expectToken = (token: unknown): void => {
    if (token !== this.token) this.newToken = token;
  };

  private get token() {
    return this.sessions.getNetworkSession()?.token;
  }
}
