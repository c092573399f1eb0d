import { AppRegistry } from 'react-native';
import { Account } from './Account';
import { Products } from './Products';

// They stand in for the shopping and the profile mini-app until those exist.
AppRegistry.registerComponent('Demo.Products', () => Products);
AppRegistry.registerComponent('Demo.SignIn', () => Account);
