import type { ReactNode } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export interface SheetFooterProps {
  children?: ReactNode;
  backgroundColor: string;
  /** Absent where the footer stays at the bottom of the screen. */
  keyboardHeight?: SharedValue<number>;
  /** Receives the footer's own height. */
  height: SharedValue<number>;
}

/** Always there: without content it keeps the sheet clear of the screen's lower edge. */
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
