import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ariaProps } from '../accessibility';
import { COLLAPSIBLE_ANIMATION_TIMING } from '../theme';

interface Props extends PropsWithChildren {
  isExpanded: boolean;
}

/** Animates its height open and closed. The children are unmounted while collapsed. */
export const Collapsible = ({ children, isExpanded }: Props) => {
  const [state, setState] = useState({ isExpanded, isAnimating: false });
  const isAnimating = state.isAnimating || state.isExpanded !== isExpanded;
  if (state.isExpanded !== isExpanded) setState({ isExpanded, isAnimating });

  const contentHeight = useSharedValue(0);
  const progress = useSharedValue(isExpanded ? 1 : 0);

  useEffect(() => {
    if (!isAnimating) return;
    const settle = () => setState({ isExpanded, isAnimating: false });
    progress.set(
      withTiming(isExpanded ? 1 : 0, { duration: COLLAPSIBLE_ANIMATION_TIMING }, (isFinished) => {
        if (isFinished) scheduleOnRN(settle);
      }),
    );
  }, [isExpanded, isAnimating, progress]);

  // "auto" once open, so that the content can still change its height.
  const heightStyle = useAnimatedStyle(() => ({
    height: isAnimating ? contentHeight.get() * progress.get() : 'auto',
  }));

  if (!isExpanded && !isAnimating) return null;
  return (
    <Animated.View
      // Hidden from accessibility while collapsing.
      {...ariaProps({ accessibilityElementsHidden: !isExpanded })}
      style={[styles.container, heightStyle]}
    >
      <View
        onLayout={({ nativeEvent }) => contentHeight.set(nativeEvent.layout.height)}
        style={isAnimating && styles.unconstrained}
      >
        {children}
      </View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  // Yoga would limit the content to the container's current height, and so measure 0 at first.
  unconstrained: { left: 0, position: 'absolute', right: 0, top: 0 },
});
