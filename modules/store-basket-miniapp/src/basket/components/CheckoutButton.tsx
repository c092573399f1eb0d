/*
 * Draws the checkout button with a price badge at its right, and keeps the title as central as the
 * badge allows. Three widths, which start at 0 and arrive through layout events, determine how far
 * the title shifts. The shared `opacity` drives both the badge's fade and that shift, so the two
 * stay in step without a render for each frame.
 */
import { currencySymbolPositionForLocale, useLocalization } from 'lumtor-store-core';
import { Color, FilledButton, PriceView, toPriceWithSign } from 'lumtor-store-design-system';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

/**
 * Storing the width in state causes a render, which computes the title's shift again from the
 * measured value.
 */
const useWidth = () => {
  const [width, setWidth] = useState(0);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return [width, onLayout] as const;
};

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
  const [buttonWidth, onButtonLayout] = useWidth();
  const [badgeWidth, onBadgeLayout] = useWidth();
  const [titleWidth, onTitleLayout] = useWidth();
  // The title has the space that the badge leaves. It moves to the centre of the button as far as
  // the badge lets it, and all the way once that has faded.
  const offCentre = badgeWidth / 2;
  // In a button of 300 with a badge of 80, `offCentre` is 40. A title of 100 has 60 to spare on
  // each side, so `room` is 40 and it stays centred. A title of 180 has only 20: it shifts by 20
  // at full opacity, 30 at half and 40 at zero.
  const room = Math.min(offCentre, (buttonWidth - badgeWidth - titleWidth) / 2);
  const centring = useAnimatedStyle(() => ({
    transform: [{ translateX: offCentre + (room - offCentre) * opacity.get() }],
  }));

  return (
    <FilledButton
      accessibilityHint={l10n('Generic.Action.Confirm.ACCESSIBILITY.HINT')}
      isLoading={isLoading}
      onLayout={onButtonLayout}
      onPress={onSubmit}
      onTitleContainerLayout={onTitleLayout}
      rightAffix={
        <Animated.View onLayout={onBadgeLayout} style={[styles.badge, fade]}>
          <PriceView
            {...toPriceWithSign(checkoutTotal)}
            color={Color.White}
            currencySymbolPosition={currencySymbolPositionForLocale(locale)}
            testID="Basket.CheckoutButton.TotalPrice"
          />
        </Animated.View>
      }
      style={{ paddingLeft: 0, paddingRight: isLoading ? 0 : badgeWidth }}
      testID="Basket.CheckoutButton"
      title={title}
      titleContainerStyle={centring}
    />
  );
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center', backgroundColor: Color.Red2, borderRadius: 4, padding: 4 },
});
