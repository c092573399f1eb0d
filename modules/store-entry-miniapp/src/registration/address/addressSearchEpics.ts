import { combineEpics } from 'lumtor-store-app-kit';
import {
  createAddressGeolocationContext,
  getAddressObservable,
  locationPickerSlice,
  suggestAddressObservable,
  updateAddressOnDragEpic,
} from 'lumtor-store-profile';
import { filter, map, of } from 'rxjs';
import type { AppEpic } from '../../store';
import { selectCountryOrDefault } from '../registrationSelectors';
import { registrationSharedSlice } from '../registrationSharedSlice';

const { setAddressAutoComplete } = registrationSharedSlice.actions;

const getAddressSuggestionsEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  suggestAddressObservable(action$, repositoryProvider.userRepository, () =>
    selectCountryOrDefault(state$.value),
  );

const getAddressEpic: AppEpic = (action$, state$, { repositoryProvider, toastProvider }) =>
  getAddressObservable(
    action$,
    repositoryProvider.userRepository,
    toastProvider,
    () => selectCountryOrDefault(state$.value),
    ({ address }) => of(setAddressAutoComplete(address)),
  );

const setPickerLocationEpic: AppEpic = (action$, state$, { analyticsHelper }) =>
  action$.pipe(
    filter(locationPickerSlice.actions.setPickerLocation.match),
    map(({ payload: pin }) => {
      const address = state$.value.registrationSharedState.addressAutoComplete;
      analyticsHelper.trackGenericAction('tap', 'button', [
        createAddressGeolocationContext(address?.coordinates, pin),
      ]);
      return setAddressAutoComplete({
        ...address,
        coordinates: { ...address?.coordinates, ...pin },
      });
    }),
  );

export const addressSearchEpics = combineEpics(
  getAddressSuggestionsEpic,
  getAddressEpic,
  updateAddressOnDragEpic,
  setPickerLocationEpic,
);
