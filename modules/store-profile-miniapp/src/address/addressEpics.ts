import { mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import {
  isAddressInvalidError,
  isAddressNotSupportedError,
  isOldAddressModel,
  trimAddress,
} from 'lumtor-store-core';
import {
  getAddressObservable,
  notifyOfChange,
  suggestAddressObservable,
} from 'lumtor-store-profile';
import { filter, map, of } from 'rxjs';
import { selectAddressAutoComplete } from '../shared/sharedSelectors';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic, Dependencies } from '../store';
import { addressSlice } from './addressSlice';
import { addressSpecificationSlice } from './addressSpecificationSlice';
import { getAddressCountry } from './getAddressCountry';

const showNotServedToast = ({ toastProvider, translationProvider }: Dependencies) =>
  toastProvider.show(
    translationProvider.translate('Profile.Address.AddressInputField.HelperInvalid.COPY'),
  );

const saveAddress = (changes: object, { profileEvents, repositoryProvider }: Dependencies) =>
  repositoryProvider.userRepository.updateUser(changes).pipe(
    notifyOfChange(() => {
      profileEvents.onUserUpdate();
      profileEvents.onAddressUpdate();
    }),
  );

export const submitAddressEpic: AppEpic = (action$, _state$, dependencies) => {
  const { submitAddress, submitAddressFailure, submitAddressSuccess } = addressSlice.actions;
  return action$.pipe(
    filter(submitAddress.match),
    map(({ payload }) => trimAddress(payload)),
    filter(isOldAddressModel),
    submitMap(addressSlice, (address) =>
      saveAddress({ address }, dependencies).pipe(
        mapResult(
          () => submitAddressSuccess(),
          ({ serverError }) => {
            if (isAddressInvalidError(serverError)) return submitAddressFailure(serverError);
            if (isAddressNotSupportedError(serverError)) {
              showNotServedToast(dependencies);
              return submitAddressFailure(serverError);
            }
            showGenericErrorToast(dependencies);
            return submitAddressFailure(null);
          },
        ),
      ),
    ),
  );
};

export const getAddressSuggestionsEpic: AppEpic = (
  action$,
  _state$,
  { localeManager, repositoryProvider },
) =>
  suggestAddressObservable(action$, repositoryProvider.userRepository, () =>
    getAddressCountry(localeManager),
  );

/** Holds the tapped address only if customers can register there. */
export const getAddressEpic: AppEpic = (action$, _state$, dependencies) => {
  const { localeManager, repositoryProvider, toastProvider } = dependencies;
  const { userRepository } = repositoryProvider;
  const getCountry = () => getAddressCountry(localeManager);
  return getAddressObservable(action$, userRepository, toastProvider, getCountry, ({ address }) =>
    userRepository.getRegistrationProperties(getCountry(), address).pipe(
      map(({ waitlistArea }) => {
        if (!waitlistArea) showNotServedToast(dependencies);
        return sharedSlice.actions.setAddressAutoComplete(waitlistArea ? address : undefined);
      }),
    ),
  );
};

/** Saves the held address. */
export const updateUserEpic: AppEpic = (action$, state$, dependencies) => {
  const { checkAddressSuccess, onAddressSpecificationSubmit, resetState } =
    addressSpecificationSlice.actions;
  return action$.pipe(
    filter(onAddressSpecificationSubmit.match),
    submitMap(addressSpecificationSlice, () => {
      const address = selectAddressAutoComplete(state$.value);
      if (!address) return of(resetState());
      return saveAddress({ selectedAddress: { address } }, dependencies).pipe(
        mapResult(
          // The screen takes any result with `b2bEnabled` as "inside the delivery area".
          () => checkAddressSuccess({ b2bEnabled: false }),
          ({ message, serverError }) => {
            if (isAddressNotSupportedError(serverError)) showNotServedToast(dependencies);
            else dependencies.toastProvider.show(message);
            return resetState();
          },
        ),
      );
    }),
  );
};
