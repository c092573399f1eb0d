/*
 * Builds the Redux store from the cart, launch property and page platform slices, and runs the
 * basket and page platform epics on it. The state and epic types are derived from these values, so
 * a slice or dependency added here reaches them without a separate edit.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { combineEpics, createAppStore, type Epic } from 'lumtor-store-app-kit';
import { FlyToBasketProvider, syncCartState } from 'lumtor-store-basket';
import { cartSlice } from 'lumtor-store-core';
import {
  createPagePlatformEpic,
  pagePlatformDependencies,
  pagePlatformSlice,
} from 'lumtor-store-page-platform';
import { BasketRepositoryProviderImpl } from './BasketRepositoryProviderImpl';
import { basketEpics } from './basket/basketEpics';
import { initDataSlice } from './basket/initDataSlice';

/**
 * Selectors read the state by these keys, as in `state.initDataState.initData`, so renaming one
 * means changing them too.
 */
export const rootReducer = combineReducers({
  cartState: cartSlice.reducer,
  initDataState: initDataSlice.reducer,
  pagePlatformState: pagePlatformSlice.reducer,
});

/**
 * Evaluated once, on import, so the epics share these instances.
 */
const dependencies = {
  ...pagePlatformDependencies(),
  flyToBasketProvider: FlyToBasketProvider.getInstance(),
  repositoryProvider: BasketRepositoryProviderImpl.getInstance(),
};

export type RootState = ReturnType<typeof rootReducer>;
export type AppEpic = Epic<RootState, typeof dependencies>;

export const rootEpic: AppEpic = combineEpics(basketEpics, createPagePlatformEpic());

/** One per process. It follows the host's cart from start-up on. */
export const basketStore = syncCartState(
  createAppStore({ reducer: rootReducer, epic: rootEpic, dependencies }),
);
