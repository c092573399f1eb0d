import { AppRegistry } from 'react-native';
import { Account } from './Account';
import { Shop } from './Shop';

// They stand in for the shopping and the profile mini-app until those exist.
AppRegistry.registerComponent('Demo.Products', () => Shop);
AppRegistry.registerComponent('Demo.SignIn', () => Account);
