/*
 * Shows a bottom sheet in which the user searches for a country and picks its calling code. The
 * typed query filters the given list on each render, and the matches become cells that mark the
 * current selection. Tapping a cell closes the sheet and reports the entry. The selection itself
 * belongs to the parent, which passes it back in as a prop.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  BottomSheet,
  type BottomSheetMethods,
  Color,
  DimmingTouchable,
  EmojiFlag,
  Header2,
  Icon,
  Markdown,
  SearchTextInput,
} from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type { LocalizedCountryCallingCode } from './CountryCallingCodeProvider';

interface CellProps {
  name: string;
  flag: string;
  callingCode: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The name and code are coloured through the Markdown component's colour marks: a selected cell is
 * green throughout, while otherwise only the code is grey.
 */
const CountryCallingCodeCell = ({ callingCode, flag, isSelected, name, onPress }: CellProps) => (
  <DimmingTouchable onPress={onPress} style={styles.cell} testID="Entry.CountryCallingCode.Cell">
    <EmojiFlag emoji={flag} />
    <Text style={styles.name}>
      <Markdown
        markdown={
          isSelected
            ? `#(GREEN1)${name} (${callingCode})#(GREEN1)`
            : `${name} #(GREY3)(${callingCode})#(GREY3)`
        }
      />
    </Text>
    {isSelected && <Icon iconKey="check" style={styles.check} />}
  </DimmingTouchable>
);

interface Props {
  countryCallingCodes: readonly LocalizedCountryCallingCode[];
  selectedCountryCallingCode: LocalizedCountryCallingCode;
  onSelectCountryCallingCode: (entry: LocalizedCountryCallingCode) => void;
  /** Called when the sheet has closed, for whatever reason. */
  onDismiss: () => void;
}

export const CountryCallingCodeBottomSheet = ({
  countryCallingCodes,
  onDismiss,
  onSelectCountryCallingCode,
  selectedCountryCallingCode,
}: Props) => {
  const { l10n } = useLocalization();
  const sheet = useRef<BottomSheetMethods>(null);
  const [query, setQuery] = useState('');

  // An empty or blank query becomes an empty string, which every name includes, so the full list
  // is shown.
  const needle = query.trim().toLowerCase();
  // Compares names only, so typing a calling code does not find its country. The order of the
  // given list is kept.
  const matches = countryCallingCodes.filter(({ name }) => name.toLowerCase().includes(needle));
  // Lowercased here and in the cells, so that ISO codes differing only in case still match.
  const selectedIsoCode = selectedCountryCallingCode.isoCode.toLowerCase();
  const title = l10n('Entry.CountryCallingCode.Header.Title.COPY');
  const placeholder = l10n('Entry.CountryCallingCode.Header.Search.COPY');

  const renderContent = () => (
    <View style={styles.content}>
      <View style={styles.header}>
        <Header2 accessibilityRole="header">{title}</Header2>
        <SearchTextInput
          accessibilityLabel={placeholder}
          autoCorrect={false}
          onChangeText={setQuery}
          placeholder={placeholder}
          testID="Entry.CountryCallingCode.Textfield"
        />
      </View>
      {matches.map((entry) => (
        <CountryCallingCodeCell
          callingCode={entry.callingCode}
          flag={entry.emojiFlag}
          isSelected={entry.isoCode.toLowerCase() === selectedIsoCode}
          key={entry.isoCode}
          name={entry.name}
          onPress={() => {
            // Closing also leads to `onDismiss`, so a selection triggers both callbacks. The
            // parent must not treat a dismissal as a cancelled choice.
            sheet.current?.close();
            onSelectCountryCallingCode(entry);
          }}
        />
      ))}
    </View>
  );

  // With 'handled', a tap on a cell while the keyboard is open selects the country at once instead
  // of only hiding the keyboard. The root view fills its parent, so the sheet lies over the
  // screen's other content.
  return (
    <GestureHandlerRootView style={styles.container}>
      <BottomSheet
        accessibilityLabel={title}
        keyboardShouldPersistTaps="handled"
        onClose={onDismiss}
        ref={sheet}
        renderContent={renderContent}
        sizingMode="fill_height"
      />
    </GestureHandlerRootView>
  );
};

const styles = StyleSheet.create({
  cell: {
    alignItems: 'center',
    borderBottomColor: Color.Grey1,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 52,
  },
  check: { height: 20, tintColor: Color.Green1, width: 20 },
  container: { ...StyleSheet.absoluteFill, zIndex: 2 },
  content: { paddingHorizontal: 16 },
  header: { gap: 16, paddingBottom: 8, paddingTop: 8 },
  name: { flex: 1 },
});
