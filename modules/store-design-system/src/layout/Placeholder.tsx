import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Color } from '../theme';

/** A grey bar in place of a text that is being loaded. */
export const Placeholder = ({ height = 12, width }: Pick<ViewStyle, 'height' | 'width'>) => (
  <View style={[styles.bar, { height, width }]} />
);

const styles = StyleSheet.create({
  bar: { backgroundColor: Color.Grey1, borderRadius: 6 },
});
