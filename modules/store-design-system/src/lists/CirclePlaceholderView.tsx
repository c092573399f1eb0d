import { StyleSheet, View } from 'react-native';
import { Stack } from '../layout';
import { Color } from '../theme';

const places = Array.from({ length: 11 }, (_, place) => place);

/** Stands for a row of round pictures, of which the screen's edge hides the last. */
export const CirclePlaceholderView = () => (
  <Stack
    axis="HORIZONTAL"
    paddingHorizontal={28}
    paddingVertical={24}
    spacing={44}
    style={styles.row}
  >
    {places.map((place) => (
      <View key={place} style={[styles.circle, place === 0 && styles.first]} />
    ))}
  </Stack>
);

const styles = StyleSheet.create({
  circle: {
    backgroundColor: Color.Grey1,
    borderRadius: 28,
    flexShrink: 0,
    height: 56,
    width: 56,
  },
  first: { backgroundColor: 'rgba(136, 169, 30, 0.15)' },
  row: { maxWidth: '100%', overflow: 'hidden' },
});
