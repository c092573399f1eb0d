import { NavigationContext } from '@react-navigation/native';
import { isError, isIdle, isSuccess, useWhen } from 'lumtor-store-app-kit';
import {
  type AddressAutoComplete,
  type AddressSuggestion,
  useAutoFocus,
  useLocalization,
} from 'lumtor-store-core';
import {
  Body1,
  Color,
  DimmingTouchable,
  FontWeight,
  Icon,
  ToastProvider,
  theme,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { type Ref, use, useEffect, useRef } from 'react';
import { Platform, StyleSheet, TextInput, View } from 'react-native';
import { resolveAsset } from '../assets/AppAssets';
import { AddressSuggestionList } from './AddressSuggestionList';
import type { AddressSuggestionsState } from './addressSuggestionsSlice';

interface AddressSuggestionScreenProps extends AddressSuggestionsState {
  /** The address that the mini-app has stored. */
  addressAutoComplete?: AddressAutoComplete;
  paddingTop?: number;
  /** Called once the tapped suggestion has been retrieved and stored. */
  onSelectedAddress: () => void;
  onManualAddressInput: () => void;
  getAddress: (suggestion: { addressId: string }) => void;
  updateSearchQuery: (query: string) => void;
  resetSelectedAddress: () => void;
  reset: () => void;
}

export const AddressSuggestionScreen = ({
  addressAutoComplete,
  addressSuggestions,
  getAddress,
  onManualAddressInput,
  onSelectedAddress,
  paddingTop,
  reset,
  resetSelectedAddress,
  searchQuery,
  selectedAddress,
  updateSearchQuery,
}: AddressSuggestionScreenProps) => {
  const { l10n } = useLocalization();
  const input = useRef<TextInput>(null);
  useAutoFocus(input);

  const navigation = use(NavigationContext);
  useEffect(() => navigation?.addListener('beforeRemove', () => reset()), [navigation, reset]);

  const isAddressReady = isSuccess(selectedAddress) && Boolean(addressAutoComplete);
  useWhen(isAddressReady, () => {
    onSelectedAddress();
    resetSelectedAddress();
  });

  const handleSuggestionPress = ({ addressId, featureType, name }: AddressSuggestion) => {
    if (featureType === 'address') {
      getAddress({ addressId });
      return;
    }
    updateSearchQuery(`${name.trim()} `);
    // Android leaves the caret where it was, and browsers move the focus to the pressed row.
    if (Platform.OS !== 'ios') {
      requestAnimationFrame(() => {
        input.current?.blur();
        input.current?.focus();
      });
    }
    if (featureType === 'street') {
      ToastProvider.getInstance().show(
        l10n('Entry.AddressSuggestion.ToastMessage.MissingHouseNumberError.COPY'),
      );
    }
  };

  const openManualInput = () => {
    // Cancels a retrieval that is still running, which would navigate away from the manual form.
    resetSelectedAddress();
    onManualAddressInput();
  };

  return (
    <View style={[styles.screen, { paddingTop }]}>
      <SearchField onChangeText={updateSearchQuery} ref={input} value={searchQuery} />
      <AddressSuggestionContent
        addressSuggestions={addressSuggestions}
        onManualAddressInput={openManualInput}
        onSuggestionPress={handleSuggestionPress}
        searchQuery={searchQuery}
      />
    </View>
  );
};

interface ContentProps extends Pick<AddressSuggestionsState, 'addressSuggestions' | 'searchQuery'> {
  onManualAddressInput: () => void;
  onSuggestionPress: (suggestion: AddressSuggestion) => void;
}

const AddressSuggestionContent = ({ addressSuggestions, searchQuery, ...list }: ContentProps) => {
  const { l10n } = useLocalization();
  if (isSuccess(addressSuggestions)) {
    return <AddressSuggestionList {...list} suggestions={addressSuggestions.data} />;
  }
  // While the search fails, the manual entry is the only way on.
  if (isError(addressSuggestions)) return <AddressSuggestionList {...list} suggestions={[]} />;
  if (!isIdle(addressSuggestions)) return null;

  const animation = resolveAsset('address');
  return (
    <View style={styles.intro}>
      <VectorAnimation
        frames={[searchQuery === '' ? animation.ip : animation.op - 1, animation.op]}
        source={animation}
        style={styles.animation}
        testID="Entry.AddressSuggestion.Lottie"
      />
      <Body1 style={styles.subtitle} testID="Entry.AddressSuggestion.Lottie.Subtitle">
        {l10n('Entry.AddressSuggestion.Subtitle.COPY')}
      </Body1>
    </View>
  );
};

interface SearchFieldProps {
  ref: Ref<TextInput>;
  value: string;
  onChangeText: (text: string) => void;
}

const SearchField = ({ onChangeText, ref, value }: SearchFieldProps) => {
  const { l10n } = useLocalization();
  const placeholder = l10n('Entry.AddressSuggestion.AddressSearchPlaceholder.COPY');
  return (
    <View style={styles.field}>
      <TextInput
        accessibilityLabel={placeholder}
        allowFontScaling={false}
        autoComplete="street-address"
        autoCorrect={false}
        onChangeText={(text) => onChangeText(text)}
        placeholder={placeholder}
        placeholderTextColor={Color.Grey3}
        ref={ref}
        returnKeyType="search"
        style={[styles.input, value === '' && styles.emptyInput]}
        testID="Entry.AddressSuggestion.SearchField"
        textContentType="fullStreetAddress"
        value={value}
      />
      <View style={styles.glassFrame}>
        <Icon iconKey="magnifyingGlass" style={styles.glass} />
      </View>
      {value !== '' && (
        <DimmingTouchable
          aria-hidden
          focusable={false}
          onPress={() => onChangeText('')}
          style={styles.clear}
          testID="Entry.AddressSuggestion.ClearButton"
        >
          <Icon iconKey="error" style={styles.clearIcon} />
        </DimmingTouchable>
      )}
    </View>
  );
};

const AddressSuggestionInputHeight = 48;

const styles = StyleSheet.create({
  animation: { height: 134, width: 134 },
  clear: { padding: 12, position: 'absolute', right: 0 },
  clearIcon: { height: 18, tintColor: Color.Grey3, width: 18 },
  // The placeholder needs the clear button's space on a 320 point screen.
  emptyInput: { paddingRight: 8 },
  field: { justifyContent: 'center' },
  glass: { height: 32, tintColor: Color.Grey4, width: 32 },
  glassFrame: { left: 12, pointerEvents: 'none', position: 'absolute' },
  input: {
    ...theme.customTextStyles(FontWeight.Medium, 16),
    backgroundColor: Color.Grey1,
    borderRadius: 12,
    color: Color.Grey5,
    height: AddressSuggestionInputHeight,
    // A line height shifts the text of a single-line input on iOS.
    lineHeight: undefined,
    // Keeps the browser's focus ring from being clipped by the header.
    outlineOffset: -2,
    paddingLeft: 48,
    paddingRight: 48,
  },
  intro: { alignItems: 'center', gap: 16, marginTop: 48 },
  screen: { backgroundColor: Color.White, flex: 1, gap: 2, paddingHorizontal: 16 },
  subtitle: { marginHorizontal: 16, textAlign: 'center' },
});
