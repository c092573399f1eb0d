export { customerChanges, SessionManager } from './SessionManager';
export type { DeviceSession, EnvironmentSession, NetworkSession, UserSession } from './sessions';
