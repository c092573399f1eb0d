import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Failure,
  isError,
  isSuccess,
  type NumericAsyncState,
  numericState,
} from 'lumtor-store-app-kit';
import type { RootState } from '../store';
import type { ProfileMenuHighlight, ProfileMenuResponse } from './ProfileMenuRepositoryImpl';

interface ProfileMenuState {
  screenState: NumericAsyncState<ProfileMenuResponse>;
  /** The highlights that the customer has opened. */
  highlightMemory: NumericAsyncState<ProfileMenuHighlight[]>;
}

const initialState: ProfileMenuState = {
  screenState: numericState.idle(),
  highlightMemory: numericState.idle(),
};

// The reducers return new states, because Immer's draft type cannot express a markup document.
export const profileMenuSlice = createSlice({
  name: 'profileMenu',
  initialState,
  reducers: {
    /** After a failed load, the menu stays visible while it loads again. */
    retrieveProfileMenuScreenData: (state) =>
      isError(state.screenState)
        ? state
        : { screenState: numericState.loading(), highlightMemory: numericState.loading() },
    retrieveProfileMenuScreenDataSuccess: (
      state,
      { payload }: PayloadAction<ProfileMenuResponse>,
    ) => ({ ...state, screenState: numericState.success(payload) }),
    retrieveProfileMenuScreenDataFailure: (state, { payload }: PayloadAction<Failure>) => ({
      ...state,
      screenState: numericState.failure(payload),
    }),
    retrieveHighlightMemorySuccess: (
      state,
      { payload }: PayloadAction<ProfileMenuHighlight[]>,
    ) => ({ ...state, highlightMemory: numericState.success(payload) }),
    onHighlightOpened(_state, _action: PayloadAction<ProfileMenuHighlight>) {},
  },
});

const selectProfileMenuState = (state: RootState) => state.profileMenu;

export const selectProfileMenuScreenState = (state: RootState) =>
  selectProfileMenuState(state).screenState;

export const selectActiveHighlights = createSelector(
  [selectProfileMenuState],
  ({ highlightMemory, screenState }): ProfileMenuHighlight[] => {
    if (!isSuccess(screenState) || !isSuccess(highlightMemory)) return [];
    const opened = new Set(highlightMemory.data.map((item) => item.targetedContentId));
    return screenState.data.highlights.filter((item) => !opened.has(item.targetedContentId));
  },
);
