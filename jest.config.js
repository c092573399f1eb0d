const preset = require('jest-expo/jest-preset');

/** Packages that ship ES modules, which Node cannot load untransformed. */
const esModules = [
  '@tabler',
  '@reduxjs',
  'redux',
  'react-redux',
  'immer',
  'reselect',
  'uuid',
  'mobx',
  'mobx-react-lite',
  'lumtor-[a-z-]+',
];

module.exports = {
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      roots: ['<rootDir>/modules', '<rootDir>/entry', '<rootDir>/host'],
      resolver: 'react-native-worklets/jest/resolver.js',
      transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
        pattern.replace('(?!', `(?!${esModules.map((name) => `${name}/`).join('|')}|`),
      ),
      testPathIgnorePatterns: ['/node_modules/'],
      setupFiles: ['react-native-gesture-handler/jestSetup'],
      setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
    },
    {
      displayName: 'service',
      testEnvironment: 'node',
      roots: ['<rootDir>/service'],
      transform: { '\\.[jt]s$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
};
