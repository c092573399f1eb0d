/*
 * Stacks the flying articles and the promotion cloud in one full-screen view. Flights are rendered
 * regardless of flags, while the cloud is mounted only with `BUNDLE_CLOUD` and gets the remaining
 * props unchanged.
 */
import { isFeatureEnabled } from 'lumtor-store-core';
import { StyleSheet, View } from 'react-native';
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
  <View style={styles.screen}>
    <FlyToBasketOverlayContainer />
    {isFeatureEnabled(featureFlags, 'BUNDLE_CLOUD') && <BundleCloudContainer {...cloudProps} />}
  </View>
);

/**
 * With `box-none` the view itself takes no touches but its children still can. Without it, this
 * full-screen view would block the screens below.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', pointerEvents: 'box-none' },
});
