import { useEffect } from 'react';
import { Platform, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Pressable } from '../press';
import { Color, Headline1 } from '../theme';
import { FADE_DURATION, type ShownToast } from './ToastController';

const MARGIN = 16;

interface ToastProps extends Omit<ShownToast, 'id'> {
  onPress: () => void;
}

export const Toast = ({
  footerHeight,
  isLeaving,
  keyboardHeight,
  message,
  onPress,
}: ToastProps) => {
  const opacity = useSharedValue(0);
  const fadeStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));
  useEffect(() => {
    opacity.set(withTiming(isLeaving ? 0 : 1, { duration: FADE_DURATION }));
  }, [isLeaving, opacity]);

  const insets = useSafeAreaInsets();
  const hasFooter = footerHeight > 0;
  // Android's navigation bar would cover the message. iOS's home indicator fits below it.
  const inset = hasFooter || Platform.OS === 'android' ? insets.bottom : 0;
  const bottom = Math.max(keyboardHeight, inset) + (hasFooter ? MARGIN + footerHeight : 0) + MARGIN;
  return (
    <Animated.View style={[styles.toast, { bottom }, fadeStyle]}>
      {/* Not an accessibility element: the message is announced when it is shown. */}
      <Pressable accessible={false} onPress={onPress} style={styles.content} tabIndex={-1}>
        <Headline1 style={styles.message}>{message}</Headline1>
      </Pressable>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  content: { justifyContent: 'center', minHeight: 32 },
  message: { color: Color.White, textAlign: 'center' },
  toast: {
    backgroundColor: Color.Grey5,
    borderRadius: 4,
    left: 0,
    marginHorizontal: MARGIN,
    paddingHorizontal: 16,
    paddingVertical: 8,
    position: 'absolute',
    right: 0,
    zIndex: 2,
  },
});
