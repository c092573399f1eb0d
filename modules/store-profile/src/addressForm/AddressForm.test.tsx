import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Address, RepositoryProviderImpl, TranslationProviderImpl } from 'lumtor-store-core';
import { AccessibilitySettingsContext } from 'lumtor-store-design-system';
import { setUpTestService } from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import { AddressForm, type AddressFormProps } from './AddressForm';

const service = setUpTestService();
const { translate } = TranslationProviderImpl.getInstance();
const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);

const setUp = (props: Partial<AddressFormProps>, isScreenReaderEnabled = false) => {
  const checkAddress = jest.fn();
  const form = (changes?: Partial<AddressFormProps>) => (
    <AccessibilitySettingsContext value={{ isScreenReaderEnabled }}>
      <AddressForm
        checkAddress={(address) => checkAddress(address)}
        isAddressInvalid={false}
        isLoading={false}
        {...props}
        {...changes}
      />
    </AccessibilitySettingsContext>
  );
  render(form());
  return { checkAddress, reject: () => screen.rerender(form({ isAddressInvalid: true })) };
};
const field = (name: string) => screen.getByTestId(`Entry.AddressCheck.Form.${name}`);
const next = () => fireEvent.press(screen.getByTestId('Entry.Generic.NextButton'));
const stored: Address = {
  city: 'Lille',
  houseNumber: 3,
  id: 'a',
  postcode: '59000',
  street: 'Rue des Tilleuls',
};

it.each([
  [
    'NL',
    { Postcode: '1018gx', Housenumber: '12', Addition: 'a' },
    { postcode: '1018GX', house_number: '12', house_number_ext: 'a' },
  ],
  [
    'DE',
    { Street: 'Lindenallee', Housenumber: '7', Postcode: '40213', City: 'Düsseldorf' },
    { street: 'Lindenallee', house_number: '7', postcode: '40213', city: 'Düsseldorf' },
  ],
  [
    'FR',
    {
      Housenumber: '3',
      Street: 'Rue des Tilleuls',
      Addition: 'bis',
      Postcode: '59000',
      City: 'Lille',
    },
    {
      street: 'Rue des Tilleuls',
      house_number: '3',
      house_number_ext: 'bis',
      postcode: '59000',
      city: 'Lille',
    },
  ],
])('the %s layout yields an address that the service accepts', async (country, typed, body) => {
  const onResponse = jest.fn();
  const { userRepository } = RepositoryProviderImpl.getInstance();
  setUp({
    country,
    checkAddress: (address) => userRepository.checkAddress(country, address).subscribe(onResponse),
  });
  for (const [name, text] of Object.entries(typed)) fireEvent.changeText(field(name), text);
  next();
  await waitFor(() =>
    expect(onResponse).toHaveBeenCalledWith(expect.objectContaining({ waitlistArea: true })),
  );
  expect(service.received().map((request) => request.body)).toEqual([body]);
});

it('falls back to the Dutch layout, whose postcode switches keyboards', () => {
  const { checkAddress } = setUp({
    country: 'de',
    initialAddress: { ...stored, postcode: '1018 gx' },
  });
  next();
  expect(checkAddress.mock.calls).toEqual([[{ houseNumber: '3', postcode: '1018 GX' }]]);
  fireEvent.changeText(field('Postcode'), '1018');
  expect(field('Postcode')).toHaveProp('keyboardType', 'default');
  fireEvent.changeText(field('Postcode'), '101');
  expect(field('Postcode')).toHaveProp('keyboardType', 'number-pad');
});

it.each(['NL', 'DE', 'FR'])(
  '%s: only a number pad that leads to the next field names its button on iPhones',
  (country) => {
    setUp({ country });
    for (const { props } of screen.getAllByTestId(/^Entry\.AddressCheck\.Form\.\w+$/)) {
      const leadsOn = props.keyboardType === 'number-pad' && props.returnKeyType === 'next';
      expect(props.inputAccessoryViewButtonLabel).toBe(
        leadsOn ? translate('Entry.AddressSpecification.NextButton.COPY') : undefined,
      );
    }
  },
);

it.each([
  [{}, 'Generic.InputField.StreetInputField.HelperEmpty.COPY'],
  [{ ...stored, houseNumber: '' }, 'Generic.InputField.HouseNumberInputField.HelperEmpty.COPY'],
  [
    { ...stored, houseNumber: '12a' },
    'Generic.InputField.HouseNumberInputField.HelperInvalid.COPY',
  ],
] as const)('announces the first error of %j and sends nothing', (initialAddress, key) => {
  const { checkAddress } = setUp({ country: 'DE', initialAddress });
  next();
  expect(announce).toHaveBeenLastCalledWith(translate(key), { queue: true });
  expect(
    screen.getByText(translate('Entry.AddressCheck.ValidationLabel.Invalid.COPY')),
  ).toBeOnTheScreen();
  expect(checkAddress).not.toHaveBeenCalled();
});

it('keeps a rejected address, and sends it again only on another press', () => {
  const { checkAddress, reject } = setUp({ country: 'FR', initialAddress: stored });
  next();
  reject();
  expect(checkAddress).toHaveBeenCalledTimes(1);
  expect(
    screen.getByText(translate('Entry.AddressCheck.ValidationLabel.NoComplement.COPY')),
  ).toBeOnTheScreen();
  next();
  expect(checkAddress).toHaveBeenCalledTimes(2);
  fireEvent.changeText(field('Addition'), 'bis');
  expect(
    screen.getByText(translate('Entry.AddressCheck.ValidationLabel.Invalid.COPY')),
  ).toBeOnTheScreen();
});

it.each(['NL', 'DE', 'FR'])(
  'with a screen reader, %s clears a rejected address and does not resend it',
  (country) => {
    const { checkAddress, reject } = setUp({ country, initialAddress: stored }, true);
    next();
    reject();
    expect(field('Postcode')).toHaveDisplayValue('');
    expect(announce).toHaveBeenLastCalledWith(expect.any(String), { queue: false });
    next();
    expect(checkAddress).toHaveBeenCalledTimes(1);
  },
);
