import * as sentry from '@sentry/react-native';
import { SessionManager } from '../session';
import { ErrorMonitoring, reportError } from '.';

const mockLoaded = jest.fn();
const mockDatadog = {
  initialize: jest.fn(),
  setUserInfo: jest.fn(),
  clearUserInfo: jest.fn(),
  addError: jest.fn(),
};
jest.mock('@datadog/mobile-react-native', () => {
  mockLoaded();
  return {
    CoreConfiguration: class {
      constructor(...settings: unknown[]) {
        Object.assign(this, { settings });
      }
    },
    DdRum: mockDatadog,
    DdSdkReactNative: mockDatadog,
    ErrorSource: { CONSOLE: 'CONSOLE', CUSTOM: 'CUSTOM' },
    RumActionType: {},
    TrackingConsent: { GRANTED: 'GRANTED' },
  };
});

const flushPromises = () => new Promise((resolve) => setImmediate(resolve));
const sessions = SessionManager.getInstance();
const user = (userId: string) => ({ userId, featureFlags: ['DELETE_ACCOUNT'] });

it('initializes Sentry and Datadog and sets the user only once the host has configured them', async () => {
  ErrorMonitoring.init();
  sessions.setUserSession(user('7'));
  sessions.setEnvironmentSession(undefined);
  expect(ErrorMonitoring.isInitialized).toBe(false);

  sessions.setEnvironmentSession({ environment: 'test' });
  sessions.setUserSession(user('8'));
  await flushPromises();
  expect(mockLoaded).not.toHaveBeenCalled();
  expect(sentry.init).not.toHaveBeenCalled();
  expect(sentry.setUser).not.toHaveBeenCalled();

  sessions.setEnvironmentSession({
    environment: 'test',
    sentryDsn: 'https://key@sentry.test/1',
    datadogApplicationId: 'app',
    datadogClientToken: 'client',
  });
  await flushPromises();
  expect(sentry.init).toHaveBeenCalledWith(
    expect.objectContaining({ dsn: 'https://key@sentry.test/1', environment: 'test' }),
  );
  expect(jest.mocked(sentry.setUser).mock.calls).toEqual([[{ id: '8' }]]);
  const [{ settings }] = mockDatadog.initialize.mock.calls[0];
  expect(settings.slice(0, 2)).toEqual(['client', 'test']);
  expect(mockDatadog.setUserInfo.mock.calls).toEqual([[{ id: '8' }]]);

  sessions.setUserSession(undefined);
  await flushPromises();
  expect(sentry.setUser).toHaveBeenLastCalledWith(null);
  expect(mockDatadog.clearUserInfo).toHaveBeenCalledTimes(1);
});

it('keeps secrets out of errors and the names of taps', () => {
  const { rumConfiguration } = mockDatadog.initialize.mock.calls[0][0].settings[3];
  const error = {
    source: 'SOURCE',
    message: 'No customer a@b.test',
    stacktrace: 'Error: No customer a@b.test\n    at login (index.js:1:2)',
    context: { config: { headers: { 'x-lumtor-auth': 'token' }, data: 'secret' } },
  };
  expect(rumConfiguration.errorEventMapper(error)).toEqual({
    source: 'SOURCE',
    message: 'No customer …',
    stacktrace: 'Error: No customer …\n    at login (index.js:1:2)',
    context: {},
  });
  expect(rumConfiguration.errorEventMapper({ ...error, source: 'CONSOLE' })).toBeNull();

  const tap = { name: 'Entry.Landing.LoginButton' };
  expect(rumConfiguration.actionEventMapper(tap)).toBe(tap);
  const row = { name: 'Entry.AddressSuggestion.AddressSuggestionItem.1018 GX' };
  expect(rumConfiguration.actionEventMapper(row)).toBeNull();

  const beforeSend = jest.mocked(sentry.init).mock.calls[0]?.[0].beforeSend;
  const event = beforeSend?.(
    {
      type: undefined,
      request: { url: 'https://shop.test/?token=1' },
      extra: { __serialized__: { password: 'secret' } },
      breadcrumbs: [{ message: 'typed' }],
      user: { id: '8', ip_address: '1.2.3.4' },
      exception: { values: [{ type: 'Error', value: 'No customer a@b.test' }] },
    },
    {},
  );
  expect(JSON.parse(JSON.stringify(event))).toEqual({
    user: { id: '8' },
    exception: { values: [{ type: 'Error', value: 'No customer …' }] },
  });
});

it.each([
  [
    Object.assign(new Error('No customer a@b.test'), { config: { token: 'secret' } }),
    'Login: No customer …',
  ],
  ['Unable to retrieve session.', 'Login: Unable to retrieve session.'],
  [{ password: 'secret' }, 'Login: Unknown error'],
])(
  'reportError sends a scrubbed copy to both tools and the console (%#)',
  async (error, message) => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    reportError(error, 'Login');
    await flushPromises();
    const [reported] = consoleError.mock.calls[0] ?? [];
    consoleError.mockRestore();

    expect(reported.message).toBe(message);
    expect(JSON.stringify([reported, reported.stack])).not.toMatch(/secret|a@b/);
    expect(jest.mocked(sentry.captureException).mock.lastCall?.[0]).toBe(reported);
    expect(mockDatadog.addError).toHaveBeenLastCalledWith(message, 'CUSTOM', reported.stack);
  },
);
