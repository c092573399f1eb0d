import { StyleSheet, View } from 'react-native';

/** Washes a tile that is too low for words. */
export const SellingUnitWideTileUnavailabilityBlock = ({ color }: { color?: string }) => (
  <View style={[StyleSheet.absoluteFill, styles.wash, !!color && { backgroundColor: color }]} />
);

const styles = StyleSheet.create({
  wash: {
    backgroundColor: 'rgba(255,255,255, 0.4)',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
});
