import type { Sessions } from '../sessions';
import type { Settings } from './readSettings';

/** What the host knows before the service has said anything. */
export const firstSessions = ({ service, locale, flags }: Settings): Sessions => ({
  device: {
    apiVersion: '15',
    appBuild: '1',
    appVersion: '1.0.0',
    clientId: '2000',
    deviceId: 'browser',
    deviceModel: 'Browser',
  },
  network: { baseUrl: service },
  user: flags.length > 0 ? { userId: '', featureFlags: flags } : undefined,
  environment: { environment: 'local' },
  locale,
});
