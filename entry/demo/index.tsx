import { configureStore } from '@reduxjs/toolkit';
import { AppProvider } from 'lumtor-store-app-kit';
import { syncCartState } from 'lumtor-store-basket';
import { cartSlice } from 'lumtor-store-core';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { Profile } from './Profile';
import { Shop } from './Shop';

const store = syncCartState(configureStore({ reducer: { cartState: cartSlice.reducer } }));

/** Wraps a screen in the providers that a mini-app's root has. */
const withProviders =
  <Props extends object>(Screen: ComponentType<Props>) =>
  (props: Props) => (
    <AppProvider store={store}>
      <Screen {...props} />
    </AppProvider>
  );

const ShopRoot = withProviders(Shop);
const ProfileRoot = withProviders(Profile);

// Placeholders for the shopping and profile mini-apps, in the browser only.
AppRegistry.registerComponent('Demo.Shop', () => ShopRoot);
AppRegistry.registerComponent('Demo.Profile', () => ProfileRoot);
