import { createSelector } from '@reduxjs/toolkit';
import { isSuccess } from 'lumtor-store-app-kit';
import { isFeatureEnabled } from 'lumtor-store-core';
import type { RootState } from '../store';
import { type Wave, WaveStatus } from '../waitlist/waitlist';

const selectWaitlistOverviewState = (state: RootState) => state.waitlistOverview;

export const selectScreenState = (state: RootState) => selectWaitlistOverviewState(state).state;

export const selectWaitSoftenerSelectionState = (state: RootState) =>
  selectWaitlistOverviewState(state).waitSoftenerSelectionState;

export const selectSubmitConsentState = (state: RootState) =>
  selectWaitlistOverviewState(state).submitConsentState;

export const selectPosition = (state: RootState) =>
  selectWaitlistOverviewState(state).positionState;

const selectData = (state: RootState) => {
  const screenState = selectScreenState(state);
  return isSuccess(screenState) ? screenState.data : undefined;
};

export const selectConsentRequest = (state: RootState) => selectData(state)?.consentRequest;

const selectServerWaves = (state: RootState) => selectData(state)?.waves;

/** Newest first, after a placeholder for the next wave if the server has announced one. */
export const selectWaves = createSelector([selectServerWaves], (serverWaves = []): Wave[] => {
  const waves = serverWaves.toReversed();
  return waves[0]?.hasNext
    ? [{ id: 'pending', articles: [], status: WaveStatus.Pending, hasNext: false }, ...waves]
    : waves;
});

/** The wave whose gifts open at once: the given one, or else the oldest, if it is ready. */
export const makeSelectWave = () =>
  createSelector(
    [selectServerWaves, (_state: RootState, { waveId }: { waveId?: string }) => waveId],
    (waves, waveId) => {
      const wave = waveId ? waves?.find(({ id }) => id === waveId) : waves?.[0];
      return wave?.status === WaveStatus.Ready ? wave : undefined;
    },
  );

/** Undefined until the customer's feature flags are known. */
export const selectCanAccessProfile = (state: RootState): boolean | undefined => {
  const featureFlags = selectData(state)?.featureFlags;
  return featureFlags && isFeatureEnabled(featureFlags, 'WAITLIST_PROFILE');
};
