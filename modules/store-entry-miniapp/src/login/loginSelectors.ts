/*
 * Keeps the store keys `loginState` and `loginSharedState` in one place for code that reads them.
 */
import type { RootState } from '../store';

export const selectLoginScreenState = (state: RootState) => state.loginState;

export const selectLoginSharedState = (state: RootState) => state.loginSharedState;

export const selectLogoutState = (state: RootState) => selectLoginSharedState(state).shouldLogout;
