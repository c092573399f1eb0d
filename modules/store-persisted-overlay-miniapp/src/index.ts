import { AppRegistry } from 'react-native';
import { App } from './App';
// The store must receive the host's carts from start-up.
import './store';

export { FlyToBasketProvider, type Position } from 'lumtor-store-basket';

AppRegistry.registerComponent('VezoveZezudPersistedFullScreenOverlayMiniApp', () => App);
