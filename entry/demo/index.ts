import { AppRegistry } from 'react-native';
import { inApp } from './inApp';
import { Profile } from './Profile';
import { Shop } from './Shop';

const shop = inApp(Shop);
const profile = inApp(Profile);

// They stand in for the shopping and the profile mini-app until those exist.
AppRegistry.registerComponent('Demo.Shop', () => shop);
AppRegistry.registerComponent('Demo.Profile', () => profile);
