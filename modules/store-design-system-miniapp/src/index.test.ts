import { AppRegistry } from 'react-native';
import '.';

it('registers its roots in the order of the host', () => {
  const name = 'VezoveZezudDesignSystemMiniApp';
  expect(AppRegistry.getAppKeys().filter((key) => key.startsWith(name))).toEqual([
    `${name}.ZMLView`,
    `${name}.Snackbar`,
    `${name}.AsyncZMLView`,
  ]);
});
