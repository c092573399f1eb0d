const { Platform } = require('react-native');

require('react-native-reanimated').setUpTests();

// Jest's phone calls itself 1000.0.0, and packages then ask it for what is deprecated.
Object.assign(Platform.constants.reactNativeVersion, { major: 0, minor: 86 });

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// Loading the real ones costs twenty seconds on a cold cache.
jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  captureException: jest.fn(),
  addBreadcrumb: jest.fn(),
  setUser: jest.fn(),
}));
// Without a phone there is no native module: both ends of the bridge live in the test.
jest.mock('lumtor-store-platform/src/bridge/ends', () =>
  require('lumtor-store-platform/src/bridge/ends.web'),
);
