const iosPreset = require('jest-expo/jest-preset');
const androidPreset = require('jest-expo/android/jest-preset');

/** Packages that ship ES modules, which Node cannot load untransformed. */
const esModules = [
  '@tabler',
  '@reduxjs',
  '@shopify/flash-list',
  'redux',
  'redux-observable',
  'react-redux',
  'immer',
  'reselect',
  'uuid',
  'mobx',
  'mobx-react-lite',
  'valibot',
  'lumtor-[a-z-]+',
];

const sources = '\\.[jt]sx?$';

const phoneProject = (preset, displayName) => ({
  displayName,
  roots: ['<rootDir>/modules', '<rootDir>/entry', '<rootDir>/host'],
  resolver: 'react-native-worklets/jest/resolver.js',
  transform: {
    [sources]: [
      'babel-jest',
      {
        caller: preset.transform[sources][1].caller,
        configFile: require.resolve('./jest.babel.js'),
      },
    ],
  },
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', `(?!${esModules.map((name) => `${name}/`).join('|')}|`),
  ),
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
});

module.exports = {
  // Imports are lazy (jest.babel.js), so the first test of a suite also pays for loading modules.
  testTimeout: 60_000,
  projects: [
    {
      ...phoneProject(iosPreset, 'ios'),
      preset: 'jest-expo',
      testPathIgnorePatterns: ['/node_modules/', '\\.android\\.test\\.'],
    },
    {
      ...phoneProject(androidPreset, 'android'),
      preset: 'jest-expo/android',
      // Touch handling differs on Android, so these suites run on both platforms.
      testMatch: ['**/*[tT]ouch*.test.tsx', '**/sheets/*.test.tsx', '**/*.android.test.ts?(x)'],
    },
    {
      displayName: 'node',
      testEnvironment: 'node',
      roots: ['<rootDir>/service', '<rootDir>/scripts', '<rootDir>/phone-check'],
      transform: { '\\.[jt]s$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
};
