import { combineReducers } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createAppStore, failure, idle, success } from 'lumtor-store-app-kit';
import { type AddressAutoComplete, ServerErrorCode } from 'lumtor-store-core';
import { AccessibilitySettingsContext } from 'lumtor-store-design-system';
import { Provider } from 'react-redux';
import {
  AddressSpecificationScreen,
  type AddressSpecificationScreenProps,
} from './AddressSpecificationScreen';
import { LocationPickerScreenContainer } from './LocationPickerScreenContainer';
import { updateAddressOnDragEpic } from './locationPickerEpics';
import { locationPickerSlice, toPickerRegion } from './locationPickerSlice';

const start = { latitude: 52.3606, longitude: 4.9081 };

describe('the location picker', () => {
  const setUp = (address?: AddressAutoComplete) => {
    const reducer = combineReducers({ locationPickerState: locationPickerSlice.reducer });
    const store = createAppStore({ dependencies: {}, epic: updateAddressOnDragEpic, reducer });
    const onChosen = jest.fn();
    render(
      <Provider store={store}>
        <LocationPickerScreenContainer
          addressAutoComplete={address}
          onPickerLocationChosen={onChosen}
        />
      </Provider>,
    );
    return onChosen;
  };
  const north = (metres: number) => ({ ...start, latitude: start.latitude + metres / 111_195 });
  const report = (event: string, metres: number) =>
    fireEvent(
      screen.getByTestId('Entry.AddressEntranceAdjust.MapView'),
      event,
      toPickerRegion(north(metres)),
    );
  const button = () => screen.getByTestId('Entry.AddressEntranceAdjust.MovePinModal.NextButton');

  it('is enabled on its first opening, and confirms a point within 100 m', () => {
    const onChosen = setUp({ coordinates: start });
    expect(button()).toBeEnabled();
    report('regionChange', 99);
    report('regionChangeComplete', 99);
    fireEvent.press(button());
    expect(onChosen.mock.calls).toEqual([[north(99)]]);
  });

  it('is disabled beyond 100 m, and returns to the start when the map rests', () => {
    const onChosen = setUp({ coordinates: start });
    report('regionChange', 101);
    expect(button()).toBeDisabled();
    report('regionChangeComplete', 101);
    fireEvent.press(button());
    expect(onChosen.mock.calls).toEqual([[start]]);
  });

  it.each([undefined, { id: 'no coordinates' }])('cannot be confirmed for %j', (address) => {
    setUp(address);
    expect(button()).toBeDisabled();
  });
});

it.each([true, false])('the pin can be adjusted by sight (with a screen reader: %s)', (isOn) => {
  render(
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled: isOn }}>
      <AddressSpecificationScreen
        checkAddressState={idle()}
        onAddressInsideDeliveryArea={jest.fn()}
        onAddressOutsideDeliveryArea={jest.fn()}
        onAddressSpecificationSubmit={jest.fn()}
        onAdjustPin={jest.fn()}
        onInvalidEmail={jest.fn()}
        resetState={jest.fn()}
      />
    </AccessibilitySettingsContext>,
  );
  const adjustButton = screen.queryByTestId('Entry.AddressSpecification.FloatContainer.Button');
  expect(adjustButton === null).toBe(isOn);
});

const invalid = (field: string) =>
  failure({}, { code: ServerErrorCode.InvalidData, details: { field }, message: 'Invalid' });

it.each<[AddressSpecificationScreenProps['checkAddressState'], string[]]>([
  [success({ b2bEnabled: false, consentOptInToken: 'token' }), ['inside false', 'reset']],
  [success({ consentOptInToken: 'token' }), ['outside token', 'reset']],
  [success({}), ['reset']],
  [invalid('email'), ['email', 'reset']],
  [invalid('phone'), []],
])('the map screen routes %j once, to %j', (result, expected) => {
  const calls: string[] = [];
  const mapScreen = (state: typeof result) => (
    <AddressSpecificationScreen
      addressAutoComplete={{ coordinates: start }}
      checkAddressState={state}
      onAddressInsideDeliveryArea={(b2bEnabled) => calls.push(`inside ${b2bEnabled}`)}
      onAddressOutsideDeliveryArea={(token) => calls.push(`outside ${token}`)}
      onAddressSpecificationSubmit={jest.fn()}
      onAdjustPin={jest.fn()}
      onInvalidEmail={() => calls.push('email')}
      resetState={() => calls.push('reset')}
    />
  );
  render(mapScreen(idle()));
  fireEvent.press(screen.getByTestId('Entry.Generic.NextButton'));
  screen.rerender(mapScreen(result));
  screen.rerender(mapScreen(result));
  expect(calls).toEqual(expected);
});
