import { Color, Header4 } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HEADER_HEIGHT } from './layout';

interface SmallHeaderProps {
  title: string;
  opacity: Pick<SharedValue<number>, 'get'>;
  isCentered?: boolean;
}

/** Repeats the screen's title behind the navigation header, once the large one has moved away. */
export const SmallHeader = ({ isCentered = false, opacity, title }: SmallHeaderProps) => {
  const { top } = useSafeAreaInsets();
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View
      aria-hidden
      style={[styles.band, { height: top + HEADER_HEIGHT, paddingTop: top }, fade]}
      testID="Delivery.SmallHeader"
    >
      <Header4 numberOfLines={1} style={isCentered && styles.centered}>
        {title}
      </Header4>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  band: {
    backgroundColor: Color.White,
    borderBottomColor: Color.Grey1,
    borderBottomWidth: 1,
    justifyContent: 'center',
    left: 0,
    paddingHorizontal: 48,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: 0,
  },
  centered: { textAlign: 'center' },
});
