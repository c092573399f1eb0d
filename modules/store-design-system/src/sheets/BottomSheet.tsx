import GorhomBottomSheet, {
  type BottomSheetBackdropProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import { useLocalization } from 'lumtor-store-core';
import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Platform, type ScrollViewProps, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardScrollRef } from '../accessibility';
import { ModalRegion } from '../modal';
import { isPressTooSoon } from '../press';
import { getKeyboardHeight, useBackButton, useKeyboard, useLatestCallback } from '../screenHooks';
import { Color, colorWithOpacity } from '../theme';
import { SheetLifecycle, SheetPhaseObserver } from './SheetLifecycle';
import {
  BORDER_RADIUS,
  BottomSheetBackdrop,
  BottomSheetBackground,
  BottomSheetContentContainer,
  BottomSheetIndicator,
  SheetFooter,
  SheetSlotsContext,
} from './sheetParts';

export interface BottomSheetMethods {
  close: () => void;
  /** Reopens a sheet that is still closing. */
  reopen: () => void;
}

export interface BottomSheetProps {
  ref?: Ref<BottomSheetMethods>;
  /** The sheet's accessible name, usually its title. Defaults to "More information". */
  accessibilityLabel?: string;
  renderContent: () => ReactNode;
  renderFooter?: () => ReactNode;
  /** "fill_height" takes the full height; any other value fits the content. */
  sizingMode?: string;
  /** Of the whole sheet, with its handle and footer. Taller content scrolls. */
  maxHeight?: number;
  /** Whether the user or `ref.close()` may close it. */
  enableDismiss?: boolean;
  showBackdrop?: boolean;
  accessibleBackdrop?: boolean;
  animateBackdropPresentation?: boolean;
  /** Makes the footer rise with the keyboard. */
  avoidKeyboard?: boolean;
  footerBackgroundColor?: string;
  /** Of the strip with the handle, for content that is not white. */
  handleBackgroundColor?: string;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  /** Receives the position, from -1 (closed) to 0 (open). */
  animatedIndex?: SharedValue<number>;
  /** When false, the sheet ignores the back button. */
  isFocused?: boolean;
  /** In `performance.now()` time. A double tap on the host's own control must not close the sheet. */
  openedByHostAt?: number;
  onOpen?: () => void;
  onClose?: () => void;
}

const BackdropSlot = (position: BottomSheetBackdropProps) => {
  const slots = use(SheetSlotsContext);
  return slots && <BottomSheetBackdrop {...position} {...slots.backdrop} />;
};

const FooterSlot = ({ animatedFooterPosition }: BottomSheetFooterProps) => {
  const slots = use(SheetSlotsContext);
  return (
    <BottomSheetFooter animatedFooterPosition={animatedFooterPosition}>
      {slots && <SheetFooter {...slots.footer} />}
    </BottomSheetFooter>
  );
};

// Browsers scroll an `overflow: hidden` container when a child takes the focus while the sheet is
// still opening, which leaves the sheet too high. `clip` cannot be scrolled.
const containerStyle = Platform.select({
  web: { overflowX: 'clip', overflowY: 'clip' } as ViewStyle,
});

/**
 * The library's own spring for iOS and the web. It names no threshold that Reanimated 4 knows, so it
 * would go on for 0.3 s after it has come to rest, and the sheet would take the touches until then.
 */
const animationConfigs = Platform.select({
  android: undefined,
  default: {
    damping: 500,
    energyThreshold: 1e-5,
    mass: 3,
    overshootClamping: true,
    stiffness: 1000,
  },
});

/** The library's own animation for Android. It is shorter than the spring. */
const closingAnimation = { duration: 250, easing: Easing.out(Easing.exp) };

const fullHeight = { enableDynamicSizing: false, snapPoints: ['100%'] };

/** Opens on mount. Its parent needs a height. */
export const BottomSheet = ({
  accessibilityLabel,
  accessibleBackdrop = true,
  animateBackdropPresentation = true,
  animatedIndex,
  avoidKeyboard = false,
  enableDismiss = true,
  footerBackgroundColor = 'white',
  handleBackgroundColor = Color.White,
  isFocused = true,
  keyboardShouldPersistTaps,
  maxHeight,
  onClose,
  onOpen,
  openedByHostAt = Number.NEGATIVE_INFINITY,
  ref,
  renderContent,
  renderFooter,
  showBackdrop = true,
  sizingMode,
}: BottomSheetProps) => {
  const { l10n } = useLocalization();
  const insets = useSafeAreaInsets();
  const { height: keyboardHeight } = useKeyboard();
  useEffect(() => keyboardHeight.set(getKeyboardHeight()), [keyboardHeight]);
  const footerHeight = useSharedValue(insets.bottom);
  const sheet = useRef<ComponentRef<typeof GorhomBottomSheet>>(null);
  const [isClosed, setIsClosed] = useState(false);

  const lifecycle = useRef<SheetLifecycle>(null);
  const onClosed = useLatestCallback(() => {
    setIsClosed(true);
    onClose?.();
  });
  // A layout effect, since Escape may be pressed as soon as the sheet has the focus.
  useLayoutEffect(() => {
    const instance = new SheetLifecycle({
      open: () => sheet.current?.snapToIndex(0),
      close: () => sheet.current?.close(closingAnimation),
      onClosed,
    });
    lifecycle.current = instance;
    return () => instance.dispose();
  }, [onClosed]);

  const dismiss = () => {
    if (enableDismiss) lifecycle.current?.close();
  };
  useImperativeHandle(ref, () => ({
    close: dismiss,
    reopen: () => lifecycle.current?.reopen(),
  }));
  useBackButton(() => {
    if (isFocused) dismiss();
    return isFocused;
  });

  const bottomPadding = useAnimatedStyle(() => ({
    paddingBottom: footerHeight.value + (avoidKeyboard ? 0 : keyboardHeight.value),
  }));
  // Stop blocking the screen even if the parent has not unmounted the sheet yet.
  if (isClosed) return null;

  const fillsHeight = sizingMode === 'fill_height';

  return (
    <SheetSlotsContext
      value={{
        backdrop: {
          accessible: accessibleBackdrop && enableDismiss,
          animatePresentation: animateBackdropPresentation,
          onPress: () => {
            if (!isPressTooSoon(openedByHostAt)) dismiss();
          },
          transparent: !showBackdrop,
        },
        footer: {
          backgroundColor: footerBackgroundColor,
          children: renderFooter?.(),
          height: footerHeight,
          keyboardHeight: avoidKeyboard ? keyboardHeight : undefined,
        },
        handleColor: handleBackgroundColor,
      }}
    >
      <ModalRegion
        aria-label={accessibilityLabel ?? l10n('Generic.Other.MoreInformation.COPY')}
        onAccessibilityEscape={dismiss}
        role="dialog"
        style={styles.region}
      >
        <GorhomBottomSheet
          {...(fillsHeight && fullHeight)}
          // @gorhom/bottom-sheet would expose the whole sheet as one adjustable element.
          accessibilityLabel={null}
          accessibilityRole={null}
          accessible={false}
          animatedIndex={animatedIndex}
          animationConfigs={animationConfigs}
          backdropComponent={BackdropSlot}
          backgroundComponent={BottomSheetBackground}
          containerStyle={containerStyle}
          enablePanDownToClose={enableDismiss}
          footerComponent={FooterSlot}
          handleComponent={BottomSheetIndicator}
          maxDynamicContentSize={maxHeight}
          onChange={(index) => {
            if (index === 0) onOpen?.();
          }}
          onClose={() => lifecycle.current?.finish()}
          ref={sheet}
          style={styles.sheet}
          topInset={insets.top}
        >
          <SheetPhaseObserver onChange={(phase) => lifecycle.current?.setPhase(phase)} />
          <BottomSheetContentContainer>
            <BottomSheetScrollView
              alwaysBounceVertical={false}
              contentContainerStyle={fillsHeight && styles.full}
              keyboardShouldPersistTaps={keyboardShouldPersistTaps}
              ref={keyboardScrollRef}
            >
              <Animated.View style={[fillsHeight && styles.full, bottomPadding]}>
                {renderContent()}
              </Animated.View>
            </BottomSheetScrollView>
          </BottomSheetContentContainer>
        </GorhomBottomSheet>
      </ModalRegion>
    </SheetSlotsContext>
  );
};

const styles = StyleSheet.create({
  full: { flexGrow: 1 },
  region: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  sheet: {
    borderTopLeftRadius: BORDER_RADIUS,
    borderTopRightRadius: BORDER_RADIUS,
    boxShadow: `0 0 16px ${colorWithOpacity(Color.Black, 0.15)}`,
  },
});
