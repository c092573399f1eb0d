import { currencySymbolPositionForLocale, useLocalization } from 'lumtor-store-core';
import { Color, FilledButton, PriceView, toPriceWithSign } from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

/** In a narrow window, a long title stands off centre until the badge beside it has faded. */
const NARROW_WINDOW = 360;
const LONG_TITLE = 20;

interface CheckoutButtonProps {
  title: string;
  /** In cents. */
  checkoutTotal: number;
  /** Of the price badge only. */
  opacity: SharedValue<number>;
  isLoading?: boolean;
  onSubmit: () => void;
}

export const CheckoutButton = (props: CheckoutButtonProps) => {
  const { checkoutTotal, isLoading = false, onSubmit, opacity, title } = props;
  const { l10n, locale } = useLocalization();
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const isCramped = useWindowDimensions().width < NARROW_WINDOW && title.length > LONG_TITLE;
  const [badgeWidth, setBadgeWidth] = useState(0);
  const shift = isCramped ? badgeWidth / 2 : 0;
  const centring = useAnimatedStyle(() => ({
    transform: [{ translateX: shift * (1 - opacity.get()) }],
  }));

  return (
    <FilledButton
      accessibilityHint={l10n('Generic.Action.Confirm.ACCESSIBILITY.HINT')}
      isLoading={isLoading}
      onPress={onSubmit}
      rightAffix={
        <Animated.View
          onLayout={({ nativeEvent }) => setBadgeWidth(nativeEvent.layout.width)}
          style={[styles.badge, fade]}
        >
          <PriceView
            {...toPriceWithSign(checkoutTotal)}
            color={Color.White}
            currencySymbolPosition={currencySymbolPositionForLocale(locale)}
            testID="Basket.CheckoutButton.TotalPrice"
          />
        </Animated.View>
      }
      style={{ paddingLeft: isCramped ? 0 : badgeWidth, paddingRight: badgeWidth }}
      testID="Basket.CheckoutButton"
      title={title}
      titleContainerStyle={centring}
    />
  );
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center', backgroundColor: Color.Red2, borderRadius: 4, padding: 4 },
});
