/*
 * Puts the promotion's button and its savings label in the same strip and moves between them.
 * Completion drives both children: the label drops in from above while the button slides down and
 * fades out. The strip itself opens from height 0 when the details are shown or the promotion is
 * complete, so the savings appear even with hidden details. Each component derives its own
 * progress from the props, and the animated styles read that value directly, so a frame needs no
 * React render.
 */
import { currencySymbolPositionForLocale, useLocalization } from 'lumtor-store-core';
import {
  Chevron,
  Color,
  FilledButton,
  formatPriceWithCurrency,
  Subtitle2,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useToggleProgress } from '../animation';
import {
  MESSAGE_VIEW_BORDER_RADIUS,
  MESSAGE_VIEW_HEIGHT,
  MESSAGE_VIEW_PADDING,
  SPACING_BETWEEN_KEY_VISUAL_ELEMENTS,
} from './layout';

/**
 * 36 for the button plus 8 of spacing, so 44 when open. The children sit at the bottom of the
 * area, which leaves the spacing above them.
 */
const OPEN_HEIGHT = MESSAGE_VIEW_HEIGHT + SPACING_BETWEEN_KEY_VISUAL_ELEMENTS;

interface CompletionLabelProps {
  /** In cents. */
  completedSavings?: number;
  isPromotionCompleted: boolean;
}

const CompletionLabel = ({ completedSavings = 0, isPromotionCompleted }: CompletionLabelProps) => {
  const { l10n, locale } = useLocalization();
  const progress = useToggleProgress(isPromotionCompleted);
  // At progress 0 the label is transparent and one full height, 36, above its place; at 1 it is
  // opaque and in place.
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: (progress.get() - 1) * MESSAGE_VIEW_HEIGHT }],
  }));

  // 250 cents are formatted as a price, 99 cents become "99" and the localized word for cents.
  // Missing savings count as 0 and take the second form.
  const amount =
    completedSavings >= 100
      ? formatPriceWithCurrency(completedSavings, currencySymbolPositionForLocale(locale), {
          hasSpacing: true,
          hideZeroCents: true,
        })
      : `${completedSavings} ${l10n('Generic.Money.Cents.Value.COPY')}`;

  return (
    <Animated.View aria-hidden={!isPromotionCompleted} style={[styles.label, animatedStyle]}>
      <Subtitle2 numberOfLines={1} style={styles.labelText} testID="BundleCloud.CompletionLabel">
        {l10n('BundleCloud.ProgressCompletion.ProgressCompletionSavings.COPY', amount)}
      </Subtitle2>
    </Animated.View>
  );
};

interface ButtonAreaProps extends CompletionLabelProps {
  areDetailsHidden: boolean;
  buttonTitle?: string;
  onPress: () => void;
}

const PromoButtonView = (props: ButtonAreaProps) => {
  const progress = useToggleProgress(props.isPromotionCompleted);
  // The opacity is down to 0.1 after a tenth of the way, so the button is almost gone before the
  // label becomes readable in the same place.
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.1, 1], [1, 0.1, 0]),
    transform: [{ translateY: progress.get() * MESSAGE_VIEW_HEIGHT }],
  }));
  // The button stays mounted while it is out of sight, so it has to be taken out of the
  // accessibility tree and the focus order explicitly.
  const isHidden = props.isPromotionCompleted || props.areDetailsHidden;

  return (
    <Animated.View aria-hidden={isHidden} style={animatedStyle} testID="BundleCloud.PromoButton">
      <FilledButton
        borderRadius={MESSAGE_VIEW_BORDER_RADIUS}
        fillColor={Color.Green1}
        focusable={!isHidden}
        height={MESSAGE_VIEW_HEIGHT}
        onPress={props.onPress}
        relativeAffixes
        relativeAffixPadding={MESSAGE_VIEW_PADDING}
        rightAffix={<Chevron color={Color.White} />}
        testID="BundleCloud.FilledButtonContainer"
        title={props.buttonTitle}
        titleAutomationTestId="BundleCloud.FilledButtonTitle"
      />
    </Animated.View>
  );
};

/** The promotion's button, which gives way to the savings once the promotion is complete. */
export const ButtonArea = (props: ButtonAreaProps) => {
  const progress = useToggleProgress(!props.areDetailsHidden || props.isPromotionCompleted);
  const animatedStyle = useAnimatedStyle(() => ({
    height: progress.get() * OPEN_HEIGHT,
    opacity: progress.get(),
  }));

  // The hidden label for no savings can be longer than the final one. The card must not narrow.
  const [minWidth, setMinWidth] = useState(0);

  // The measured width becomes the minimum for the next layout, so the area can grow but not
  // shrink by a whole unit. Rounding down, as from 180.6 to 180, keeps the minimum from exceeding
  // the measured width and so from widening the area by itself.
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setMinWidth(Math.floor(nativeEvent.layout.width))}
      style={[styles.area, { minWidth }, animatedStyle]}
    >
      <CompletionLabel {...props} />
      <PromoButtonView {...props} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  area: { justifyContent: 'flex-end', overflow: 'hidden' },
  label: {
    alignItems: 'center',
    backgroundColor: Color.Green5,
    borderRadius: MESSAGE_VIEW_BORDER_RADIUS,
    height: MESSAGE_VIEW_HEIGHT,
    justifyContent: 'center',
    // Shares the button's place. Not absolute, so that a long text widens the card.
    marginBottom: -MESSAGE_VIEW_HEIGHT,
    paddingHorizontal: MESSAGE_VIEW_PADDING,
  },
  labelText: { color: Color.Green4 },
});
