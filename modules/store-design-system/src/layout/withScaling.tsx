/*
 * Puts a touchable inside an animated view whose scale is a shared value: pressing in animates it
 * to `activeScale`, and pressing out brings it back to 1.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

interface PressProps {
  onPressIn?: () => void;
  onPressOut?: () => void;
}

interface ScalingProps {
  activeScale: number;
  style?: StyleProp<ViewStyle>;
}

const timing = { duration: 150, easing: Easing.inOut(Easing.quad) };

/** Wraps a touchable so that it scales while pressed, including its background and corners. */
export const withScaling = <Props extends object>(
  Touchable: ComponentType<Props>,
): ComponentType<Omit<Props, keyof PressProps | 'style'> & ScalingProps> => {
  // `style` goes to the outer view, and the two press handlers come after the spread, so that
  // nothing in `props` replaces them.
  const Scaling = ({ activeScale, style, ...props }: ScalingProps) => {
    const scale = useSharedValue(1);
    const scaling = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
    // Returns the handler. A new animation takes over from the running one, so an early release
    // turns back from the scale reached so far.
    const scaleTo = (factor: number) => () => scale.set(withTiming(factor, timing));
    return (
      <Animated.View style={[styles.clip, style, scaling]}>
        <Touchable {...(props as Props)} onPressIn={scaleTo(activeScale)} onPressOut={scaleTo(1)} />
      </Animated.View>
    );
  };
  return Scaling;
};

/**
 * Cuts the touchable's own background at the corners that `style` rounds.
 */
const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
