import { Color, keyboardScrollRef, listenToKeyboard, Pressable } from 'lumtor-store-design-system';
import { type PropsWithChildren, useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScrollFadingHeaderAnimation } from './ListScreen';
import { HEADER_HEIGHT } from './layout';
import { SmallHeader } from './SmallHeader';

/** `keyboardHeight` is a translation: negative while the keyboard is open. */
const useFadingHeaderAnimation = () => {
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useSharedValue(0);
  const headerOpacity = useSharedValue(0);

  useEffect(() => {
    const animate = (offset: number, opacity: number) => {
      keyboardHeight.set(withTiming(offset, { duration: 250 }));
      headerOpacity.set(withTiming(opacity, { duration: 250 }));
    };
    return listenToKeyboard({
      onShow: (height) => animate(Math.min(bottom - height, 0), 1),
      onHide: () => animate(0, 0),
    });
  }, [bottom, headerOpacity, keyboardHeight]);

  return { headerOpacity, keyboardHeight };
};

interface FormScreenProps extends PropsWithChildren {
  /** For the small header. */
  title: string;
  isTitleCentered?: boolean;
}

/** One column that moves up with the keyboard, and scrolls if the phone is too small for it. */
export const FormScreen = ({ children, isTitleCentered = true, title }: FormScreenProps) => {
  const insets = useSafeAreaInsets();
  const { headerOpacity, keyboardHeight } = useFadingHeaderAnimation();
  const { headerOpacity: scrollOpacity, scrollHandler } = useScrollFadingHeaderAnimation();
  const opacity = useDerivedValue(() => Math.max(headerOpacity.get(), scrollOpacity.get()));
  const shift = useAnimatedStyle(() => ({ transform: [{ translateY: keyboardHeight.get() }] }));

  return (
    <View style={styles.screen}>
      <Animated.ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[
          styles.column,
          { paddingBottom: insets.bottom + 16, paddingTop: insets.top + HEADER_HEIGHT },
        ]}
        keyboardShouldPersistTaps="handled"
        onScroll={scrollHandler}
        ref={keyboardScrollRef}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={shift}
      >
        {children}
      </Animated.ScrollView>
      <View style={[styles.statusBarCover, { height: insets.top }]} />
      <SmallHeader isCentered={isTitleCentered} opacity={opacity} title={title} />
    </View>
  );
};

/** Takes the column's free height. */
export const KeyboardDismissArea = () => (
  <Pressable
    accessible={false}
    aria-hidden
    onPress={Keyboard.dismiss}
    style={styles.free}
    tabIndex={-1}
  />
);

const styles = StyleSheet.create({
  column: { flexGrow: 1, paddingHorizontal: 16 },
  free: { cursor: 'auto', flexGrow: 1, minHeight: 12 },
  screen: { backgroundColor: Color.White, flex: 1, overflow: 'hidden' },
  statusBarCover: { backgroundColor: Color.White, left: 0, position: 'absolute', right: 0, top: 0 },
});
