import type {
  BottomSheetBackgroundProps,
  BottomSheetBackdropProps as GorhomBackdropProps,
} from '@gorhom/bottom-sheet';
import { useLocalization } from 'lumtor-store-core';
import { createContext, type PropsWithChildren, type ReactNode, use } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, {
  clamp,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ariaProps } from '../accessibility';
import { Backdrop } from '../layout';
import { Pressable } from '../press';
import { Color } from '../theme';

/** Radius of the sheet's top corners. The handle renders them; the background starts below. */
export const BORDER_RADIUS = 16;

export const SHEET_HANDLE_HEIGHT = 24;

export const BottomSheetIndicator = () => (
  <View style={[styles.handle, { backgroundColor: use(SheetSlotsContext)?.handleColor }]}>
    <View style={styles.indicator} />
  </View>
);

export const BottomSheetBackground = ({ style }: BottomSheetBackgroundProps) => (
  <View style={[style, styles.background]} />
);

export const BottomSheetContentContainer = ({ children }: PropsWithChildren) => (
  <View style={styles.container}>{children}</View>
);

export interface BottomSheetBackdropProps extends GorhomBackdropProps {
  accessible: boolean;
  /** Whether it fades in as the sheet opens. */
  animatePresentation: boolean;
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
  const fadesWithSheet = useSharedValue(animatePresentation);
  useAnimatedReaction(
    () => animatedIndex.value >= 0,
    (isOpen) => {
      if (isOpen) fadesWithSheet.value = true;
    },
  );
  const animatedStyle = useAnimatedStyle(() => {
    if (transparent) return { opacity: 0 };
    return { opacity: fadesWithSheet.value ? clamp(animatedIndex.value + 1, 0, 1) : 1 };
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
      needsPause
      onPress={onPress}
      style={style}
      // Not a tab stop: Escape closes the sheet.
      tabIndex={-1}
      testID="BottomSheet.Backdrop"
    >
      <Backdrop style={animatedStyle} />
    </Pressable>
  );
};

interface SheetFooterProps {
  children?: ReactNode;
  backgroundColor: string;
  /** Undefined when the footer should not rise with the keyboard. */
  keyboardHeight?: SharedValue<number>;
  /** Receives the footer's own height. */
  height: SharedValue<number>;
}

/** Rendered even without content, to pad the sheet by the bottom safe-area inset. */
export const SheetFooter = ({
  backgroundColor,
  children,
  height,
  keyboardHeight,
}: SheetFooterProps) => {
  const { bottom } = useSafeAreaInsets();
  const padding = useAnimatedStyle(() => ({
    paddingBottom: Math.max(keyboardHeight?.value ?? 0, bottom),
  }));
  const measure = ({ nativeEvent }: LayoutChangeEvent) => height.set(nativeEvent.layout.height);
  return (
    <Animated.View onLayout={measure} style={[{ backgroundColor }, padding]}>
      {children}
    </Animated.View>
  );
};

/**
 * @gorhom/bottom-sheet remounts its backdrop and footer when their component type changes, so they
 * are static components that get their props through this context.
 */
export const SheetSlotsContext = createContext<
  | {
      backdrop: Omit<BottomSheetBackdropProps, keyof GorhomBackdropProps>;
      footer: SheetFooterProps;
      handleColor: string;
    }
  | undefined
>(undefined);

const styles = StyleSheet.create({
  handle: {
    alignItems: 'center',
    borderTopLeftRadius: BORDER_RADIUS,
    borderTopRightRadius: BORDER_RADIUS,
    height: SHEET_HANDLE_HEIGHT,
    paddingTop: 8,
  },
  indicator: { backgroundColor: Color.Grey2, borderRadius: 2, height: 4, width: 40 },
  background: { backgroundColor: Color.White, marginTop: BORDER_RADIUS, pointerEvents: 'none' },
  container: { flex: 1 },
});
