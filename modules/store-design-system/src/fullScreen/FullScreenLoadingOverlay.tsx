/*
 * Centres a white spinner on a backdrop stretched over its parent, or returns the bare spinner.
 */
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { Backdrop } from '../layout';
import { Color } from '../theme';

const size = Platform.OS === 'android' ? 'large' : 'small';

/** Covers the screen while something is submitted. */
export const FullScreenLoadingOverlay = ({ hasNoBackdrop = false }) => {
  const spinner = <ActivityIndicator color={Color.White} size={size} style={styles.spinner} />;
  // Without the absolute wrapper the spinner takes part in its parent's layout and fills it
  // through `flex: 1`.
  if (hasNoBackdrop) return spinner;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Backdrop />
      {spinner}
    </View>
  );
};

const styles = StyleSheet.create({
  spinner: { alignItems: 'center', flex: 1, justifyContent: 'center' },
});
