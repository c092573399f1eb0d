import { filter, merge, Subscription } from 'rxjs';
import type { SessionManager } from '../session';

/** Tells whether the customer who sent a request is still the one who would get the response. */
export class RequestCustomer {
  private isSameCustomer: () => boolean;
  private readonly sessionChanges = new Subscription();

  constructor(private readonly sessions: SessionManager) {
    this.isSameCustomer = sessions.captureCustomer();
  }

  /**
   * False once the customer has signed in, signed out or switched accounts. Waits for the end of an
   * account switch, because the host can refuse it.
   */
  isCurrent = async (): Promise<boolean> => {
    await this.sessions.waitForAccountSwitch();
    return this.isSameCustomer();
  };

  /**
   * The response to a login has a new token, and belongs to the customer whom the host signs in with
   * it. The host may replace that token again before the response has been emitted.
   */
  expectToken = (token: unknown): void => {
    if (!token || token === this.token) return;
    const { getNetworkSessionObservable, getUserSessionObservable } = this.sessions;
    this.sessionChanges.add(
      merge(getNetworkSessionObservable(), getUserSessionObservable())
        .pipe(filter(() => token === this.token))
        .subscribe(() => {
          this.isSameCustomer = this.sessions.captureCustomer();
        }),
    );
  };

  /** Call it when the request has ended. */
  dispose = (): void => this.sessionChanges.unsubscribe();

  private get token() {
    return this.sessions.getNetworkSession()?.token;
  }
}
