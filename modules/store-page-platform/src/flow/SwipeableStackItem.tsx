/*
 * Moves and scales one card of a stack according to the scroll offset.
 */
import type { PropsWithChildren } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { calculate, type StackGeometry } from './stackTransform';

interface SwipeableStackItemProps extends PropsWithChildren {
  index: number;
  geometry: StackGeometry;
  contentOffsetX: SharedValue<number>;
}

export const SwipeableStackItem = ({
  children,
  contentOffsetX,
  geometry,
  index,
}: SwipeableStackItemProps) => {
  // Reading the shared value here updates the style without a React render.
  const style = useAnimatedStyle(() => {
    const { scale, translateX } = calculate({
      ...geometry,
      indexFromZero: index,
      translationX: contentOffsetX.value,
    });
    // Translation comes first, so that scale does not shrink the distance: 20 stays 20 at half
    // size.
    return { transform: [{ translateX }, { scale }] };
  });
  return <Animated.View style={style}>{children}</Animated.View>;
};
