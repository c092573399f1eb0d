/*
 * Defines the actions of the invitation screen, with a state that records that a code was copied.
 */
import { createSlice } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';

const initialState: { state: NumericAsyncState } = { state: numericState.idle() };

/** Inviting friends: "member get member". */
export const mgmSlice = createSlice({
  name: 'MGM',
  initialState,
  reducers: {
    // Changes nothing here; it exists to trigger the epic, whose result goes to the shared slice.
    retrieveMyProfileData() {},
    onCopyMGMCode(mgm) {
      mgm.state = numericState.success();
    },
  },
});
