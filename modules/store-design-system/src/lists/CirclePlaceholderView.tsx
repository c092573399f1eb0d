/*
 * Draws a fixed row of grey circles, the first one tinted, that is cut off at the edge of its
 * container.
 */
import { StyleSheet, View } from 'react-native';
import { Stack } from '../layout';
import { Color } from '../theme';

/**
 * Eleven circles of 56 take 616 before any spacing, more than a phone's usual width in portrait.
 */
const indexes = Array.from({ length: 11 }, (_, index) => index);

/** Skeleton for a horizontal list of round images. */
export const CirclePlaceholderView = () => (
  <Stack
    axis="HORIZONTAL"
    paddingHorizontal={28}
    paddingVertical={24}
    spacing={44}
    style={styles.row}
  >
    {indexes.map((index) => (
      <View key={index} style={[styles.circle, index === 0 && styles.first]} />
    ))}
  </Stack>
);

/**
 * Without `flexShrink: 0` the circles could be squeezed to fit the row.
 */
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
