export { type FeatureFlag, isFeatureEnabled } from './featureFlags';
export { customerChanges, SessionManager } from './SessionManager';
export type { DeviceSession, EnvironmentSession, NetworkSession, UserSession } from './sessions';
