/*
 * Draws a flying copy of the article's image for each flight in the list, between its tile and the
 * basket. A copy starts to move when it mounts and does not report its end, so the owner of the
 * list has to remove it. The overlay tells its owner about its own mount and unmount through the
 * two callbacks. Flights let touches through and are hidden from screen readers.
 */
import type { FlyToBasketItem } from 'lumtor-store-basket';
import { Image, imageSource } from 'lumtor-store-design-system';
import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { FLYING_TO_BASKET_ANIMATION_DURATION } from './flyToBasketSlice';

const timing = { duration: FLYING_TO_BASKET_ANIMATION_DURATION, easing: Easing.inOut(Easing.ease) };

/**
 * `memo` spares the flights under way a new render when another one joins the list, as long as
 * their item objects stay the same.
 */
const FlyingArticleAnimatedItem = memo(({ item }: { item: FlyToBasketItem }) => {
  const { direction, fromPosition, toPosition } = item;
  const { width, height } = item.imageDimensions;
  // The image's centre lands on the basket.
  const shiftX = toPosition.x - fromPosition.x - width / 2;
  // With a tile at y 100, a height of 80 and a basket at y 700, the shift is 700 - 100 - 40 = 560.
  const shiftY = toPosition.y - fromPosition.y - height / 2;

  // 0 on the tile, 1 in the basket.
  const target = direction === 'forward' ? 1 : 0;
  // Starts at the end opposite to the target: a forward flight runs from 0 to 1, any other from 1
  // to 0 along the same path.
  const progress = useSharedValue(1 - target);
  useEffect(() => {
    progress.set(withTiming(target, timing));
    return () => cancelAnimation(progress);
  }, [progress, target]);

  // The translations stand before the scale, so the shrinking does not shorten the path. Scaling
  // works around the centre, which therefore still meets the basket.
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 1], [1, 0.5]),
    transform: [
      { translateY: progress.get() * shiftY },
      { translateX: progress.get() * shiftX },
      { scale: interpolate(progress.get(), [0, 1], [1, 0.2]) },
    ],
  }));

  const source = imageSource({
    source: { id: item.imageId },
    width,
    height,
    derivativeType: item.imageDerivativeType,
    extension: item.imageExtension,
  });

  return (
    <Animated.View
      aria-hidden
      style={[
        styles.flight,
        { height, left: fromPosition.x, top: fromPosition.y, width },
        animatedStyle,
      ]}
      testID="FlyToBasket.Article"
    >
      <Image imageConfiguration={{ resizeMode: 'contain', source }} style={{ height, width }} />
    </Animated.View>
  );
});

interface FlyToBasketOverlayProps {
  flyingArticles: FlyToBasketItem[];
  onComponentDidMount: () => void;
  onComponentWillUnmount: () => void;
}

export const FlyToBasketOverlay = ({
  flyingArticles,
  onComponentDidMount,
  onComponentWillUnmount,
}: FlyToBasketOverlayProps) => {
  // Both callbacks must keep their identity between renders. A new one would run the unmount
  // callback and then the mount callback while the overlay is still there.
  useEffect(() => {
    onComponentDidMount();
    return () => {
      onComponentWillUnmount();
    };
  }, [onComponentDidMount, onComponentWillUnmount]);

  return flyingArticles.map((item) => {
    // Flights from the same millisecond leave the list together, so this index is stable.
    const index = flyingArticles
      .filter(({ createdTime }) => createdTime === item.createdTime)
      .indexOf(item);
    // Two flights created at 1000 get the keys 1000-0 and 1000-1. A position in the whole list
    // would shift when an older flight leaves, and restart the others.
    return <FlyingArticleAnimatedItem item={item} key={`${item.createdTime}-${index}`} />;
  });
};

const styles = StyleSheet.create({ flight: { pointerEvents: 'none', position: 'absolute' } });
