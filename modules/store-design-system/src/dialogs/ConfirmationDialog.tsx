/*
 * Renders an alert card over a full-screen backdrop and turns touches into two callbacks: a button
 * press reports that button, while a tap that no control claims, or the back button, asks to
 * dismiss. It keeps no visibility state; the parent hides it, and the animated values it may pass
 * drive backdrop and card separately. The outer layer handles touches that nothing inside claims,
 * which is why a tap on plain card text dismisses as well.
 */
import { useRef } from 'react';
import {
  type GestureResponderEvent,
  ScrollView,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { keyboardScrollRef } from '../accessibility';
import { TextButton } from '../buttons';
import { Backdrop, Stack } from '../layout';
import { ignoreStrayPress } from '../press';
import { RichText } from '../richText';
import { useBackButton } from '../screenHooks';
import { Color, Header2, TextType } from '../theme';
import type { ConfirmationDialogButton, ConfirmationDialogModel } from './DialogDescriptor';
import { isControlEvent, useTitleFocus } from './dialogFocus';
import type { DialogAnimatedValues } from './useDialogAnimation';

/** A longer move is a scroll or a text selection, not a tap. */
const TAP_SLOP = 10;

/** Responder props for a view that handles every tap that no descendant claims. */
const useTap = (onTap?: () => void): ViewProps => {
  // A ref, because the start point must survive re-renders during the touch without causing one.
  const start = useRef({ x: 0, y: 0 });
  return {
    // React Native asks the deepest view first, so buttons and inputs win on phones; on the web
    // `isControlEvent` makes this layer decline touches that begin inside them.
    onStartShouldSetResponder: (event) => !isControlEvent(event),
    onResponderGrant: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      start.current = { x: pageX, y: pageY };
    },
    onResponderRelease: (event: GestureResponderEvent) => {
      const { pageX, pageY } = event.nativeEvent;
      const { x, y } = start.current;
      // Straight-line distance from the start of the touch: 6 across and 8 down gives exactly 10
      // and is dropped, 5 and 5 gives about 7.1 and counts as a tap.
      if (Math.hypot(pageX - x, pageY - y) >= TAP_SLOP) return;
      ignoreStrayPress(onTap, { needsPause: true })?.(event);
    },
  };
};

interface ConfirmationDialogProps {
  model: ConfirmationDialogModel;
  /** Without it the dialog is fully visible and not animated. */
  animatedStyle?: DialogAnimatedValues;
  /**
   * Receives the whole button, since the dialog does not run the button's own `onPress`; the
   * parent decides when to run it.
   */
  onButtonPress: (button: ConfirmationDialogButton) => void;
  /** Called on the back button, and on a tap anywhere but a button or an input. */
  onDismiss?: () => void;
}

export const ConfirmationDialog = ({
  animatedStyle,
  model: { body, buttons, title },
  onButtonPress,
  onDismiss,
}: ConfirmationDialogProps) => {
  const titleRef = useTitleFocus();
  // Returns true even without `onDismiss`, so the back press is reported as handled either way.
  useBackButton(() => {
    onDismiss?.();
    return true;
  });
  // Each value falls back to 1, meaning opaque and full size. The backdrop has its own opacity so
  // that it can stay dark while the card fades between two queued dialogs.
  const backdropStyle = useAnimatedStyle(() => ({ opacity: animatedStyle?.dimOpacity.value ?? 1 }));
  const cardStyle = useAnimatedStyle(() => ({
    opacity: animatedStyle?.dialogOpacity.value ?? 1,
    transform: [{ scale: animatedStyle?.dialogScale.value ?? 1 }],
  }));

  return (
    <View {...useTap(onDismiss)} style={styles.layer}>
      <Backdrop style={backdropStyle} />
      <View style={styles.margin}>
        <SafeAreaView style={styles.safeArea} testID="ConfirmationDialog">
          <Animated.View
            accessibilityViewIsModal
            aria-label={title}
            role="alertdialog"
            style={[styles.card, cardStyle]}
          >
            <Stack alignment="FILL" axis="VERTICAL" spacing={8}>
              <Header2 accessibilityRole="header" ref={titleRef} testID="ConfirmationDialog.Title">
                {title}
              </Header2>
              {typeof body === 'string' ? (
                <ScrollView bounces={false} ref={keyboardScrollRef} style={styles.text}>
                  <RichText
                    markdown={body}
                    testID="ConfirmationDialog.Body"
                    textType={TextType.Body1}
                  />
                </ScrollView>
              ) : (
                body
              )}
              <View style={styles.buttons}>
                <Stack
                  axis="HORIZONTAL"
                  distribution="END"
                  spacing={{ horizontal: 24, vertical: 16 }}
                  wrap="WRAP"
                >
                  {buttons.map((button, index) => (
                    <TextButton
                      accessibilityHint={button.accessibilityHint}
                      accessibilityLabel={button.accessibilityLabel}
                      color={
                        button.color ?? (index === buttons.length - 1 ? Color.Red1 : Color.Grey3)
                      }
                      key={button.title}
                      onPress={() => onButtonPress(button)}
                      testID={`ConfirmationDialog.Button${index + 1}`}
                      title={button.title}
                    />
                  ))}
                </Stack>
              </View>
            </Stack>
          </Animated.View>
        </SafeAreaView>
      </View>
    </View>
  );
};

/**
 * The card can grow to the full height available; beyond that `text` is the part that shrinks and
 * scrolls, so a long string body leaves title and buttons in view. `flexGrow: 0` keeps a short one
 * from stretching.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row-reverse', paddingTop: 8, width: '100%' },
  card: {
    backgroundColor: Color.White,
    borderRadius: 12,
    maxHeight: '100%',
    padding: 16,
    width: '100%',
  },
  layer: { height: '100%', left: 0, position: 'absolute', top: 0, width: '100%', zIndex: 2 },
  margin: { flex: 1, padding: 16 },
  safeArea: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  text: { flexGrow: 0, flexShrink: 1 },
});
