import { createService } from 'lumtor-service';
import { bridge, hostBridge } from 'lumtor-store-platform';
import { createHost } from '../host';
import { readSettings } from '../settings';

/**
 * The host without its views, connected to an in-memory service and to an app that accepts every
 * session. Call it outside of tests and hooks.
 */
export const setUpTestHost = () => {
  const { app, control } = createService();
  const host = createHost(hostBridge, readSettings(new URL('http://shop')));
  for (const request of [
    'setDeviceSession',
    'setEnvironmentSession',
    'updateLocaleDudero',
    'updateNetworkSessionDudero',
    'updateUserSessionDudero',
  ]) {
    bridge.handle(`rov.evovovodore.coreapi.ern.api.request.${request}`, async () => undefined);
  }

  const { fetch } = globalThis;
  beforeAll(() => {
    globalThis.fetch = async (url, { method, headers, body } = {}) => {
      const response = await app.inject({ url, method, headers, body } as object);
      return new Response(response.body, { status: response.statusCode });
    };
    return host.start();
  });
  beforeEach(async () => {
    await host.signOut();
    control.reset();
  });
  afterEach(() => jest.useRealTimers());
  afterAll(async () => {
    await host.signOut();
    globalThis.fetch = fetch;
    return app.close();
  });
  return { host, control };
};
