import { combineReducers } from '@reduxjs/toolkit';
import { createAppStore, showGenericErrorToast } from 'lumtor-store-app-kit';
import { FlyToBasketProvider, syncCartState } from 'lumtor-store-basket';
import { cartSlice } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import {
  createPagePlatformEpic,
  pagePlatformDependencies,
  pagePlatformSlice,
} from 'lumtor-store-page-platform';

export const rootReducer = combineReducers({
  cartState: cartSlice.reducer,
  pagePlatformState: pagePlatformSlice.reducer,
});

export const rootEpic = createPagePlatformEpic();

const dependencies = {
  ...pagePlatformDependencies(),
  flyToBasketProvider: FlyToBasketProvider.getInstance(),
  toastProvider: ToastProvider.getInstance(),
};

/** One per process, shared by all roots. It follows the host's cart from start-up on. */
export const shoppingStore = syncCartState(
  createAppStore({
    reducer: rootReducer,
    epic: rootEpic,
    dependencies,
    onEpicError: showGenericErrorToast,
  }),
);
