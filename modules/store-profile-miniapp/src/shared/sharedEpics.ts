import { type Action, isAnyOf } from '@reduxjs/toolkit';
import { combineEpics, isLoading, isSuccess, mapResult } from 'lumtor-store-app-kit';
import type { User } from 'lumtor-store-core';
import {
  type AddressSpecification,
  addressSpecificationFormSlice,
  confirmLogout,
  createAddressGeolocationContext,
  locationPickerSlice,
  parseAddressSpecificationToFormData,
  selectAddressSpecificationEnabledFields,
  selectAddressSpecificationRemoteDataState,
  selectInitialAddressSpecification,
} from 'lumtor-store-profile';
import { EMPTY, exhaustMap, filter, forkJoin, map, of, switchMap, takeUntil } from 'rxjs';
import type { AppEpic, RootState } from '../store';
import {
  selectAddressAutoComplete,
  selectIsExtendedAddressSpecificationEnabled,
  selectUser,
  selectUserProfile,
} from './sharedSelectors';
import { sharedSlice } from './sharedSlice';

const { actions } = sharedSlice;
const specificationActions = addressSpecificationFormSlice.actions;

/**
 * Publishes a loaded user again, which reruns the epics that follow one. Requests a missing or
 * outdated user, unless a request is running.
 */
export const fetchUser = ({ shared: { isUserOutdated, user } }: RootState): Action[] => {
  if (isSuccess(user) && !isUserOutdated) return [actions.retrieveUserSuccess(user.data)];
  return isLoading(user) ? [] : [actions.retrieveUser()];
};

const logoutEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(actions.logout.match),
    exhaustMap(() =>
      confirmLogout(dependencies, dependencies.profileEvents.emitOnUserLogoutRequest),
    ),
  );

const hasSameAnswers = (a: AddressSpecification, b?: AddressSpecification) =>
  b !== undefined &&
  JSON.stringify(parseAddressSpecificationToFormData(a)) ===
    JSON.stringify(parseAddressSpecificationToFormData(b));

const retrieveAddressSpecificationEpic: AppEpic = (
  action$,
  state$,
  { repositoryProvider: { userRepository } },
) => {
  // Whose specification was loaded last. The state names the address only if one is stored.
  let loadedFor: User | undefined;

  return action$.pipe(
    filter(
      isAnyOf(
        actions.retrieveUserSuccess,
        actions.retrieveUserFailure,
        // The customer can have moved since the details were sent.
        specificationActions.submitAddressSpecificationSuccess,
      ),
    ),
    switchMap(() => {
      const state = state$.value;
      const user = selectUser(state);
      const addressId = user?.address?.id;
      // A deep link opens the address details for everyone, and they wait for an outcome.
      if (!addressId || !selectIsExtendedAddressSpecificationEnabled(state)) {
        return of(specificationActions.fetchAddressSpecificationFailure());
      }
      const remoteData = selectAddressSpecificationRemoteDataState(state);
      const shown = selectInitialAddressSpecification(state);
      const isStored = shown?.addressId === addressId;
      // A user that was requested anew may have changed the details at the checkout.
      if (isStored && loadedFor === user) return EMPTY;
      const isSameAddress = loadedFor?.address?.id === addressId;
      if (isSuccess(remoteData) && !isStored && (shown || !isSameAddress)) {
        // Hides the details of the old address, or the form could save them for the new one.
        return of(specificationActions.fetchAddressSpecificationRetry());
      }

      const knownFields = selectAddressSpecificationEnabledFields(state);
      return forkJoin([
        userRepository.getAddressSpecification(addressId),
        knownFields.length > 0
          ? of(knownFields)
          : userRepository.getAddressSpecificationEnabledFields(),
      ]).pipe(
        // Once the customer has saved details, the response can be out of date.
        takeUntil(
          state$.pipe(
            filter((current) => selectAddressSpecificationRemoteDataState(current) !== remoteData),
          ),
        ),
        mapResult(
          ([[specification], fields]) => {
            loadedFor = user;
            // An open form would lose its answers.
            if (shown && hasSameAnswers(shown, specification)) return [];
            return [
              specificationActions.fetchAddressSpecificationSuccess(specification),
              specificationActions.setAddressSpecificationEnabledFields(fields),
            ];
          },
          () => {
            const isShown =
              isSameAddress && isSuccess(selectAddressSpecificationRemoteDataState(state$.value));
            // A failed refresh keeps the form.
            return isShown ? [] : specificationActions.fetchAddressSpecificationFailure();
          },
        ),
      );
    }),
  );
};

/** The user can be what is missing. Any outcome loads the address specification again. */
const retryAddressSpecificationEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(specificationActions.fetchAddressSpecificationRetry.match),
    map(() => actions.retrieveUser()),
  );

const retrieveAvatarEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.retrieveAvatar.match),
    switchMap(() =>
      repositoryProvider.profileMenuRepository.getAvatar().pipe(
        mapResult(
          // After a deep link the menu loads in parallel: keep its invitation data.
          (avatar) =>
            actions.retrieveUserProfileSuccess({ ...selectUserProfile(state$.value), avatar }),
          actions.retrieveUserProfileFailure,
        ),
      ),
    ),
  );

const retrieveProfileMenuEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.retrieveUserProfile.match),
    switchMap(() =>
      repositoryProvider.profileMenuRepository
        .getProfile()
        .pipe(
          mapResult(
            ({ user }) => actions.retrieveUserProfileSuccess(user),
            actions.retrieveUserProfileFailure,
          ),
        ),
    ),
  );

const retrieveUserEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.retrieveUser.match),
    switchMap(() =>
      repositoryProvider.userRepository.getUser().pipe(
        mapResult(actions.retrieveUserSuccess, actions.retrieveUserFailure),
        // The response can be from before the change. The host soon has the user read again.
        takeUntil(action$.pipe(filter(actions.updateUser.match))),
      ),
    ),
  );

const setPickerLocationEpic: AppEpic = (action$, state$, { analyticsHelper }) =>
  action$.pipe(
    filter(locationPickerSlice.actions.setPickerLocation.match),
    map(({ payload: { latitude, longitude } }) => {
      const address = selectAddressAutoComplete(state$.value);
      analyticsHelper.trackGenericAction('tap', 'button', [
        createAddressGeolocationContext(address?.coordinates, { latitude, longitude }),
      ]);
      return actions.setAddressAutoComplete({
        ...address,
        coordinates: { ...address?.coordinates, latitude, longitude },
      });
    }),
  );

export const sharedEpics = combineEpics(
  logoutEpic,
  retrieveAddressSpecificationEpic,
  retryAddressSpecificationEpic,
  retrieveAvatarEpic,
  retrieveProfileMenuEpic,
  retrieveUserEpic,
  setPickerLocationEpic,
);
