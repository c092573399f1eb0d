import { AppRegistry } from 'react-native';
import { App } from './App';
// Creates the store now, so that it gets the carts that the host sends before a root mounts.
import './store';

AppRegistry.registerComponent('VezoveZezudBasketMiniApp', () => App);
