/*
 * Registers the two root components that the native host can start, each under the name it must
 * ask for.
 */
import { FullScreenOverlay } from 'lumtor-store-app-kit';
import { AppRegistry } from 'react-native';
import { App } from './App';

AppRegistry.registerComponent('VezoveZezudProfileMiniApp', () => App);
AppRegistry.registerComponent('FullScreenOverlay', () => FullScreenOverlay);
