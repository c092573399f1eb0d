import { bridge } from 'lumtor-store-platform';
import type {
  DeviceSession,
  EnvironmentSession,
  NetworkSession,
  UserSession,
} from '../session/sessions';
import { createRequests } from './createRequests';
import { message, messageOfFields } from './message';

const requests = createRequests(
  bridge,
  { name: 'SessionApi', identifier: 'coreapi' },
  {
    setDeviceSession: messageOfFields<DeviceSession>()([
      'apiVersion',
      'appBuild',
      'appVersion',
      'clientId',
      'deviceId',
      'deviceModel',
    ]),
    setEnvironmentSession: message<EnvironmentSession | undefined>(),
    setStoreSession: message<unknown>(),
    updateNetworkSessionDudero: message<NetworkSession | undefined>(),
    updateNetworkSessionNative: message<Partial<NetworkSession>>(),
    updateUserSessionDudero: message<UserSession | undefined>(),
    updateUserSessionNative: message<Partial<UserSession>>(),
  },
);

export const SessionApi = { requests: () => requests };
