/*
 * Importing the index runs its registrations, and the keys must come back in that order.
 */
import { AppRegistry } from 'react-native';
import '.';

it('registers its three roots in order', () => {
  const name = 'VezoveZezudDesignSystemMiniApp';
  expect(AppRegistry.getAppKeys().filter((key) => key.startsWith(name))).toEqual([
    `${name}.ZMLView`,
    `${name}.Snackbar`,
    `${name}.AsyncZMLView`,
  ]);
});
