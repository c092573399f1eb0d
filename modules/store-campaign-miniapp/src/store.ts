import { combineReducers } from '@reduxjs/toolkit';
import { commonDependencies, createAppStore, type Epic } from 'lumtor-store-app-kit';
import { GiftRepositoryProviderImpl } from 'lumtor-store-gifts';
import { campaignEpics } from './campaign/campaignEpics';
import { campaignSlice } from './campaign/campaignSlice';

export const rootReducer = combineReducers({ campaignScreen: campaignSlice.reducer });

export const rootEpic = campaignEpics;

const dependencies = {
  ...commonDependencies(),
  repositoryProvider: GiftRepositoryProviderImpl.getInstance(),
};

// Slices, selectors and epics import these with `import type`, which creates no import cycle.
export type RootState = ReturnType<typeof rootReducer>;
export type AppEpic = Epic<RootState, typeof dependencies>;

/** One per process. For one store per mount, call `createAppStore` through `useAppStore`. */
export const campaignStore = createAppStore({ reducer: rootReducer, epic: rootEpic, dependencies });
