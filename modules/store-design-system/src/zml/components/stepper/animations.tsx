import { type ComponentPropsWithRef, type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { ariaProps } from '../../../accessibility';

interface Keyframe {
  opacity: number;
  transform?: { translateX: number }[];
}

/** A Reanimated CSS animation: it starts on mount and runs on the UI thread. */
interface CSSAnimation {
  animationDuration: number;
  animationFillMode: 'both';
  animationName: { from: Keyframe; to: Keyframe };
  animationTimingFunction: ReturnType<typeof cubicBezier>;
}

const easeOut = cubicBezier(0.22, 0.8, 0.36, 1);

const createAnimation = (
  animationDuration: number,
  from: Keyframe,
  to: Keyframe,
): CSSAnimation => ({
  animationDuration,
  animationFillMode: 'both',
  animationName: { from, to },
  animationTimingFunction: easeOut,
});

const keyframe = (translateX: number, opacity: number): Keyframe => ({
  opacity,
  transform: [{ translateX }],
});

/** In points. */
const slideDistance = 25;

export const fadeIn = createAnimation(250, { opacity: 0 }, { opacity: 1 });
export const fadeOut = createAnimation(250, { opacity: 1 }, { opacity: 0 });
export const slideIn = createAnimation(250, keyframe(slideDistance, 0), keyframe(0, 1));
export const slideOut = createAnimation(250, keyframe(0, 1), keyframe(slideDistance, 0));

/** Of a change of the count, in milliseconds. */
const TRANSITION_ANIMATION_DURATION = 200;

/** The new count slides in from one side while the old one slides out to the other. */
export const countIn = (distance: number) =>
  createAnimation(TRANSITION_ANIMATION_DURATION, keyframe(distance, 0), keyframe(0, 1));
export const countOut = (distance: number) =>
  createAnimation(TRANSITION_ANIMATION_DURATION, keyframe(0, 1), keyframe(distance, 0));

interface EnteringViewProps extends ComponentPropsWithRef<typeof View> {
  /** Read on mount only. Without it, a plain `View` is rendered, which is cheaper. */
  animation?: CSSAnimation;
}

export const EnteringView = ({ animation, style, ...props }: EnteringViewProps) => {
  // Switching between `View` and `Animated.View` would remount the children.
  const [initialAnimation] = useState(animation);
  return initialAnimation ? (
    <Animated.View {...props} style={[style, initialAnimation]} />
  ) : (
    <View {...props} style={style} />
  );
};

interface ExitingViewProps extends PropsWithChildren {
  animation: CSSAnimation;
  style?: StyleProp<ViewStyle>;
}

/** A non-interactive copy of removed content, which unmounts itself after its animation. */
export const ExitingView = ({ animation, children, style }: ExitingViewProps) => {
  const [hasExited, setHasExited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasExited(true), animation.animationDuration);
    return () => clearTimeout(timer);
  }, [animation]);

  return hasExited ? null : (
    <Animated.View
      {...ariaProps({ accessibilityElementsHidden: true })}
      style={[styles.exiting, style, animation]}
    >
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  exiting: { pointerEvents: 'none', position: 'absolute' },
});
