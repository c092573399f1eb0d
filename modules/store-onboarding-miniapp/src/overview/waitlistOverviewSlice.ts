/*
 * Holds the state of the waitlist overview and defines the actions that the screen and the epics
 * exchange. Loading the waves, loading the position, picking a gift and submitting consent each
 * have an async state of their own, so one can fail without touching the others. A request action
 * sets its part to loading, and the matching success or failure action from an epic settles it.
 * Actions with an empty reducer change nothing here and exist for the epics to act on.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Failure,
  isSuccess,
  type NumericAsyncState,
  numericState,
} from 'lumtor-store-app-kit';
import type { ConsentRequest, LumtorNetworkError } from 'lumtor-store-core';
import type { GiftId } from 'lumtor-store-gifts';
import { type WaitlistPosition, type Wave, WaveStatus } from '../waitlist/waitlist';

interface WaitlistOverviewData {
  /** In the server's order, oldest first. */
  waves: Wave[];
  /**
   * Absent if the user comes without feature toggles. Profile access then stays undefined rather
   * than false.
   */
  featureFlags?: { name: string }[];
  /** The open request for consent to commercial e-mails. */
  consentRequest?: ConsentRequest;
}

interface WaitSoftenerPick {
  wave: Wave;
  waitSoftenerId: GiftId;
  /** Whether the customer has looked at every gift. */
  viewedGifts: boolean;
}

export interface WaitlistOverviewState {
  state: NumericAsyncState<WaitlistOverviewData>;
  /** A success holds the id of the wave. */
  waitSoftenerSelectionState: NumericAsyncState<string, LumtorNetworkError>;
  submitConsentState: NumericAsyncState;
  positionState: NumericAsyncState<WaitlistPosition>;
}

const { failure, idle, loading, success } = numericState;

const initialState: WaitlistOverviewState = {
  state: idle(),
  waitSoftenerSelectionState: idle(),
  submitConsentState: idle(),
  positionState: idle(),
};

export const waitlistOverviewSlice = createSlice({
  name: 'waitlistOverview',
  initialState,
  reducers: {
    /** Loads the position and the waves. */
    retrieveWaitlistData() {},

    // Loading replaces the earlier data, so the selectors find no waves, flags or consent request
    // until the load has ended.
    retrieveWaves(draft) {
      draft.state = loading();
    },
    retrieveWavesSuccess(draft, { payload }: PayloadAction<WaitlistOverviewData>) {
      draft.state = success(payload);
    },
    retrieveWavesFailure(draft, { payload }: PayloadAction<Failure>) {
      draft.state = failure(payload);
    },

    retrievePosition(draft) {
      draft.positionState = loading();
    },
    retrievePositionSuccess(draft, { payload }: PayloadAction<WaitlistPosition>) {
      draft.positionState = success(payload);
    },
    retrievePositionFailure(draft, { payload }: PayloadAction<Failure>) {
      draft.positionState = failure(payload);
    },

    // The pick itself is not stored. The parameter is there to type the payload, which the epic
    // reads.
    selectWaitSoftener(draft, _pick: PayloadAction<WaitSoftenerPick>) {
      draft.waitSoftenerSelectionState = loading();
    },
    // Marks the pick in the loaded data, so no reload is needed. For gift `b` of wave `w1`, `w1`
    // becomes `Selected` and `b` gets `selected: true`, while the other waves stay as they are.
    selectWaitSoftenerSuccess(
      draft,
      { payload }: PayloadAction<{ waveId: string; waitSoftenerId: GiftId }>,
    ) {
      draft.waitSoftenerSelectionState = success(payload.waveId);
      // The waves may be loading again by the time the pick is stored. There is nothing to mark
      // then, and only the wave's id is kept.
      if (!isSuccess(draft.state)) return;
      // These are Immer drafts, so assigning to what `find` returns updates the store immutably.
      // An unknown wave or gift id is passed over.
      const wave = draft.state.data.waves.find(({ id }) => id === payload.waveId);
      const article = wave?.articles.find(({ id }) => id === payload.waitSoftenerId);
      if (wave) wave.status = WaveStatus.Selected;
      if (article) article.selected = true;
    },
    // The payload is undefined for a generic failure, which gets the fallback message. Otherwise
    // the network error is kept beside its message.
    selectWaitSoftenerFailure(draft, { payload }: PayloadAction<LumtorNetworkError | undefined>) {
      draft.waitSoftenerSelectionState = failure(
        { message: payload?.message ?? 'An error occured while selecting a waitsoftener' },
        payload,
      );
    },

    acceptConsentRequest(draft) {
      draft.submitConsentState = loading();
    },
    acceptConsentRequestSuccess(draft) {
      draft.submitConsentState = success();
    },
    acceptConsentRequestFailure(draft, { payload: message }: PayloadAction<string>) {
      draft.submitConsentState = failure({ message });
    },
    // Forgets the outcome of the last submission, be it a success or a failure.
    resetConsentState(draft) {
      draft.submitConsentState = idle();
    },

    redirectToMyProfile() {},
    /** Only opens the confirmation dialog. */
    logoutUser() {},
  },
});

export const {
  acceptConsentRequest,
  acceptConsentRequestFailure,
  acceptConsentRequestSuccess,
  logoutUser,
  redirectToMyProfile,
  resetConsentState,
  retrievePosition,
  retrievePositionFailure,
  retrievePositionSuccess,
  retrieveWaitlistData,
  retrieveWaves,
  retrieveWavesFailure,
  retrieveWavesSuccess,
  selectWaitSoftener,
  selectWaitSoftenerFailure,
  selectWaitSoftenerSuccess,
} = waitlistOverviewSlice.actions;
