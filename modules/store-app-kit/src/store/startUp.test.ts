/*
 * Checks that creating a store with an empty epic group loads none of three view libraries, whose
 * mock factories each record a name once their module is required.
 */
import { combineEpics, commonDependencies, createAppStore } from '..';

const mockLoadedLibraries: string[] = [];
jest.mock('react-native-reanimated', () => mockLoadedLibraries.push('reanimated'));
jest.mock('react-native-gesture-handler', () => mockLoadedLibraries.push('gesture-handler'));
jest.mock('@react-navigation/native', () => mockLoadedLibraries.push('navigation'));

// Some stores are created at start-up, before any root is mounted.
test('creating a store loads no view library', () => {
  createAppStore({ reducer: () => null, epic: combineEpics(), dependencies: commonDependencies() });
  expect(mockLoadedLibraries).toEqual([]);
});
