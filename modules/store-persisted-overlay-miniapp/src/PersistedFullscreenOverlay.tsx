import { isFeatureEnabled } from 'lumtor-store-core';
import { Platform, StatusBar, StyleSheet, View } from 'react-native';
import type { BundleCloudOwnProps } from './bundleCloud/BundleCloud';
import { BundleCloudContainer } from './bundleCloud/BundleCloudContainer';
import { FlyToBasketOverlayContainer } from './flyToBasket/FlyToBasketOverlayContainer';

interface PersistedFullscreenOverlayProps extends BundleCloudOwnProps {
  featureFlags: readonly { name: string }[];
}

/** Lies above all of the host's screens. Only the promotion cloud takes touches. */
export const PersistedFullscreenOverlay = ({
  featureFlags,
  ...cloudProps
}: PersistedFullscreenOverlayProps) => (
  <View style={[styles.layer, styles.screen]}>
    {Platform.OS === 'android' && (
      <View style={[styles.statusBar, { height: StatusBar.currentHeight }]} />
    )}
    <View style={styles.layer}>
      <FlyToBasketOverlayContainer />
      {isFeatureEnabled(featureFlags, 'BUNDLE_CLOUD') && <BundleCloudContainer {...cloudProps} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  layer: { flex: 1, pointerEvents: 'box-none' },
  screen: { overflow: 'hidden' },
  statusBar: { pointerEvents: 'none' },
});
