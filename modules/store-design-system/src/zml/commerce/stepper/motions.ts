import { cubicBezier } from 'react-native-reanimated';

interface Pose {
  opacity: number;
  transform?: { translateX: number }[];
}

/** A move that runs on the UI side alone, from the moment its view appears. */
export interface Motion {
  animationDuration: number;
  animationFillMode: 'both';
  animationName: { from: Pose; to: Pose };
  animationTimingFunction: ReturnType<typeof cubicBezier>;
}

const easeOut = cubicBezier(0.22, 0.8, 0.36, 1);

const motion = (animationDuration: number, from: Pose, to: Pose): Motion => ({
  animationDuration,
  animationFillMode: 'both',
  animationName: { from, to },
  animationTimingFunction: easeOut,
});

const at = (translateX: number, opacity: number): Pose => ({
  opacity,
  transform: [{ translateX }],
});

/** Of the bar, in points. */
const reach = 25;

export const fadeIn = motion(250, { opacity: 0 }, { opacity: 1 });
export const fadeOut = motion(250, { opacity: 1 }, { opacity: 0 });
export const slideIn = motion(250, at(reach, 0), at(0, 1));
export const slideOut = motion(250, at(0, 1), at(reach, 0));

/** Of the count, which comes from one side and leaves to the other. */
export const countIn = (distance: number) => motion(200, at(distance, 0), at(0, 1));
export const countOut = (distance: number) => motion(200, at(0, 1), at(distance, 0));
