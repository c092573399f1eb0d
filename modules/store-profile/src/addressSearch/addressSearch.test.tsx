import { combineReducers } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { combineEpics, createAppStore, type Epic } from 'lumtor-store-app-kit';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import { runEpic, setUpTestService } from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';
import { of, Subject } from 'rxjs';
import { AddressSuggestionScreenContainer } from './AddressSuggestionScreenContainer';
import { getAddressObservable, suggestAddressObservable } from './addressSuggestionsEpics';
import { addressSuggestionsSlice } from './addressSuggestionsSlice';

const { actions } = addressSuggestionsSlice;

describe('the screen', () => {
  const service = setUpTestService();
  const showToast = jest.spyOn(ToastProvider.getInstance(), 'show').mockImplementation();
  const device = {
    client_id: '1000',
    client_version: '1.15.0',
    device_id: 'device-1',
    device_name: 'Test phone',
  };

  const setUp = () => {
    const { userRepository } = RepositoryProviderImpl.getInstance();
    const onAddress = jest.fn(() => of({ type: 'storeAddress' }));
    const search: Epic<object, object> = (action$) =>
      suggestAddressObservable(action$, userRepository, () => 'NL');
    const retrieve: Epic<object, object> = (action$) =>
      getAddressObservable(
        action$,
        userRepository,
        ToastProvider.getInstance(),
        () => 'NL',
        onAddress,
      );
    const reducer = combineReducers({ addressSuggestionsState: addressSuggestionsSlice.reducer });
    const store = createAppStore({
      dependencies: {},
      epic: combineEpics(search, retrieve),
      reducer,
    });
    const callbacks = { onManualAddressInput: jest.fn(), onSelectedAddress: jest.fn() };
    render(
      <Provider store={store}>
        <AddressSuggestionScreenContainer addressAutoComplete={{ id: 'held' }} {...callbacks} />
      </Provider>,
    );
    return { ...callbacks, onAddress };
  };
  const field = () => screen.getByTestId('Entry.AddressSuggestion.SearchField');
  const row = (name: string) => screen.findByLabelText(new RegExp(`, ${name}, `));

  it('announces the first result, and that there is none', async () => {
    const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
    const expectAnnouncement = (text: RegExp) =>
      waitFor(() => expect(announce.mock.lastCall?.[0]).toMatch(text));
    setUp();
    fireEvent.changeText(field(), 'Tulpstraat 8');
    await expectAnnouncement(/^Search result 1 of 1, Tulpstraat 8, /);
    fireEvent.changeText(field(), 'Nowhere 8');
    await expectAnnouncement(/^No results$/);
  });

  it('goes from a street to its house number to the full address', async () => {
    const { onAddress, onSelectedAddress } = setUp();
    fireEvent.changeText(field(), 'tulps');
    fireEvent.press(await row('Tulpstraat'));
    expect(field()).toHaveDisplayValue('Tulpstraat ');
    expect(showToast).toHaveBeenLastCalledWith('Please add your house number');

    fireEvent.changeText(field(), 'Tulpstraat 8');
    fireEvent.press(await row('Tulpstraat 8'));
    await waitFor(() => expect(onSelectedAddress).toHaveBeenCalledTimes(1));
    expect(onAddress).toHaveBeenCalledWith({
      address: expect.objectContaining({ id: '1018GX-8' }),
    });
    expect(service.received().slice(-2)).toMatchObject([
      { body: { ...device, input: 'Tulpstraat 8' }, headers: { 'lumtor-country': 'NL' } },
      { body: { ...device, address_id: '1018GX-8' }, headers: { 'lumtor-country': 'NL' } },
    ]);
  });

  it('toasts a failed retrieval and keeps the row', async () => {
    const { onSelectedAddress } = setUp();
    const details = { localized_message: 'Try again' };
    service.misbehave({
      details,
      method: 'POST',
      outcome: 'error',
      path: 'user-onboarding/retrieve-address',
    });
    fireEvent.changeText(field(), '8 amsterdam tulp');
    fireEvent.press(await row('Tulpstraat 8'));
    await waitFor(() => expect(showToast).toHaveBeenLastCalledWith('Try again'));
    expect(onSelectedAddress).not.toHaveBeenCalled();
    fireEvent.press(await row('Tulpstraat 8'));
    await waitFor(() => expect(onSelectedAddress).toHaveBeenCalledTimes(1));
  });

  it('abandons a slow retrieval when the customer opens the manual entry', async () => {
    const { onManualAddressInput, onSelectedAddress } = setUp();
    const response$ = new Subject<{ address: { id: string } }>();
    jest
      .spyOn(RepositoryProviderImpl.getInstance().userRepository, 'getAddress')
      .mockReturnValueOnce(response$);
    fireEvent.changeText(field(), 'Tulpstraat 8');
    fireEvent.press(await row('Tulpstraat 8'));
    fireEvent.press(screen.getByTestId('Entry.AddressSuggestion.AddressNotListed'));
    act(() => response$.next({ address: { id: '1018GX-8' } }));
    expect(onManualAddressInput).toHaveBeenCalledTimes(1);
    expect(onSelectedAddress).not.toHaveBeenCalled();
  });

  it('offers the manual entry after a failed search', async () => {
    const { onManualAddressInput } = setUp();
    service.misbehave({
      method: 'POST',
      outcome: 'gateway',
      path: 'user-onboarding/suggest-address',
    });
    fireEvent.changeText(field(), 'Tulpstraat 8');
    fireEvent.press(await screen.findByTestId('Entry.AddressSuggestion.AddressNotListed'));
    expect(onManualAddressInput).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('Tulpstraat 8')).not.toBeOnTheScreen();
  });

  it('lets a screen reader reach the manual entry from an empty list', async () => {
    const { onManualAddressInput } = setUp();
    fireEvent.changeText(field(), 'Nowhere');
    fireEvent(await screen.findByLabelText('No results'), 'accessibilityAction');
    expect(onManualAddressInput).toHaveBeenCalledTimes(1);
  });
});

describe('the search epic', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const setUp = () => {
    const response$ = new Subject<{ results: [] }>();
    const getAddressSuggestions = jest.fn(() => response$);
    const epic = runEpic<object, object>((action$) =>
      suggestAddressObservable(action$, { getAddressSuggestions }, () => 'DE'),
    );
    const type = (text: string, pause: number) => {
      epic.dispatch(actions.updateSearchQuery(text));
      jest.advanceTimersByTime(pause);
    };
    return { epic, getAddressSuggestions, response$, type };
  };

  it('searches after a pause, from five characters on', () => {
    const { epic, getAddressSuggestions, type } = setUp();
    type('Lind', 250);
    type('Linde', 249);
    type('Lind ', 250);
    expect(epic.actions).toEqual([actions.resetAddressSuggestions()]);
    expect(getAddressSuggestions.mock.calls).toEqual([['DE', 'Lind ']]);
  });

  it.each([100, 250])('delivers nothing after a reset %i ms after typing', (pause) => {
    const { epic, response$, type } = setUp();
    type('Linden', pause);
    epic.dispatch(actions.reset());
    response$.next({ results: [] });
    jest.advanceTimersByTime(1000);
    response$.next({ results: [] });
    expect(epic.actions).toEqual([]);
  });
});

it('starts a retrieval over only for another row, or once it has ended', () => {
  let response$ = new Subject<never>();
  const getAddress = jest.fn((_country: string, _addressId: string) => {
    response$ = new Subject();
    return response$;
  });
  const epic = runEpic<object, object>((action$) =>
    getAddressObservable(
      action$,
      { getAddress },
      { show: () => undefined },
      () => 'NL',
      () => of({ type: 'storeAddress' }),
    ),
  );
  const tap = (addressId: string) => epic.dispatch(actions.getAddress({ addressId }));
  for (const addressId of ['a', 'a', 'b', 'b', 'a']) tap(addressId);
  response$.complete();
  tap('a');
  epic.dispatch(actions.resetSelectedAddress());
  tap('a');
  expect(getAddress.mock.calls.map(([, addressId]) => addressId).join()).toBe('a,b,a,a,a');
});
