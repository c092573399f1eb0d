/*
 * Registers the three roots with React Native under one shared prefix, as a side effect of being
 * imported.
 */
import { AppRegistry } from 'react-native';
import { AsyncZMLViewRoot, SnackbarRoot, ZMLViewRoot } from './App';

const name = 'VezoveZezudDesignSystemMiniApp';

AppRegistry.registerComponent(`${name}.ZMLView`, () => ZMLViewRoot);
AppRegistry.registerComponent(`${name}.Snackbar`, () => SnackbarRoot);
AppRegistry.registerComponent(`${name}.AsyncZMLView`, () => AsyncZMLViewRoot);
