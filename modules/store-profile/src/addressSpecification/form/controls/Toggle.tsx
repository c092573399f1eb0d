import { useLocalization } from 'lumtor-store-core';
import { type AssetKey, ariaProps, Body1, Color, Icon } from 'lumtor-store-design-system';
import { Platform, StyleSheet, Switch, View } from 'react-native';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';

interface Props {
  label: string;
  isToggled: boolean;
  iconKey?: AssetKey;
  testID: string;
  onToggle: (isToggled: boolean) => void;
}

const colors = {
  thumbColor: Color.White,
  trackColor: { false: Color.Grey2, true: Color.Grey5 },
  // react-native-web would paint the thumb teal while the switch is on.
  ...(Platform.OS === 'web' && { activeThumbColor: Color.White }),
};

export const Toggle = ({ iconKey, isToggled, label, onToggle, testID }: Props) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.row}>
      {iconKey && <Icon iconKey={iconKey} style={styles.icon} />}
      <Body1 style={styles.label}>{label}</Body1>
      <Switch
        {...colors}
        {...ariaProps({
          accessibilityHint: l10n('Generic.Action.Switch.ACCESSIBILITY.HINT'),
        })}
        accessibilityLabel={label}
        onValueChange={() => onToggle(!isToggled)}
        testID={TestIDs.Generic.toggledWithBaseId(testID, isToggled)}
        value={isToggled}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  icon: { height: 32, width: 32 },
  label: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16 },
});
