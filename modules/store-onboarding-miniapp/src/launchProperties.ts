/*
 * Validates the untyped launch properties and gives the rest of the module a typed state with an
 * optional wave id.
 */
import { enumOr, maybe } from 'lumtor-store-core';
import * as v from 'valibot';

export enum OnboardingInitState {
  WaitlistIntroduction = 'WAITLIST_INTRODUCTION',
  WaitlistOverview = 'WAITLIST_OVERVIEW',
  WaitsoftenerWave = 'WAITSOFTENER_WAVE',
}

/**
 * Shares its name with the type below: the schema exists at run time, the type only at compile
 * time.
 */
const OnboardingInitData = v.object({
  state: enumOr(OnboardingInitState, OnboardingInitState.WaitlistIntroduction),
  waveId: maybe(v.string()),
});

export type OnboardingInitData = v.InferOutput<typeof OnboardingInitData>;

/** Never throws: an unknown launch state opens the introduction. */
export const parseLaunchProperties = (props: object): OnboardingInitData =>
  v.parse(OnboardingInitData, props);

/**
 * Checks the state alone, so `waveId` can still be missing when this returns true.
 */
export const isWaitsoftenerWaveInitData = ({ state }: OnboardingInitData): boolean =>
  state === OnboardingInitState.WaitsoftenerWave;
