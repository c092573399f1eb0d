/*
 * Renders the pressable layer behind the sheet and dims it according to the sheet's position,
 * `animatedIndex`. The dimming runs in worklets, so it follows a drag without rendering again.
 */
import type { BottomSheetBackdropProps as SheetViewProps } from '@gorhom/bottom-sheet';
import { useLocalization } from 'lumtor-store-core';
import { Pressable } from 'react-native';
import {
  clamp,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { ariaProps } from '../accessibility';
import { Backdrop } from '../layout';

export interface BottomSheetBackdropProps extends SheetViewProps {
  accessible: boolean;
  /** Whether it dims the screen little by little as the sheet comes up. */
  animatePresentation: boolean;
  /**
   * Hides only the dimming. The `Pressable` is still rendered.
   */
  transparent: boolean;
  onPress: () => void;
}

export const BottomSheetBackdrop = ({
  accessible,
  animatedIndex,
  animatePresentation,
  onPress,
  style,
  transparent,
}: BottomSheetBackdropProps) => {
  const { l10n } = useLocalization();
  // When false, the screen is fully dimmed from the start. The reaction below turns it on once the
  // sheet is up, so that the dimming still fades as the sheet closes.
  const followsSheet = useSharedValue(animatePresentation);
  useAnimatedReaction(
    () => animatedIndex.value >= 0,
    (isUp) => {
      if (isUp) followsSheet.value = true;
    },
  );
  const dim = useAnimatedStyle(() => {
    if (transparent) return { opacity: 0 };
    // An index of -1 gives 0, -0.4 gives 0.6 and 0 gives 1.
    return { opacity: followsSheet.value ? clamp(animatedIndex.value + 1, 0, 1) : 1 };
  });

  return (
    <Pressable
      {...ariaProps({
        accessibilityElementsHidden: !accessible,
        accessibilityHint: l10n('Generic.Action.CloseScreen.ACCESSIBILITY.HINT'),
        accessibilityLabel: l10n('Generic.Action.CloseScreen.ACCESSIBILITY.LABEL'),
        accessibilityRole: 'button',
        accessible,
      })}
      onPress={onPress}
      style={style}
      // The keyboard closes the sheet with Escape.
      tabIndex={-1}
      testID="BottomSheet.Backdrop"
    >
      <Backdrop style={dim} />
    </Pressable>
  );
};
