import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Color } from '../theme';
import { useScrollAnimation } from './useScrollAnimation';

export interface ScreenContentContainerProps {
  mainContent: ReactNode;
  /** Below the main content, mostly the screen's buttons. */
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
  // Else the first tap on a button would only close the keyboard.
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

  const main = <View style={[styles.main, { paddingHorizontal }]}>{mainContent}</View>;
  const footer = footerContent ? (
    <View
      style={{ paddingBottom: renderElevatedFooter ? 64 : 16, paddingHorizontal, paddingTop: 16 }}
    >
      {footerContent}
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

  const scrolled = (
    <>
      {main}
      {!isFooterContentSticky && footer}
    </>
  );
  return (
    <SafeAreaView edges={['bottom']} style={[styles.screen, { backgroundColor }]}>
      {scrollOffset ? (
        <Animated.ScrollView {...scrollViewProps} onScroll={onScroll} scrollEventThrottle={16}>
          {scrolled}
        </Animated.ScrollView>
      ) : (
        <ScrollView {...scrollViewProps}>{scrolled}</ScrollView>
      )}
      {isFooterContentSticky && footer}
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  main: { flex: 1 },
  screen: { flex: 1 },
});
