const { Platform } = require('react-native');

// React Native's Jest preset reports version 1000.0.0, which makes libraries call deprecated APIs.
Object.assign(Platform.constants.reactNativeVersion, { major: 0, minor: 86 });

// As on a phone. react-redux takes anything else for a server, where nested `connect`s miss updates.
Object.defineProperty(globalThis, 'navigator', {
  configurable: true,
  value: { product: 'ReactNative' },
});

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// Loading the real Sentry SDK takes twenty seconds on a cold cache.
jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  captureException: jest.fn(),
  addBreadcrumb: jest.fn(),
  setUser: jest.fn(),
}));
// There is no native module in Jest: use the in-memory bridge, whose host side tests can script.
jest.mock('lumtor-store-platform/src/bridge/bridge', () =>
  require('lumtor-store-platform/src/bridge/bridge.web'),
);
jest.mock('react-native-maps', () =>
  require('lumtor-store-platform/src/map/testing/reactNativeMapsMock'),
);
jest.mock('expo-camera', () => require('lumtor-store-platform/src/camera/testing/expoCameraMock'));
jest.mock('expo-image-picker', () =>
  require('lumtor-store-platform/src/camera/testing/expoImagePickerMock'),
);
jest.mock(
  '@gorhom/bottom-sheet',
  () =>
    require('lumtor-store-design-system/src/sheets/testing/gorhomBottomSheetMock')
      .gorhomBottomSheetMock,
);

// One second is too short for `findBy…` and `waitFor` on a busy machine. The package's index would
// load the renderer into every suite, so only its settings are imported.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 20_000 });
