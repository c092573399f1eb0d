import { DEFAULT_COUNTRY } from '../launch/deviceLocale';
import type { RootState } from '../store';

export const selectRegistrationSharedState = (state: RootState) => state.registrationSharedState;

export const selectCountryOrDefault = (state: RootState) =>
  state.registrationSharedState.country ?? DEFAULT_COUNTRY;
