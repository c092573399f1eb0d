import { AppRegistry } from 'react-native';
import { Account } from './Account';
import { inApp } from './inApp';
import { Shop } from './Shop';

const shop = inApp(Shop);
const account = inApp(Account);

// They stand in for the shopping and the profile mini-app until those exist.
AppRegistry.registerComponent('Demo.Products', () => shop);
AppRegistry.registerComponent('Demo.SignIn', () => account);
