import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ariaProps, inertProps } from '../accessibility';
import { CardBox, DeckToCarouselConstants, positionInCarousel, positionInDeck } from './cardLayout';

interface Props {
  size: number;
  firstItem: number;
  renderCard: (index: number) => ReactNode;
  /** Animation progress: 0 is the stacked deck, 1 the carousel. */
  spread: SharedValue<number>;
  onEnd: () => void;
}

interface CardProps extends Pick<Props, 'firstItem' | 'size' | 'spread'> {
  children: ReactNode;
  index: number;
  /** Like `spread`, but eased out. Drives the horizontal movement. */
  slide: SharedValue<number>;
}

const { dimensions, durations, tuning } = DeckToCarouselConstants;

/** Converts the `friction` of React Native's `Animated.spring`, at its default tension. */
const pulseSpring = {
  damping: 25 + 3 * (tuning.pulseFriction - 8),
  // End the spring once its oscillation is invisible, so that the fan-out starts on time.
  energyThreshold: 1e-4,
  mass: 1,
  stiffness: 230,
};

const DeckCard = ({ children, firstItem, index, size, slide, spread }: CardProps) => {
  const start = positionInDeck(index, size);
  const end = positionInCarousel(index, firstItem);
  const isFirst = index === firstItem;
  const endOpacity = isFirst ? 1 : tuning.inactiveSlideOpacity;
  const endScale = isFirst ? 1 : tuning.inactiveSlideScale;

  const style = useAnimatedStyle(() => ({
    opacity: interpolate(spread.get(), [0, 1], [1, endOpacity]),
    transform: [
      { translateX: interpolate(slide.get(), [0, 1], [start.translateX, end.translateX]) },
      { scale: interpolate(spread.get(), [0, 1], [1, endScale]) },
      { rotate: `${interpolate(spread.get(), [0, 1], [start.tilt, end.tilt])}deg` },
    ],
  }));
  return (
    <Animated.View style={[styles.card, style]}>
      <CardBox>{children}</CardBox>
    </Animated.View>
  );
};

/** The intro animation: pulses once, then moves its cards to their positions in the carousel. */
export const Deck = ({ firstItem, onEnd, renderCard, size, spread }: Props) => {
  const scale = useSharedValue<number>(dimensions.pulse.initialScale);
  const slide = useSharedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    const unfold = { duration: durations.mutateToCarousel };
    const pause = durations.pulseToCarouselMutationDelay;
    scale.set(
      withSpring(dimensions.pulse.scale, pulseSpring, (hasPulsed) => {
        if (!hasPulsed) return;
        scale.set(withDelay(pause, withTiming(1, unfold)));
        slide.set(withDelay(pause, withTiming(1, { ...unfold, easing: Easing.out(Easing.quad) })));
        spread.set(
          withDelay(
            pause,
            withTiming(1, unfold, (hasUnfolded) => {
              if (hasUnfolded) scheduleOnRN(onEnd);
            }),
          ),
        );
      }),
    );
  }, []);

  const style = useAnimatedStyle(() => ({
    opacity: spread.get() < 1 ? 1 : 0,
    transform: [{ scale: scale.get() }],
  }));
  return (
    <Animated.View
      // The carousel exposes the same cards.
      {...ariaProps({ accessibilityElementsHidden: true })}
      {...inertProps(true)}
      style={[styles.deck, style]}
    >
      <View pointerEvents="none" style={dimensions.item} />
      {Array.from({ length: size }, (_, index) => (
        <DeckCard
          firstItem={firstItem}
          index={index}
          // biome-ignore lint/suspicious/noArrayIndexKey: cards are never reordered
          key={index}
          size={size}
          slide={slide}
          spread={spread}
        >
          {renderCard(index)}
        </DeckCard>
      ))}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  card: { left: dimensions.deck.initialState.leftMargin, position: 'absolute', top: 0 },
  deck: { left: 0, position: 'absolute', top: 0, width: dimensions.screen.width },
});
