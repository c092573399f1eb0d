import { StyleSheet, View } from 'react-native';
import { Color } from '../theme';

/** Of the sheet's upper corners, which belong to the handle: the background begins below them. */
export const BORDER_RADIUS = 16;

export const BottomSheetIndicator = () => (
  <View style={styles.handle}>
    <View style={styles.indicator} />
  </View>
);

const styles = StyleSheet.create({
  handle: {
    alignItems: 'center',
    backgroundColor: Color.White,
    borderTopLeftRadius: BORDER_RADIUS,
    borderTopRightRadius: BORDER_RADIUS,
    height: 24,
    paddingTop: 8,
  },
  indicator: { backgroundColor: Color.Grey2, borderRadius: 2, height: 4, width: 40 },
});
