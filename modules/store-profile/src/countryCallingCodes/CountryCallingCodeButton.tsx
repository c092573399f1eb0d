/*
 * Draws the pressable part of the phone number field that shows the flag and calling code of the
 * entry it is given. It holds no state: the form that owns the chosen country passes a new entry
 * to change what is shown, and opening the list is left to `onPress`.
 */
import { Body1, Color, DimmingTouchable, EmojiFlag, Icon } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import type { LocalizedCountryCallingCode } from './CountryCallingCodeProvider';

interface Props {
  countryCallingCode: LocalizedCountryCallingCode;
  onPress: () => void;
}

export const CountryCallingCodeButton = ({ countryCallingCode, onPress }: Props) => (
  <DimmingTouchable
    onPress={onPress}
    style={styles.button}
    testID="Entry.Phonenumber.CountryCallingCodeButton"
  >
    <EmojiFlag emoji={countryCallingCode.emojiFlag} />
    <Icon iconKey="dropdownArrow" style={styles.arrow} />
    <Body1 style={styles.code} testID="Entry.Phonenumber.CallingCodeText">
      {countryCallingCode.callingCode}
    </Body1>
  </DimmingTouchable>
);

const styles = StyleSheet.create({
  arrow: { height: 14, tintColor: Color.Grey4, width: 14 },
  button: { alignItems: 'center', flexDirection: 'row', gap: 4, minHeight: 44, paddingLeft: 6 },
  code: { color: Color.Grey3 },
});
