import { configureStore } from '@reduxjs/toolkit';
import { AppProvider } from 'lumtor-store-app-kit';
import { syncCartState } from 'lumtor-store-basket';
import { cartSlice } from 'lumtor-store-core';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { Profile } from './Profile';

const store = syncCartState(configureStore({ reducer: { cartState: cartSlice.reducer } }));

/** Wraps a screen in the providers that a mini-app's root has. */
const withProviders =
  <Props extends object>(Screen: ComponentType<Props>) =>
  (props: Props) => (
    <AppProvider store={store}>
      <Screen {...props} />
    </AppProvider>
  );

const ProfileRoot = withProviders(Profile);

// A placeholder for the profile mini-app, in the browser only.
AppRegistry.registerComponent('Demo.Profile', () => ProfileRoot);
