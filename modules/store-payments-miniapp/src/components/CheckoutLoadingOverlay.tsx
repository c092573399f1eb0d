import { useLocalization } from 'lumtor-store-core';
import { Body1, Color, useLiveRegion } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Icon } from './icons';

const SIZE = 139;

/** Fills the sheet while a payment is being made. */
export const CheckoutLoadingOverlay = () => {
  const { l10n } = useLocalization();
  const label = l10n('Checkout.PaymentIntiation.LoadingOverlayLabel.COPY');
  const liveRegion = useLiveRegion(label);
  const { height } = useWindowDimensions();
  const turn = useSharedValue(0);
  useEffect(() => {
    turn.set(withRepeat(withTiming(360, { duration: 1100, easing: Easing.linear }), -1));
    return () => cancelAnimation(turn);
  }, [turn]);
  const rotation = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get()}deg` }] }));

  return (
    <View style={[styles.panel, { height: height - 64 }]}>
      <View style={styles.picture}>
        <Animated.View style={[styles.ring, rotation]} />
        <Icon iconKey="securePayment" style={styles.icon} />
      </View>
      <Body1 {...liveRegion}>{label}</Body1>
    </View>
  );
};

const styles = StyleSheet.create({
  icon: { height: 88, width: 88 },
  panel: { alignItems: 'center', backgroundColor: Color.White, justifyContent: 'center' },
  picture: {
    alignItems: 'center',
    height: SIZE,
    justifyContent: 'center',
    marginBottom: 16,
    width: SIZE,
  },
  ring: {
    ...StyleSheet.absoluteFill,
    borderColor: Color.Grey1,
    borderRadius: SIZE / 2,
    borderTopColor: Color.Red1,
    borderWidth: 5,
  },
});
