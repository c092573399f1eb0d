import { Platform, StyleSheet, View } from 'react-native';

/** iOS dashes a border only if all four sides have it, so it gets the clipped top edge of a box. */
export const DashedLine = () =>
  Platform.OS === 'ios' ? (
    <View style={[styles.spacing, styles.clip]}>
      <View style={[styles.dashed, styles.box]} />
    </View>
  ) : (
    <View style={[styles.spacing, styles.dashed, styles.bottomEdge]} />
  );

const styles = StyleSheet.create({
  bottomEdge: { borderBottomWidth: 1 },
  box: { borderWidth: 1, height: 4 },
  clip: { height: 1, overflow: 'hidden' },
  dashed: { borderColor: '#D8D8D8', borderStyle: 'dashed' },
  spacing: { marginVertical: 16 },
});
