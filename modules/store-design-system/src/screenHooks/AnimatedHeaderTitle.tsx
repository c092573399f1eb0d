import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { MAX_SCROLL_OFFSET, MIN_SCROLL_OFFSET, Text, TextType } from '../theme';

interface AnimatedHeaderTitleProps {
  text: string;
  /** The vertical scroll offset of the screen's content. */
  scrollOffset: number | SharedValue<number>;
  textType?: TextType;
}

/** A header title that fades in as the content's large title scrolls out of view. */
export const AnimatedHeaderTitle = ({
  scrollOffset,
  text,
  textType = TextType.Body1,
}: AnimatedHeaderTitleProps) => {
  const fadeStyle = useAnimatedStyle(() => {
    const offset = typeof scrollOffset === 'number' ? scrollOffset : scrollOffset.value;
    const range = [MIN_SCROLL_OFFSET, MAX_SCROLL_OFFSET];
    return { opacity: interpolate(offset, range, [0, 1], Extrapolation.CLAMP) };
  });
  return (
    <Animated.View style={fadeStyle}>
      <Text numberOfLines={1} type={textType}>
        {text}
      </Text>
    </Animated.View>
  );
};
