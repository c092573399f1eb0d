import SheetView, {
  type BottomSheetBackdropProps,
  BottomSheetFooter,
  type BottomSheetFooterProps,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Keyboard, type ScrollViewProps, StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalRegion } from '../modal';
import { useBackButton, useKeyboard } from '../screenHooks';
import { Color, colorWithOpacity } from '../theme';
import { BottomSheetBackdrop } from './BottomSheetBackdrop';
import { BottomSheetBackground } from './BottomSheetBackground';
import { BottomSheetContentContainer } from './BottomSheetContentContainer';
import { BORDER_RADIUS, BottomSheetIndicator } from './BottomSheetIndicator';
import { SheetFooter } from './SheetFooter';
import { SheetLife } from './SheetLife';
import { SheetRest } from './SheetRest';
import { SheetSlots } from './SheetSlots';
import { sheetSurroundings } from './sheetSurroundings';

export interface BottomSheetMethods {
  close: () => void;
  /** Brings a sheet that is closing up again. */
  reopen: () => void;
}

export interface BottomSheetProps {
  ref?: Ref<BottomSheetMethods>;
  renderContent: () => ReactNode;
  renderFooter?: () => ReactNode;
  /** "fill_height" takes the full height; anything else follows the content. */
  sizingMode?: string;
  /** Whether the customer or the reference may close it. */
  enableDismiss?: boolean;
  showBackdrop?: boolean;
  accessibleBackdrop?: boolean;
  animateBackdropPresentation?: boolean;
  /** Makes the footer rise with the keyboard. */
  avoidKeyboard?: boolean;
  footerBackgroundColor?: string;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  /** Receives -1 for a closed sheet, 0 for an open one, and what lies between. */
  animatedIndex?: SharedValue<number>;
  /** Without focus the back button is left to others. */
  isFocused?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
}

const BackdropSlot = (position: BottomSheetBackdropProps) => {
  const slots = use(SheetSlots);
  return slots && <BottomSheetBackdrop {...position} {...slots.backdrop} />;
};

const FooterSlot = ({ animatedFooterPosition }: BottomSheetFooterProps) => {
  const slots = use(SheetSlots);
  return (
    <BottomSheetFooter animatedFooterPosition={animatedFooterPosition}>
      {slots && <SheetFooter {...slots.footer} />}
    </BottomSheetFooter>
  );
};

const fullHeight = { enableDynamicSizing: false, snapPoints: ['100%'] };

/** Opens when it is mounted. Its parent needs a height. */
export const BottomSheet = ({
  accessibleBackdrop = true,
  animateBackdropPresentation = true,
  animatedIndex,
  avoidKeyboard = false,
  enableDismiss = true,
  footerBackgroundColor = 'white',
  isFocused = true,
  keyboardShouldPersistTaps,
  onClose,
  onOpen,
  ref,
  renderContent,
  renderFooter,
  showBackdrop = true,
  sizingMode,
}: BottomSheetProps) => {
  const insets = useSafeAreaInsets();
  const { height: keyboardHeight } = useKeyboard();
  useEffect(() => {
    // A keyboard that is up already announces itself no more.
    if (Keyboard.isVisible()) keyboardHeight.set(Keyboard.metrics()?.height ?? 0);
  }, [keyboardHeight]);
  const footerHeight = useSharedValue(insets.bottom);
  const sheetView = useRef<ComponentRef<typeof SheetView>>(null);
  const [isClosed, setIsClosed] = useState(false);

  const life = useRef<SheetLife>(null);
  const onClosed = useEffectEvent(() => {
    setIsClosed(true);
    onClose?.();
  });
  useEffect(() => {
    const begun = new SheetLife({
      open: () => sheetView.current?.snapToIndex(0),
      close: () => sheetView.current?.close(),
      onClosed,
    });
    life.current = begun;
    return () => begun.forget();
  }, []);

  const dismiss = () => {
    if (enableDismiss) life.current?.close();
  };
  useImperativeHandle(ref, () => ({
    close: dismiss,
    reopen: () => life.current?.reopen(),
  }));
  useBackButton(() => {
    if (isFocused) dismiss();
    return isFocused;
  });

  const clearance = useAnimatedStyle(() => ({
    paddingBottom: footerHeight.value + (avoidKeyboard ? 0 : keyboardHeight.value),
  }));
  // Whoever still has to unmount it shall not keep the screen blocked.
  if (isClosed) return null;

  const fillsHeight = sizingMode === 'fill_height';

  return (
    <SheetSlots
      value={{
        backdrop: {
          accessible: accessibleBackdrop && enableDismiss,
          animatePresentation: animateBackdropPresentation,
          onPress: dismiss,
          transparent: !showBackdrop,
        },
        footer: {
          backgroundColor: footerBackgroundColor,
          children: renderFooter?.(),
          height: footerHeight,
          keyboardHeight: avoidKeyboard ? keyboardHeight : undefined,
        },
      }}
    >
      <ModalRegion onAccessibilityEscape={dismiss} role="dialog" style={styles.region}>
        <SheetView
          {...(fillsHeight && fullHeight)}
          // Else a screen reader finds one big slider.
          accessibilityLabel={null}
          accessibilityRole={null}
          accessible={false}
          animatedIndex={animatedIndex}
          backdropComponent={BackdropSlot}
          backgroundComponent={BottomSheetBackground}
          containerStyle={sheetSurroundings}
          enablePanDownToClose={enableDismiss}
          footerComponent={FooterSlot}
          handleComponent={BottomSheetIndicator}
          onChange={(index) => {
            if (index === 0) onOpen?.();
          }}
          onClose={() => life.current?.end()}
          ref={sheetView}
          style={styles.sheet}
          topInset={insets.top}
        >
          <SheetRest onChange={(isDown) => life.current?.setIsDown(isDown)} />
          <BottomSheetContentContainer>
            <BottomSheetScrollView
              alwaysBounceVertical={false}
              contentContainerStyle={fillsHeight && styles.full}
              keyboardShouldPersistTaps={keyboardShouldPersistTaps}
            >
              <Animated.View style={[fillsHeight && styles.full, clearance]}>
                {renderContent()}
              </Animated.View>
            </BottomSheetScrollView>
          </BottomSheetContentContainer>
        </SheetView>
      </ModalRegion>
    </SheetSlots>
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
