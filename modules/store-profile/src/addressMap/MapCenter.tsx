import type { PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface MapCenterProps extends PropsWithChildren {
  /** Whether the map reaches the bottom of the screen, as it always does the top. */
  isFullScreen?: boolean;
}

/** Absolutely positioned children start at the centre of the region that the map shows. */
export const MapCenter = ({ children, isFullScreen = false }: MapCenterProps) => {
  const { bottom, top } = useSafeAreaInsets();
  // Google Maps centres a region within the whole view. Apple Maps does so within the safe area,
  // according to bug reports; no device has confirmed it yet.
  const marginTop = Platform.OS === 'ios' ? (top - (isFullScreen ? bottom : 0)) / 2 : 0;
  return <View style={[styles.center, { marginTop }]}>{children}</View>;
};

const styles = StyleSheet.create({
  center: { left: '50%', pointerEvents: 'none', position: 'absolute', top: '50%' },
});
