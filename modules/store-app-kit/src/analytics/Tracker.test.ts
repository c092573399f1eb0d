import { trackerSettings } from './Tracker';

const device = {
  apiVersion: '15',
  appBuild: '812',
  appVersion: '1.4.0',
  clientId: '3000',
  deviceId: 'device-1',
  deviceModel: 'Test phone',
};

it.each([
  ['https://shop.test', 'https://shop.test/analytics'],
  ['http://shop.test', 'https://shop.test/analytics'],
  ['shop.test:8443', 'https://shop.test:8443/analytics'],
  ['http://localhost:4010', 'http://localhost:4010/analytics'],
  ['http://127.0.0.1', 'http://127.0.0.1/analytics'],
  ['https://localhost', 'https://localhost/analytics'],
  ['http://localhost.shop.test', 'https://localhost.shop.test/analytics'],
  ['http://127.0.0.1.shop.test', 'https://127.0.0.1.shop.test/analytics'],
])('the collector endpoint for %s is %s', (baseUrl, endpoint) => {
  expect(trackerSettings({ baseUrl }, device).endpoint).toBe(endpoint);
});

it('builds the app id from platform, version and build', () => {
  const appIds = ['3000', '1000'].map(
    (clientId) => trackerSettings({ baseUrl: '' }, { ...device, clientId }).appId,
  );
  expect(appIds).toEqual(['android-1.4.0-812', 'ios-1.4.0-812']);
});
