import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';

/** Writes the scroll offset on the UI side; without a value to write to, it writes nothing. */
export const useScrollAnimation = (scrollOffset?: SharedValue<number>) =>
  useAnimatedScrollHandler(({ contentOffset }) => {
    scrollOffset?.set(contentOffset.y);
  });
