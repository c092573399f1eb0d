import axios, { type AxiosAdapter, type AxiosError, type AxiosStatic } from 'axios';
import { type RunningService, startService } from 'lumtor-service';
import { messageName, type NetworkSession, SessionManager } from 'lumtor-store-core';
import { hostBridge } from 'lumtor-store-platform';

export interface TestService extends RunningService {
  /** The session and locale requests that the host received, in order. */
  receivedByHost: { name: string; payload: unknown }[];
  /** Puts the customer's token into the network session, skipping the login. */
  signInAs(email: string): void;
  signOut(): void;
  /** The bodies of the requests to a path, in order. */
  bodiesSentTo(path: string, method?: string): unknown[];
}

/** Jest resolves the React Native build of axios, which needs a real XMLHttpRequest. */
const nodeAdapter: AxiosAdapter = async (config) => {
  const nodeAxios: AxiosStatic = require('axios/dist/node/axios.cjs');
  // Like the XHR adapter: no content type without a body.
  if (config.data === undefined) config.headers.delete('Content-Type');
  try {
    return await nodeAxios.getAdapter('http')(config);
  } catch (failure) {
    // Jest serializes a failed test's error between workers, which fails on a socket.
    for (const holder of [failure, (failure as AxiosError).response]) {
      if (holder) Object.defineProperty(holder, 'request', { enumerable: false });
    }
    throw failure;
  }
};

/**
 * Starts the local service on a free port, points the sessions at it and handles session updates as
 * the host does. Call it before the first repository is created.
 */
export const startTestService = async (): Promise<TestService> => {
  axios.defaults.adapter = nodeAdapter;

  const service = await startService();
  const sessions = SessionManager.getInstance();
  const receivedByHost: TestService['receivedByHost'] = [];
  const handle = (name: string, act: (payload: unknown) => void = () => undefined) =>
    hostBridge.handle(messageName('coreapi', 'request', name), async (payload) => {
      receivedByHost.push({ name, payload });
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
  handle('updateNetworkSessionNative', (payload) => update(payload as Partial<NetworkSession>));
  handle('updateUserSessionNative');
  handle('updateLocaleNative');

  return {
    ...service,
    receivedByHost,
    signInAs: (email) => update({ token: service.signIn(email).token }),
    signOut: () => update({ token: undefined }),
    bodiesSentTo: (path, method) =>
      service
        .received()
        .filter((request) => request.path === path && (!method || request.method === method))
        .map(({ body }) => body),
  };
};
