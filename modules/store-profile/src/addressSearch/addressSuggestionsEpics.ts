import { type Action, isAnyOf } from '@reduxjs/toolkit';
import { mapResult } from 'lumtor-store-app-kit';
import type { AddressAutoComplete, UserRepository } from 'lumtor-store-core';
import type { ToastProvider } from 'lumtor-store-design-system';
import {
  debounceTime,
  EMPTY,
  filter,
  finalize,
  type Observable,
  of,
  switchMap,
  takeUntil,
} from 'rxjs';
import { addressSuggestionsSlice } from './addressSuggestionsSlice';

const { actions } = addressSuggestionsSlice;

const SEARCH_DEBOUNCE_MS = 250;
const MIN_QUERY_LENGTH = 5;

/** The body of a mini-app's address search epic. The previous results stay while a request runs. */
export const suggestAddressObservable = (
  action$: Observable<Action>,
  userRepository: Pick<UserRepository, 'getAddressSuggestions'>,
  getCountry: () => string | undefined,
): Observable<Action> =>
  action$.pipe(
    // A reset replaces the query that is still being debounced.
    filter(isAnyOf(actions.updateSearchQuery, actions.reset)),
    debounceTime(SEARCH_DEBOUNCE_MS),
    switchMap(({ payload: query }) => {
      if (query === undefined) return EMPTY;
      const country = getCountry();
      if (!country) {
        throw new Error(
          'Shared state is incomplete, unable to get address suggestions without a country',
        );
      }
      if (query.length < MIN_QUERY_LENGTH) return of(actions.resetAddressSuggestions());

      return userRepository.getAddressSuggestions(country, query).pipe(
        mapResult(
          ({ results }) => actions.retrieveSuggestionsSuccess(results),
          ({ message }) => actions.retrieveSuggestionsFailure(message),
        ),
        // Leaving the screen resets the slice. A late response would show up on the next visit.
        takeUntil(action$.pipe(filter(actions.reset.match))),
      );
    }),
  );

/**
 * The body of a mini-app's epic that retrieves the tapped suggestion. `onAddress` returns the
 * mini-app's actions that store the address.
 */
export const getAddressObservable = (
  action$: Observable<Action>,
  userRepository: Pick<UserRepository, 'getAddress'>,
  toastProvider: Pick<ToastProvider, 'show'>,
  getCountry: () => string | undefined,
  onAddress: (response: { address: AddressAutoComplete }) => Observable<Action>,
): Observable<Action> => {
  let loadingId: string | undefined;
  return action$.pipe(
    filter(actions.getAddress.match),
    // Another tap on the row that is loading would only start its request over.
    filter(({ payload }) => payload.addressId !== loadingId),
    switchMap(({ payload }) => {
      const country = getCountry();
      if (!country) {
        throw new Error('Shared State is missing a country, this will lead to undefined behaviour');
      }

      loadingId = payload.addressId;
      return userRepository.getAddress(country, payload.addressId).pipe(
        switchMap((response) => onAddress(response)),
        mapResult(
          // The address must be stored before the screen sees the success.
          (storeAddress) => [storeAddress, actions.getAddressSuccess()],
          ({ message }) => {
            toastProvider.show(message);
            return actions.getAddressFailure(message);
          },
        ),
        takeUntil(action$.pipe(filter(isAnyOf(actions.reset, actions.resetSelectedAddress)))),
        finalize(() => {
          loadingId = undefined;
        }),
      );
    }),
  );
};
