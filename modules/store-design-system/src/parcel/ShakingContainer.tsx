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
  /** Shakes at each update while this is set: clear it when the shake has ended. */
  animate?: boolean;
  /** Sideways, in points. */
  offset?: number;
  /** Of each of the four moves, in milliseconds. */
  duration?: number;
  /** Also called for a shake that the next one cuts short. */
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
  const shift = useSharedValue(0);
  const shifted = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));

  const shake = () => {
    const moves = [offset, -offset, offset].map((place) => withTiming(place, { duration }));
    const back = withTiming(0, { duration }, () => {
      if (onAnimationEnded) scheduleOnRN(onAnimationEnded);
    });
    shift.set(withSequence(...moves, back));
  };
  useImperativeHandle(ref, () => ({ shake }));

  const isDrawn = useRef(false);
  useEffect(() => {
    if (isDrawn.current && animate) shake();
    isDrawn.current = true;
  });

  return <Animated.View style={[styles.container, shifted]}>{children}</Animated.View>;
};

const styles = StyleSheet.create({ container: { flex: 1 } });
