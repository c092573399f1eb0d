/*
 * Assembles the overlay's Redux store from three reducers and the epics of both features, and
 * creates the shared one as soon as the module loads. Epics receive their providers as
 * dependencies, so `configureAppStore` accepts substitutes, while `getStore` fills in the
 * singletons.
 */
import { combineReducers } from '@reduxjs/toolkit';
import {
  combineEpics,
  createAppStore,
  type Epic,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import { FlyToBasketProvider, syncCartState } from 'lumtor-store-basket';
import { cartSlice } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import { bundleCloudEpics } from './bundleCloud/bundleCloudEpics';
import { bundleCloudSlice } from './bundleCloud/bundleCloudSlice';
import { flyToBasketEpics } from './flyToBasket/flyToBasketEpics';
import { flyToBasketSlice } from './flyToBasket/flyToBasketSlice';

/**
 * The keys are part of the contract with the selectors: `selectFlyingArticles` reads
 * `state.flyToBasket`.
 */
export const rootReducer = combineReducers({
  flyToBasket: flyToBasketSlice.reducer,
  cartState: cartSlice.reducer,
  bundleCloud: bundleCloudSlice.reducer,
});

/**
 * `Pick` keeps substitutes small: `show` and `subject` are enough.
 */
interface Dependencies {
  toastProvider: Pick<ToastProvider, 'show'>;
  flyToBasketProvider: Pick<FlyToBasketProvider, 'subject'>;
}

export type RootState = ReturnType<typeof rootReducer>;
export type AppEpic = Epic<RootState, Dependencies>;

export const rootEpic = combineEpics(flyToBasketEpics, bundleCloudEpics);

export const configureAppStore = (dependencies: Dependencies) =>
  createAppStore({
    reducer: rootReducer,
    epic: rootEpic,
    dependencies,
    onEpicError: showGenericErrorToast,
  });

/**
 * Runs `configureAppStore` anew on each call. Code that wants the shared state uses
 * `overlayStore`.
 */
export const getStore = () =>
  configureAppStore({
    toastProvider: ToastProvider.getInstance(),
    flyToBasketProvider: FlyToBasketProvider.getInstance(),
  });

/** One per process. It follows the host's cart whether or not the root is mounted. */
export const overlayStore = syncCartState(getStore());
