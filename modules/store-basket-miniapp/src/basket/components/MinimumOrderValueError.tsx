/*
 * Shows the minimum order value message in a band whose opacity the parent drives through a shared
 * value. The band is rendered at any opacity, so its layout can be reported through `onLayout`
 * even while it can't be seen. The same message goes to a live region for screen readers.
 */
import {
  Body1,
  Color,
  markupToPlainText,
  RichText,
  useLiveRegion,
} from 'lumtor-store-design-system';
import { StyleSheet, type ViewProps } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface MinimumOrderValueErrorProps {
  /** Rich text. */
  message: string;
  onLayout: ViewProps['onLayout'];
  opacity: SharedValue<number>;
}

export const MinimumOrderValueError = (props: MinimumOrderValueErrorProps) => {
  const { message, onLayout, opacity } = props;
  // The markup is removed first, so that it isn't read out with the words.
  const announcement = useLiveRegion(markupToPlainText(message));
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View
      {...announcement}
      onLayout={onLayout}
      style={[styles.band, fade]}
      testID="Basket.MinimumOrderValueError"
    >
      <Body1 style={styles.text}>
        <RichText markdown={message} />
      </Body1>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  // While faded out it must not block the rows beneath it.
  band: { backgroundColor: Color.White, pointerEvents: 'none' },
  text: { paddingBottom: 30, paddingHorizontal: 54, paddingTop: 10, textAlign: 'center' },
});
