import { type AddressSuggestion, type Translate, useLocalization } from 'lumtor-store-core';
import {
  accessibilityAnnouncement,
  ariaProps,
  Body1,
  buildAccessibilityLabel,
  Color,
  DimmingTouchable,
  Subtitle1,
} from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const ROW_HINT = 'Entry.AddressSuggestion.SuggestionItem.Title.ACCESSIBILITY.HINT';

const AddressSuggestionManualFallbackItem = ({ onPress }: { onPress: () => void }) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      accessibilityHint={l10n(ROW_HINT)}
      activeOpacity={1}
      onPress={onPress}
      style={styles.row}
      testID="Entry.AddressSuggestion.AddressNotListed"
    >
      <Body1 style={styles.secondary}>
        {l10n('Entry.AddressSuggestion.AddressNotListed.COPY')}
      </Body1>
      <Body1 style={[styles.secondary, styles.link]}>
        {l10n('Entry.AddressSuggestion.ManualAddressEntry.COPY')}
      </Body1>
    </DimmingTouchable>
  );
};

const getItemLabel = (
  l10n: Translate,
  suggestions: readonly AddressSuggestion[],
  index: number,
): string => {
  const position = l10n(
    'Entry.AddressSuggestion.SuggestionItem.Title.ACCESSIBILITY.LABEL',
    String(index + 1),
    String(suggestions.length),
  );
  const { name, place, postcode } = suggestions[index] ?? {};
  return buildAccessibilityLabel([position, name, postcode, place]);
};

interface ItemProps {
  label: string;
  suggestion: AddressSuggestion;
  onPress: (suggestion: AddressSuggestion) => void;
}

const AddressSuggestionItem = ({ label, onPress, suggestion }: ItemProps) => {
  const { l10n } = useLocalization();
  const { name, place = '', postcode = '' } = suggestion;
  return (
    <DimmingTouchable
      accessibilityHint={l10n(ROW_HINT)}
      accessibilityLabel={label}
      onPress={() => onPress(suggestion)}
      style={[styles.row, styles.suggestion]}
      testID={`Entry.AddressSuggestion.AddressSuggestionItem.${postcode}`}
    >
      {/* The space separates the lines in the DOM text, which the label must contain. */}
      <Subtitle1 style={styles.name}>{`${name} `}</Subtitle1>
      <Body1 style={styles.secondary}>{`${postcode} ${place}`}</Body1>
    </DimmingTouchable>
  );
};

interface ListProps {
  suggestions: readonly AddressSuggestion[];
  onSuggestionPress: (suggestion: AddressSuggestion) => void;
  onManualAddressInput: () => void;
}

export const AddressSuggestionList = ({
  onManualAddressInput,
  onSuggestionPress,
  suggestions,
}: ListProps) => {
  const { l10n } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const emptyLabel = l10n('Entry.AddressSuggestion.EmptyList.ACCESSIBILITY.LABEL');

  // The focus is in the search field, so the customer would not notice the results.
  const announcement = suggestions.length > 0 ? getItemLabel(l10n, suggestions, 0) : emptyLabel;
  useEffect(() => accessibilityAnnouncement(announcement), [announcement]);

  // An accessible view hides its children from screen readers, so it takes over the row's action.
  const emptyA11yProps =
    suggestions.length === 0 &&
    ariaProps({
      accessibilityActions: [{ name: 'activate' }],
      accessibilityHint: l10n('Entry.AddressSuggestion.ManualAddressEntry.COPY'),
      accessibilityLabel: emptyLabel,
      accessible: true,
      onAccessibilityAction: () => onManualAddressInput(),
      role: 'group',
    });

  return (
    <View {...emptyA11yProps} style={styles.list}>
      <FlatList
        contentContainerStyle={{ paddingBottom: bottom + 48 }}
        data={suggestions}
        keyboardShouldPersistTaps="always"
        keyExtractor={({ addressId }) => addressId}
        ListHeaderComponent={
          <AddressSuggestionManualFallbackItem onPress={() => onManualAddressInput()} />
        }
        renderItem={({ index, item }) => (
          <AddressSuggestionItem
            label={getItemLabel(l10n, suggestions, index)}
            onPress={onSuggestionPress}
            suggestion={item}
          />
        )}
        stickyHeaderIndices={[0]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  list: { flex: 1 },
  name: { color: Color.Grey5 },
  row: { backgroundColor: Color.White, gap: 2, paddingHorizontal: 16, paddingVertical: 12 },
  secondary: { color: Color.Grey3 },
  suggestion: { borderTopColor: Color.Grey1, borderTopWidth: 1 },
});
