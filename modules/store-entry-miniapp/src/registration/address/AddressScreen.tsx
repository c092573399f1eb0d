import { useNavigation } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { useLocalization } from 'lumtor-store-core';
import { Color, FontWeight, getFontWeightStyle } from 'lumtor-store-design-system';
import { type ReactNode, useLayoutEffect } from 'react';

/** Without a list, every country has address suggestions. */
export const shouldUseAddressAutocompleteFlow = (
  country: string | undefined,
  enabledCountries: readonly string[] | undefined,
): boolean =>
  country !== undefined &&
  (enabledCountries?.some((enabled) => enabled.toUpperCase() === country.toUpperCase()) ?? true);

interface Props {
  addressAutocompleteEnabledCountries?: readonly string[];
  country?: string;
  addressCheckScreenRender: () => ReactNode;
  addressSuggestionScreenRender: () => ReactNode;
}

/** The address step: a search where the country has one, and otherwise a form. */
export const AddressScreen = ({
  addressAutocompleteEnabledCountries,
  addressCheckScreenRender,
  addressSuggestionScreenRender,
  country,
}: Props) => {
  const navigation = useNavigation();
  const { l10n } = useLocalization();
  const hasSearch = shouldUseAddressAutocompleteFlow(country, addressAutocompleteEnabledCountries);
  // The form has a heading of its own.
  const title = hasSearch ? l10n('Entry.AddressSuggestion.Title.COPY') : '';

  useLayoutEffect(() => {
    navigation.setOptions({
      // The navigator's own `headerTitle` would hide a `title`.
      headerTitle: title || (() => null),
      headerTitleAlign: 'left',
      headerTitleStyle: {
        ...getFontWeightStyle(FontWeight.Semibold),
        color: Color.Grey5,
        fontSize: 16,
      },
    } satisfies StackNavigationOptions);
  }, [navigation, title]);

  return hasSearch ? addressSuggestionScreenRender() : addressCheckScreenRender();
};
