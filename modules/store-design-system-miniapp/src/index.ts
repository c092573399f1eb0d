import { AppRegistry } from 'react-native';
import { AsyncZMLView, ZMLView } from './markup';
import { Snackbar } from './snackbar';

const name = 'VezoveZezudDesignSystemMiniApp';

AppRegistry.registerComponent(`${name}.ZMLView`, () => ZMLView);
AppRegistry.registerComponent(`${name}.Snackbar`, () => Snackbar);
AppRegistry.registerComponent(`${name}.AsyncZMLView`, () => AsyncZMLView);
