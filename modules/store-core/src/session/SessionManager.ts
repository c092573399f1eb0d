import { BehaviorSubject, filter, map, type Observable, pairwise } from 'rxjs';
import type { DeviceSession, EnvironmentSession, NetworkSession, UserSession } from './sessions';

/** Signing in is not a change of customer. Hosts signal sign-out with no session or an empty id. */
const isCustomerChange = (previous?: UserSession, next?: UserSession) =>
  Boolean(previous?.userId) && previous?.userId !== next?.userId;

/** Emits when the user id changes from one customer to another, or to none. */
export const customerChanges = (
  userSessions: Observable<UserSession | undefined>,
): Observable<void> =>
  userSessions.pipe(
    pairwise(),
    filter(([previous, next]) => isCustomerChange(previous, next)),
    map(() => undefined),
  );

/** The latest sessions sent by the host, which owns them. Only its bridge requests set them. */
export class SessionManager {
  private static instance?: SessionManager;

  static getInstance(): SessionManager {
    SessionManager.instance ??= new SessionManager();
    return SessionManager.instance;
  }

  private readonly deviceSession = new BehaviorSubject<DeviceSession | undefined>(undefined);
  private readonly networkSession = new BehaviorSubject<NetworkSession | undefined>(undefined);
  private readonly userSession = new BehaviorSubject<UserSession | undefined>(undefined);
  private readonly environmentSession = new BehaviorSubject<EnvironmentSession | undefined>(
    undefined,
  );
  private customerVersion = 0;
  private accountSwitch?: Promise<unknown>;

  getDeviceSession = () => this.deviceSession.value;
  getNetworkSession = () => this.networkSession.value;
  getUserSession = () => this.userSession.value;

  getDeviceSessionObservable = (): Observable<DeviceSession | undefined> => this.deviceSession;
  getNetworkSessionObservable = (): Observable<NetworkSession | undefined> => this.networkSession;
  getUserSessionObservable = (): Observable<UserSession | undefined> => this.userSession;
  getEnvironmentSessionObservable = (): Observable<EnvironmentSession | undefined> =>
    this.environmentSession;

  /** Emits on sign-out and on an account switch, not on sign-in. Does not replay. */
  getCustomerChangeObservable = (): Observable<void> => customerChanges(this.userSession);

  /**
   * Call when starting async work for the customer. The returned function tells whether the result
   * still applies: it is false for good after a sign-in, a sign-out or an account switch.
   */
  captureCustomer = (): (() => boolean) => {
    const version = this.customerVersion;
    return () => version === this.customerVersion && !this.accountSwitch;
  };

  /**
   * Runs an account switch. Nobody counts as the current customer before it ends: the host can refuse
   * it, even after it has taken some of the new sessions.
   */
  switchAccount = <Result>(sendSessions: () => Promise<Result>): Promise<Result> => {
    const token = this.getNetworkSession()?.token;
    const userId = this.getUserSession()?.userId;
    const accountSwitch = sendSessions().finally(() => {
      this.accountSwitch = undefined;
      if (token !== this.getNetworkSession()?.token || userId !== this.getUserSession()?.userId) {
        this.changeCustomer();
      }
    });
    this.accountSwitch = accountSwitch;
    return accountSwitch;
  };

  /** Resolves at once unless an account switch is in progress. */
  waitForAccountSwitch = async (): Promise<void> => {
    await Promise.allSettled([this.accountSwitch]);
  };

  setDeviceSession = (session?: DeviceSession) => this.deviceSession.next(session);
  setEnvironmentSession = (session?: EnvironmentSession) => this.environmentSession.next(session);

  setNetworkSession = (session?: NetworkSession) => {
    // On sign-out the token and the user id are cleared by separate requests, in either order.
    if (Boolean(this.getNetworkSession()?.token) !== Boolean(session?.token)) {
      this.changeCustomer();
    }
    this.networkSession.next(session);
  };

  setUserSession = (session?: UserSession) => {
    if (isCustomerChange(this.getUserSession(), session)) this.changeCustomer();
    this.userSession.next(session);
  };

  private changeCustomer() {
    if (!this.accountSwitch) this.customerVersion += 1;
  }
}
