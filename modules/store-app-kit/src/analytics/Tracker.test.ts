import AsyncStorage from '@react-native-async-storage/async-storage';
import { newTracker } from '@snowplow/react-native-tracker';
import { waitFor } from '@testing-library/react-native';
import { BehaviorSubject } from 'rxjs';
import { Tracker, trackerSettings } from './Tracker';

jest.mock('@snowplow/react-native-tracker', () => ({ newTracker: jest.fn() }));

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

it('does not hold on to calls when the tracker has failed to start', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  const started = { addGlobalContexts() {}, setScreenResolution() {}, setUserId() {} };
  jest
    .mocked(newTracker)
    .mockRejectedValueOnce(new Error('No storage'))
    .mockResolvedValueOnce(started as never);
  const settings = new BehaviorSubject({ appId: 'app', endpoint: 'https://one.test' });
  const tracker = new Tracker(settings);
  const [before, after] = [jest.fn(), jest.fn()];

  tracker.track(before);
  await waitFor(() => expect(logged).toHaveBeenCalled());
  tracker.track(before);
  settings.next({ appId: 'app', endpoint: 'https://two.test' });
  await waitFor(() => {
    tracker.track(after);
    expect(after).toHaveBeenCalledWith(started);
  });

  expect(before).not.toHaveBeenCalled();
  logged.mockRestore();
});

it('keeps the queue of unsent events small enough for Android to read it back', async () => {
  const event = { payload: { e: 'ue', cx: 'x'.repeat(4000) } };
  let queue = JSON.stringify(Array(999).fill(event));
  const asyncStorage = {
    getItem: async (key: string) => (key === 'snowplow_com.lumtor' ? queue : null),
    setItem: async (key: string, value: string) => {
      if (key === 'snowplow_com.lumtor') queue = value;
    },
  };
  const snowplow = jest.requireActual('@snowplow/react-native-tracker');
  jest
    .mocked(newTracker)
    .mockImplementationOnce((settings) => snowplow.newTracker({ ...settings, asyncStorage }));

  const offline = { appId: 'app', endpoint: 'https://offline.test/analytics' };
  new Tracker(new BehaviorSubject(offline)).track((tracker) =>
    tracker.trackScreenViewEvent({ name: 'basket' }),
  );
  await waitFor(() => expect(queue).toContain('ue_px'));
  expect(queue.length).toBeLessThan(2 * 1024 * 1024);
});

it('starts with an empty queue when Android cannot read the stored one back', async () => {
  jest.mocked(AsyncStorage.getItem).mockImplementation(async (key) => {
    if (key === 'snowplow_com.lumtor') throw new Error('Row too big to fit into CursorWindow');
    return null;
  });
  const snowplow = jest.requireActual('@snowplow/react-native-tracker');
  jest.mocked(newTracker).mockImplementationOnce(snowplow.newTracker);

  const track = jest.fn();
  const settings = { appId: 'app', endpoint: 'https://offline.test/analytics' };
  new Tracker(new BehaviorSubject(settings)).track(track);
  await waitFor(() => expect(track).toHaveBeenCalled());
});
