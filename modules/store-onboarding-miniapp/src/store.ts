/*
 * Assembles the Redux store of the mini app from the introduction and overview slices, their epics
 * and the dependencies that the epics receive. It also derives the types that selectors and epics
 * are written against.
 */
import { combineReducers } from '@reduxjs/toolkit';
import {
  combineEpics,
  commonDependencies,
  createAppStore,
  type Epic,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import { retrieveWaitlistIntroEpic } from './introduction/waitlistIntroductionEpics';
import { waitlistIntroductionSlice } from './introduction/waitlistIntroductionSlice';
import { OnboardingEventsProxyImpl } from './OnboardingApi';
import { waitlistOverviewEpics } from './overview/waitlistOverviewEpics';
import { waitlistOverviewSlice } from './overview/waitlistOverviewSlice';
import { OnboardingRepositoryProviderImpl } from './waitlist/OnboardingRepositoryProviderImpl';

/**
 * The keys become the names in the state. `waitlistOverview` must match what the overview
 * selectors read.
 */
export const rootReducer = combineReducers({
  waitlistIntroduction: waitlistIntroductionSlice.reducer,
  waitlistOverview: waitlistOverviewSlice.reducer,
});

export const rootEpic = combineEpics(retrieveWaitlistIntroEpic, waitlistOverviewEpics);

const createDependencies = () => ({
  ...commonDependencies(),
  onboardingEvents: new OnboardingEventsProxyImpl(),
  repositoryProvider: OnboardingRepositoryProviderImpl.getInstance(),
});

/**
 * Derived from the values above, so a new slice or dependency shows up in the types by itself. The
 * epics import them with `import type`, which leaves no circular import at runtime.
 */
export type RootState = ReturnType<typeof rootReducer>;
export type Dependencies = ReturnType<typeof createDependencies>;
export type AppEpic = Epic<RootState, Dependencies>;

export const configureAppStore = () =>
  createAppStore({
    reducer: rootReducer,
    epic: rootEpic,
    dependencies: createDependencies(),
    onEpicError: showGenericErrorToast,
  });
