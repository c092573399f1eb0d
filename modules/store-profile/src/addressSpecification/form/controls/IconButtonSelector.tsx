import {
  type A11yProps,
  type AssetKey,
  Color,
  DimmingTouchable,
  Icon,
  pressOnSpace,
  Subtitle1,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';

interface Option extends A11yProps {
  title: string;
  iconKey: AssetKey;
  selected: boolean;
  testID: string;
  onPress: () => void;
}

export const IconButtonSelector = ({ options }: { options: readonly Option[] }) => (
  <View style={styles.row}>
    {options.map(({ iconKey, selected, testID, title, ...props }) => (
      <DimmingTouchable
        key={title}
        {...props}
        {...pressOnSpace(props.onPress)}
        accessibilityRole="radio"
        accessibilityState={{ checked: selected }}
        style={[styles.tile, selected && styles.selected]}
        testID={TestIDs.Generic.selectedWithBaseId(testID, selected)}
      >
        <Icon iconKey={iconKey} style={styles.icon} />
        <Subtitle1 style={styles.title}>{title}</Subtitle1>
      </DimmingTouchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  icon: { height: 32, width: 32 },
  row: { flexDirection: 'row', gap: 8 },
  // Less padding makes up for the wider border, so that the content does not move.
  selected: { backgroundColor: Color.Grey1, borderColor: Color.Grey5, borderWidth: 2, padding: 11 },
  tile: {
    backgroundColor: Color.White,
    borderColor: Color.Grey2,
    borderRadius: 8,
    borderWidth: 1,
    flex: 1,
    gap: 24,
    padding: 12,
  },
  // "Appartement" needs the tile's right padding on a 320 point screen.
  title: { marginRight: -10 },
});
