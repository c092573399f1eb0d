import { StyleSheet, View } from 'react-native';

/** A plain translucent overlay: wide tiles have no room for text. */
export const SellingUnitWideTileUnavailabilityBlock = ({ color }: { color?: string }) => (
  <View style={[StyleSheet.absoluteFill, styles.overlay, !!color && { backgroundColor: color }]} />
);

const styles = StyleSheet.create({
  overlay: {
    backgroundColor: 'rgba(255,255,255, 0.4)',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
});
