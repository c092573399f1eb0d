import axios, { type AxiosAdapter, type AxiosError, type AxiosStatic } from 'axios';
import { type RunningService, startService } from 'lumtor-service';
import { messageName, type NetworkSession, SessionManager } from 'lumtor-store-core';
import { hostBridge } from 'lumtor-store-platform';

export interface TestService extends RunningService {
  /** The core requests that reached the host, in their order. */
  heardByHost: { name: string; payload: unknown }[];
  /** Signs a customer in without the way through the login. */
  signInAs(email: string): void;
}

/** Jest takes axios' build for phones, and there is no phone to send anything. */
const sendFromNode: AxiosAdapter = async (config) => {
  const forNode: AxiosStatic = require('axios/dist/node/axios.cjs');
  // As the phone's does: a call without a body has no type for it.
  if (config.data === undefined) config.headers.delete('Content-Type');
  try {
    return await forNode.getAdapter('http')(config);
  } catch (failure) {
    // A failed test hands its failure from process to process, and no socket can go there.
    for (const holder of [failure, (failure as AxiosError).response]) {
      if (holder) Object.defineProperty(holder, 'request', { enumerable: false });
    }
    throw failure;
  }
};

/**
 * The local service on a free port, sessions that lead to it, and a host that takes the session
 * headers in as the real one does. Call it before the first repository is made.
 */
export const startTestService = async (): Promise<TestService> => {
  axios.defaults.adapter = sendFromNode;

  const service = await startService();
  const sessions = SessionManager.getInstance();
  const heardByHost: TestService['heardByHost'] = [];
  const hear = (name: string, act: (payload: unknown) => void = () => undefined) =>
    hostBridge.handle(messageName('coreapi', 'request', name), async (payload) => {
      heardByHost.push({ name, payload });
      act(payload);
    });
  const update = (change: Partial<NetworkSession>) =>
    sessions.setNetworkSession({
      baseUrl: service.url,
      ...sessions.getNetworkSession(),
      ...change,
    });

  sessions.setDeviceSession({
    apiVersion: '15',
    appBuild: '200',
    appVersion: '1.15.0',
    clientId: '1000',
    deviceId: 'device-1',
    deviceModel: 'Test phone',
  });
  sessions.setNetworkSession({ baseUrl: service.url });
  hear('updateNetworkSessionNative', (payload) => update(payload as Partial<NetworkSession>));
  hear('updateUserSessionNative');
  hear('updateLocaleNative');

  return {
    ...service,
    heardByHost,
    signInAs: (email) => update({ token: service.signIn(email).token }),
  };
};
