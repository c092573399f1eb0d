import { Backdrop, FullScreenLoadingOverlay } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { PaymentsTestIDs } from '../../PaymentsTestIDs';

export const BACKDROP_ANIMATION_DURATION = 300;
const LOADING_ANIMATION_DELAY = 1000;
const LOADING_ANIMATION_DURATION = 300;

interface CheckoutBackdropProps {
  isDimmed: boolean;
  /** Shows a spinner if it lasts. */
  isWaiting: boolean;
  /** Once the sheet has opened, the dimming follows its position, from -1 to 0. */
  sheetPosition?: SharedValue<number>;
}

export const CheckoutBackdrop = ({ isDimmed, isWaiting, sheetPosition }: CheckoutBackdropProps) => {
  const dimming = useSharedValue(0);
  const spinner = useSharedValue(0);

  useEffect(() => {
    dimming.set(withTiming(isDimmed ? 1 : 0, { duration: BACKDROP_ANIMATION_DURATION }));
  }, [dimming, isDimmed]);

  useEffect(() => {
    const fade = withTiming(isWaiting ? 1 : 0, { duration: LOADING_ANIMATION_DURATION });
    spinner.set(isWaiting ? withDelay(LOADING_ANIMATION_DELAY, fade) : fade);
  }, [isWaiting, spinner]);

  // The spinner is white, so it brings the dimming back, as during a slow cancellation.
  const backdropStyle = useAnimatedStyle(() => ({
    opacity: Math.max(spinner.get(), sheetPosition ? sheetPosition.get() + 1 : dimming.get()),
  }));
  const spinnerStyle = useAnimatedStyle(() => ({ opacity: spinner.get() }));

  return (
    <>
      <Backdrop style={backdropStyle} testID={PaymentsTestIDs.Checkout.Details.Backdrop} />
      <Animated.View aria-hidden={!isWaiting} style={[styles.spinner, spinnerStyle]}>
        <FullScreenLoadingOverlay hasNoBackdrop />
      </Animated.View>
    </>
  );
};

const styles = StyleSheet.create({
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
