import { localeForCountry } from 'lumtor-store-core';
import { filter, map } from 'rxjs';
import type { AppEpic } from '../store';
import { selectCountrySlice } from './selectCountrySlice';

const { onSave, onSaveFailure, onSaveSuccess } = selectCountrySlice.actions;

export const saveEpic: AppEpic = (action$, state$, { localeManager }) =>
  action$.pipe(
    filter(onSave.match),
    map(() => {
      const { currentCountry } = state$.value.selectCountryState;
      if (!currentCountry) return onSaveFailure();
      localeManager.setLocale(localeForCountry(currentCountry));
      return onSaveSuccess(currentCountry);
    }),
  );
