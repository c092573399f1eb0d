import { type ReactNode, useEffect, useState } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { listenToKeyboard } from '../screenHooks';
import { Color } from '../theme';
import { ScreenFooter } from '../toast';
import { useScrollToFocusedInput } from './useScrollToFocusedInput';

/** A scroll handler that writes the vertical offset to `scrollOffset`, if any, on the UI thread. */
export const useScrollAnimation = (scrollOffset?: SharedValue<number>) =>
  useAnimatedScrollHandler(({ contentOffset }) => {
    scrollOffset?.set(contentOffset.y);
  });

export interface ScreenContentContainerProps {
  mainContent: ReactNode;
  /** Rendered below the main content; typically the screen's buttons. */
  footerContent?: ReactNode;
  paddingHorizontal?: number;
  isMainContentScrollDisabled?: boolean;
  /** Keeps the footer in view while the main content scrolls. */
  isFooterContentSticky?: boolean;
  /** Receives the vertical scroll offset. */
  scrollOffset?: SharedValue<number>;
  renderElevatedFooter?: boolean;
  backgroundColor?: string;
}

const scrollViewProps: ScrollViewProps = {
  contentContainerStyle: { flexGrow: 1 },
  // Otherwise the first tap on a button only dismisses the keyboard.
  keyboardShouldPersistTaps: 'handled',
};

export const ScreenContentContainer = ({
  backgroundColor = Color.White,
  footerContent,
  isFooterContentSticky = false,
  isMainContentScrollDisabled = false,
  mainContent,
  paddingHorizontal = 32,
  renderElevatedFooter = false,
  scrollOffset,
}: ScreenContentContainerProps) => {
  const onScroll = useScrollAnimation(scrollOffset);
  const inputScrolling = useScrollToFocusedInput();

  const main = <View style={[styles.main, { paddingHorizontal }]}>{mainContent}</View>;
  const footer = footerContent ? (
    <View style={{ paddingHorizontal, paddingVertical: 16 }}>
      <ScreenFooter style={{ paddingBottom: renderElevatedFooter ? 48 : 0 }}>
        {footerContent}
      </ScreenFooter>
    </View>
  ) : null;

  if (isMainContentScrollDisabled) {
    return (
      <SafeAreaView edges={['bottom']} style={[styles.screen, { backgroundColor }]}>
        {main}
        {footer}
      </SafeAreaView>
    );
  }

  return (
    <SafeAreaView edges={['bottom']} style={[styles.screen, { backgroundColor }]}>
      {/* Also animated without a scroll offset, which comes and goes with the screen reader: another
          component would remount the content and lose what was typed. */}
      <Animated.ScrollView
        {...scrollViewProps}
        {...inputScrolling}
        onScroll={onScroll}
        scrollEventThrottle={16}
      >
        {main}
        {!isFooterContentSticky && footer}
      </Animated.ScrollView>
      {isFooterContentSticky && footer}
    </SafeAreaView>
  );
};

/** A `ScreenContentContainer` whose footer stays above the keyboard. */
export const KeyboardAwareContentContainer = (props: ScreenContentContainerProps) => {
  const { bottom } = useSafeAreaInsets();
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  useEffect(
    () => listenToKeyboard({ onShow: setKeyboardHeight, onHide: () => setKeyboardHeight(0) }),
    [],
  );

  // The container below adds the bottom inset itself.
  const paddingBottom = Math.max(keyboardHeight - bottom, 0);
  return (
    <View style={[styles.keyboardAware, { paddingBottom }]}>
      <ScreenContentContainer {...props} />
    </View>
  );
};

const styles = StyleSheet.create({
  main: { flex: 1 },
  screen: { flex: 1 },
  keyboardAware: { backgroundColor: Color.White, flex: 1 },
});
