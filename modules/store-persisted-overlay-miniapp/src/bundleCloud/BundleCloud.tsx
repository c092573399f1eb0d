/*
 * Renders the promotion card for the current cloud state and turns closing, swiping and pressing
 * into callbacks. The store decides whether the card is visible, and the slide reports back when
 * it has finished, upon which the state is cleaned up. Only the memory of which cart's link was
 * opened is local.
 */
import { type AnalyticsHelper, useAppStateStatus } from 'lumtor-store-app-kit';
import { RootView } from 'lumtor-store-design-system';
import { useEffect, useState } from 'react';
import { Platform, StatusBar, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import type { BundleCloudData } from './bundleCloudData';
import type { BundleCloudState } from './bundleCloudSlice';
import { CloudCard } from './components/CloudCard';
import { useCloudSlide } from './useCloudSlide';

export interface BundleCloudOwnProps {
  analyticsHelper: Pick<AnalyticsHelper, 'trackGenericAction'>;
  onOpenDeeplink: (deeplink: string) => void;
}

interface BundleCloudProps extends BundleCloudOwnProps {
  bundleCloudState: BundleCloudState;
  onCleanupBundleCloud: () => void;
  onDismissBundleCloud: () => void;
}

/** The card in the top right corner that shows the progress of a promotion. */
export const BundleCloud = ({
  analyticsHelper,
  bundleCloudState: { data, type },
  onCleanupBundleCloud,
  onDismissBundleCloud,
  onOpenDeeplink,
}: BundleCloudProps) => {
  const { gesture, slideStyle } = useCloudSlide({
    isVisible: type === 'VISIBLE',
    onHidden: onCleanupBundleCloud,
    onSwipeUp: onDismissBundleCloud,
  });

  const appState = useAppStateStatus();
  // In the background the state is emptied at once, without sliding out.
  useEffect(() => {
    if (appState === 'background') onCleanupBundleCloud();
  }, [appState, onCleanupBundleCloud]);

  // The link opens once per confirmed cart.
  const [openedData, setOpenedData] = useState<BundleCloudData>();

  // This return has to follow the hooks, which must run on each render. During a dismissal `data`
  // is still set, so the card stays rendered while it slides.
  if (!data) return null;

  // Compares objects by identity: a new cart brings a new object and enables the link again, even
  // with equal content. A dismissal changes only the state's type, so an opened link stays closed
  // during the slide.
  const button = data.hideNavigateToPromoDetails || data === openedData ? undefined : data.button;
  const openDetails = () => {
    // The whole card calls this, also when its button is hidden, so a press without a link has to
    // end here.
    if (!button) return;
    analyticsHelper.trackGenericAction('tap', 'button');
    setOpenedData(data);
    onOpenDeeplink(button.deeplink);
  };

  return (
    <RootView style={styles.corner}>
      <GestureDetector gesture={gesture}>
        <Animated.View style={slideStyle} testID="BundleCloud">
          <CloudCard
            areDetailsHidden={!button}
            data={data}
            onClose={onDismissBundleCloud}
            onPress={openDetails}
          />
        </Animated.View>
      </GestureDetector>
    </RootView>
  );
};

const styles = StyleSheet.create({
  corner: {
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 8,
    top: Platform.OS === 'android' ? StatusBar.currentHeight : 50,
  },
});
