/*
 * Provides an inline spinner, the same spinner stretched over its parent with an optional colour,
 * and a white spinner on a backdrop. The first two take their look from `platformProps`, while the
 * overlay sets its own colour and size; the spinner style is common to them.
 */
import type { ZMLColor } from 'lumtor-store-core';
import { type ActivityIndicatorProps, Platform, StyleSheet, View } from 'react-native';
import { Backdrop } from '../layout';
import { ActivityIndicator } from '../screenHooks';
import { Color } from '../theme';
import { ZMLColorFormatter } from '../zmlMappers';

/** iOS keeps the system spinner. */
const platformProps = Platform.select<ActivityIndicatorProps>({
  ios: {},
  default: { color: Color.Red1, size: 'large' },
});

export const LoadingIndicator = () => (
  <ActivityIndicator {...platformProps} style={styles.spinner} />
);

/** Transparent unless `backgroundColor` is set. */
export const FullScreenLoading = ({ backgroundColor }: { backgroundColor?: ZMLColor }) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: ZMLColorFormatter(backgroundColor) }]}>
    <LoadingIndicator />
  </View>
);

/**
 * Chosen apart from `platformProps`, whose large size applies to each platform but iOS; here
 * Android alone gets the large one.
 */
const overlaySpinnerSize = Platform.OS === 'android' ? 'large' : 'small';

/** Covers the screen while a request is in flight. */
export const FullScreenLoadingOverlay = ({ hasNoBackdrop = false }) => {
  const spinner = (
    <ActivityIndicator color={Color.White} size={overlaySpinnerSize} style={styles.spinner} />
  );
  // The absolute wrapper goes together with the backdrop, so the parent lays out the bare spinner.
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
