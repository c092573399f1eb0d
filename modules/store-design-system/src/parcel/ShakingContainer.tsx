import { type PropsWithChildren, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export interface ShakingContainerHandle {
  shake: () => void;
}

export interface ShakingContainerProps extends PropsWithChildren {
  /** Shakes on every re-render while true: reset it in `onAnimationEnded`. */
  animate?: boolean;
  /** Horizontal distance in points. */
  offset?: number;
  /** Duration of each of the four moves, in milliseconds. */
  duration?: number;
  /** Also called when a new shake interrupts the current one. */
  onAnimationEnded?: () => void;
  ref?: Ref<ShakingContainerHandle>;
}

export const ShakingContainer = ({
  animate = false,
  children,
  duration = 100,
  offset = 10,
  onAnimationEnded,
  ref,
}: ShakingContainerProps) => {
  const translation = useSharedValue(0);
  const animatedStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: translation.get() }],
  }));

  const shake = () => {
    const moves = [offset, -offset, offset].map((target) => withTiming(target, { duration }));
    const back = withTiming(0, { duration }, () => {
      if (onAnimationEnded) scheduleOnRN(onAnimationEnded);
    });
    translation.set(withSequence(...moves, back));
  };
  useImperativeHandle(ref, () => ({ shake }));

  const hasMounted = useRef(false);
  useEffect(() => {
    if (hasMounted.current && animate) shake();
    hasMounted.current = true;
  });

  return <Animated.View style={[styles.container, animatedStyle]}>{children}</Animated.View>;
};

const styles = StyleSheet.create({ container: { flex: 1 } });
