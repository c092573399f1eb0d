/*
 * Exchanges one card for another once `isReplaced` is true. Two shared values, one for each card,
 * drive opacity and size, and their delays make the new card start when the current one is gone.
 * The end of the second animation reports back to the parent through `onReplaced`.
 */
import { useLatestCallback } from 'lumtor-store-design-system';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { hiddenProps } from './hiddenProps';

interface TransitionCardAnimationProps {
  currentCard?: ReactNode;
  newCard?: ReactNode;
  /** Starts the animation, also on mount. */
  isReplaced: boolean;
  /** Called at the end of the animation. */
  onReplaced?: () => void;
}

/** Lets the gift selection slide away first. */
const PAUSE_MS = 400;
const FADE_MS = 200;

/**
 * One value serves for both opacity and scale: at 0.5 a card is half transparent and half its
 * size, at 0 it is gone.
 */
const useCardStyle = (opacity: SharedValue<number>) =>
  useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ scale: opacity.value }] }));

/** Shrinks the current card away and then grows the new one in its place. */
export const TransitionCardAnimation = ({
  currentCard,
  isReplaced,
  newCard,
  onReplaced,
}: TransitionCardAnimationProps) => {
  const currentCardOpacity = useSharedValue(1);
  const newCardOpacity = useSharedValue(0);
  const currentCardStyle = useCardStyle(currentCardOpacity);
  const newCardStyle = useCardStyle(newCardOpacity);

  // The effect below depends on this callback, so it has to keep its identity between renders, or
  // a render in mid-animation would start the delays anew.
  const onEnd = useLatestCallback(() => onReplaced?.());
  useEffect(() => {
    const replaceCardsAnimation = () => {
      currentCardOpacity.set(withDelay(PAUSE_MS, withTiming(0, { duration: FADE_MS })));
      // Counted from the start, the current card shrinks from 400 to 600 ms and the new one grows
      // from 600 to 800.
      newCardOpacity.set(
        withDelay(
          PAUSE_MS + FADE_MS,
          withTiming(1, { duration: FADE_MS }, (isFinished) => {
            // An interrupted animation reports false and must not count as replaced. The callback
            // runs on the UI thread, so the call is handed over to the JavaScript thread.
            if (isFinished) scheduleOnRN(onEnd);
          }),
        ),
      );
    };
    if (isReplaced) replaceCardsAnimation();
  }, [currentCardOpacity, isReplaced, newCardOpacity, onEnd]);

  // With a current card the new one lies over it and takes no space, and it lets touches through
  // until it replaces it. Without a current card it stays in the normal layout and gives the row
  // its height.
  return (
    <View style={styles.row}>
      {!!currentCard && (
        <Animated.View style={[styles.row, currentCardStyle]} testID="TransitionCard.Current">
          <View {...hiddenProps(isReplaced)} style={styles.row}>
            {currentCard}
          </View>
        </Animated.View>
      )}
      <Animated.View
        pointerEvents={isReplaced ? 'auto' : 'none'}
        style={[styles.row, !!currentCard && styles.overlay, newCardStyle]}
        testID="TransitionCard.New"
      >
        <View {...hiddenProps(!isReplaced)}>{newCard}</View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  row: { alignItems: 'center', width: '100%' },
});
