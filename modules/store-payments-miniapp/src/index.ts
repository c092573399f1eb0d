/*
 * Registers the request handlers, then the root component under its name.
 */
import { AppRegistry } from 'react-native';
import { App } from './App';
import { registerAppRequestHandlers } from './requestHandlers';

registerAppRequestHandlers();
AppRegistry.registerComponent('VezoveZezudPaymentsMiniApp', () => App);
