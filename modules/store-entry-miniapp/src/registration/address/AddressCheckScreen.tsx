import { useNavigation } from '@react-navigation/native';
import { isError, isLoading, useSubmit } from 'lumtor-store-app-kit';
import {
  type Address,
  type Country,
  isAddressInvalidError,
  isFieldInvalid,
  useLocalization,
} from 'lumtor-store-core';
import { useLatestCallback, useOnUnmount } from 'lumtor-store-design-system';
import { AddressForm, isInsideDeliveryArea, isOutsideDeliveryArea } from 'lumtor-store-profile';
import { useLayoutEffect } from 'react';
import { CountryButton } from '../../country/CountryButton';
import type { AddressCheck } from './addressSlices';

interface Props {
  country: Country;
  /** The address that was checked last. */
  lastAddress?: Address;
  screenState: AddressCheck;
  checkAddress: (address: Address) => void;
  onAddressInsideDeliveryArea: (b2bEnabled: boolean) => void;
  onAddressOutsideDeliveryArea: (optInToken: string) => void;
  onChangeCountryPress: () => void;
  onComponentWillUnmount: () => void;
  onInvalidEmail: () => void;
}

export const AddressCheckScreen = ({
  checkAddress,
  country,
  lastAddress,
  onAddressInsideDeliveryArea,
  onAddressOutsideDeliveryArea,
  onChangeCountryPress,
  onComponentWillUnmount,
  onInvalidEmail,
  screenState,
}: Props) => {
  const navigation = useNavigation();
  const { l10n } = useLocalization();
  const changeCountry = useLatestCallback(onChangeCountryPress);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <CountryButton country={country} onPress={changeCountry} />,
    });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [changeCountry, country, navigation]);

  useOnUnmount(onComponentWillUnmount);
  const [, submit] = useSubmit(screenState, checkAddress, {
    onSuccess: ({ data }) => {
      if (isInsideDeliveryArea(data)) onAddressInsideDeliveryArea(data.b2bEnabled);
      else if (isOutsideDeliveryArea(data)) onAddressOutsideDeliveryArea(data.consentOptInToken);
    },
    onError: ({ data: error }) => {
      if (isFieldInvalid(error?.details, 'email')) onInvalidEmail();
    },
  });

  const isAddressInvalid = isError(screenState) && isAddressInvalidError(screenState.data);
  return (
    <AddressForm
      checkAddress={submit}
      country={country}
      headerTitle={l10n('Profile.Address.Header.Title.COPY')}
      // When the registration was refused for its address, the form opens with it marked.
      initialAddress={isAddressInvalid ? lastAddress : undefined}
      isAddressInvalid={isAddressInvalid}
      isLoading={isLoading(screenState)}
    />
  );
};
