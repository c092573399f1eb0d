import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { MAX_SCROLL_OFFSET, MIN_SCROLL_OFFSET, Text, TextType } from '../theme';

interface AnimatedHeaderTitleProps {
  text: string;
  /** How far the content below the header has been scrolled. */
  scrollOffset: number | SharedValue<number>;
  textType?: TextType;
}

/** Takes over from the large title of the content when that has scrolled away. */
export const AnimatedHeaderTitle = ({
  scrollOffset,
  text,
  textType = TextType.Body1,
}: AnimatedHeaderTitleProps) => {
  const fading = useAnimatedStyle(() => {
    const offset = typeof scrollOffset === 'number' ? scrollOffset : scrollOffset.value;
    const range = [MIN_SCROLL_OFFSET, MAX_SCROLL_OFFSET];
    return { opacity: interpolate(offset, range, [0, 1], Extrapolation.CLAMP) };
  });
  return (
    <Animated.View style={fading}>
      <Text numberOfLines={1} type={textType}>
        {text}
      </Text>
    </Animated.View>
  );
};
