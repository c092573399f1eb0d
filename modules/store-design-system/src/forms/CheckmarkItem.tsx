import { StyleSheet, View } from 'react-native';
import { Icon } from '../layout';
import { Body1, Color } from '../theme';

interface CheckmarkItemProps {
  label?: string;
  backgroundColor?: string;
}

/** A bullet point with a checkmark. */
export const CheckmarkItem = ({ backgroundColor = Color.Grey2, label }: CheckmarkItemProps) => (
  <View style={styles.row}>
    <View style={[styles.mark, { backgroundColor }]}>
      <Icon iconKey="check" style={styles.check} />
    </View>
    {label && (
      <View style={styles.label}>
        <Body1>{label}</Body1>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  check: { height: 7, width: 10 },
  label: { marginLeft: 12, width: 180 },
  mark: {
    alignItems: 'center',
    borderRadius: 10,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  row: { flexDirection: 'row' },
});
