import { render, screen } from '@testing-library/react-native';
import { AddressForm } from './AddressForm';

it('lets autofill put the town into the city alone, since React Native renames "address-line2"', () => {
  render(
    <AddressForm
      checkAddress={jest.fn()}
      country="DE"
      isAddressInvalid={false}
      isLoading={false}
    />,
  );
  const autoComplete = (field: string) =>
    screen.getByTestId(`Entry.AddressCheck.Form.${field}`).props.autoComplete;
  expect(['Street', 'Housenumber', 'Postcode', 'City'].map(autoComplete)).toEqual([
    'street-address',
    'off',
    'postal-code',
    'postal-address-locality',
  ]);
});
