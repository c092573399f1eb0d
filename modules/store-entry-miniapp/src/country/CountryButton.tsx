import { type Country, useLocalization } from 'lumtor-store-core';
import { Body1, Color, DimmingTouchable, EmojiFlag } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';

const flags: Record<Country, string> = { DE: '🇩🇪', FR: '🇫🇷', NL: '🇳🇱' };

export const CountryFlag = ({ country }: { country: Country }) => (
  <EmojiFlag emoji={flags[country]} />
);

export const CountryButton = ({ country, onPress }: { country: Country; onPress: () => void }) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      accessibilityHint={l10n('Entry.SelectCountry.Header.Title.COPY')}
      accessibilityLabel={country}
      hitSlop={{ bottom: 8, left: 8, right: 8, top: 8 }}
      onPress={() => onPress()}
      style={styles.button}
      testID="Entry.CountryButton"
    >
      <CountryFlag country={country} />
      <Body1 style={styles.code}>{country}</Body1>
    </DimmingTouchable>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 4,
    flexDirection: 'row',
    gap: 6,
    height: 36,
    margin: 8,
    paddingHorizontal: 10,
  },
  code: { color: Color.Grey4 },
});
