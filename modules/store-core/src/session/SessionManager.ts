import { BehaviorSubject, type Observable } from 'rxjs';
import type { DeviceSession, EnvironmentSession, NetworkSession, UserSession } from './sessions';

/** The sessions that the host keeps, as it last sent them. Only its requests set them. */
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

  getDeviceSession = () => this.deviceSession.value;
  getNetworkSession = () => this.networkSession.value;
  getUserSession = () => this.userSession.value;

  getDeviceSessionObservable = (): Observable<DeviceSession | undefined> => this.deviceSession;
  getNetworkSessionObservable = (): Observable<NetworkSession | undefined> => this.networkSession;
  getUserSessionObservable = (): Observable<UserSession | undefined> => this.userSession;
  getEnvironmentSessionObservable = (): Observable<EnvironmentSession | undefined> =>
    this.environmentSession;

  setDeviceSession = (session?: DeviceSession) => this.deviceSession.next(session);
  setNetworkSession = (session?: NetworkSession) => this.networkSession.next(session);
  setUserSession = (session?: UserSession) => this.userSession.next(session);
  setEnvironmentSession = (session?: EnvironmentSession) => this.environmentSession.next(session);
}
