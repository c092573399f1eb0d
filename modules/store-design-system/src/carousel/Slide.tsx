import type { PropsWithChildren } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { DeckToCarouselConstants } from './DeckToCarouselConstants';

interface Props extends PropsWithChildren {
  index: number;
  /** How far the carousel has been moved. */
  offset: SharedValue<number>;
  /** In degrees, away from the middle. */
  tilt: number;
}

const { dimensions, tuning } = DeckToCarouselConstants;

/** Steps forward and straightens up on its way to the middle. */
export const Slide = ({ children, index, offset, tilt }: Props) => {
  const style = useAnimatedStyle(() => {
    const distance = Math.min(Math.abs(offset.get() / dimensions.item.width - index), 1);
    return {
      opacity: 1 - distance * (1 - tuning.inactiveSlideOpacity),
      transform: [
        { rotate: `${distance * tilt}deg` },
        { scale: 1 - distance * (1 - tuning.inactiveSlideScale) },
      ],
    };
  });
  return <Animated.View style={style}>{children}</Animated.View>;
};
