/*
 * Draws a centred row of `count` dots and recolours the one at `activeIndex`; it holds no state,
 * so the parent moves the highlight by passing a new index, and an index out of range highlights
 * no dot.
 */
import { StyleSheet, View } from 'react-native';
import { Color } from '../theme';

interface Props {
  count: number;
  activeIndex: number;
}

export const PaginationDots = ({ activeIndex, count }: Props) => (
  <View style={styles.row}>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is a place
      <View key={index} style={[styles.dot, index === activeIndex && styles.active]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  active: { backgroundColor: Color.Grey4 },
  dot: { backgroundColor: Color.Grey2, borderRadius: 4, height: 8, width: 8 },
  row: {
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    marginTop: 8,
    paddingVertical: 8,
  },
});
