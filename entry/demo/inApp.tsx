/*
 * Wraps a screen in the app's provider together with a cart store.
 */
import { configureStore } from '@reduxjs/toolkit';
import { AppProvider } from 'lumtor-store-app-kit';
import { syncCartState } from 'lumtor-store-basket';
import { cartSlice } from 'lumtor-store-core';
import type { ComponentType } from 'react';

/**
 * Created once when the module loads, so all the roots wrapped here share one cart state.
 */
const store = syncCartState(configureStore({ reducer: { cartState: cartSlice.reducer } }));

/** A root with what stands around each mini-app. */
export const inApp =
  <Props extends object>(Screen: ComponentType<Props>) =>
  (props: Props) => (
    <AppProvider store={store}>
      <Screen {...props} />
    </AppProvider>
  );
