require('react-native-reanimated').setUpTests();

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
