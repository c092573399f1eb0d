// The illustration of the profile's e-mail screen.
import { animation, circle, group, path, rect, swing } from './lottie.mjs';
import { shadow, standing, zinna } from './mascots.mjs';
import { heart, sparkle } from './scenery.mjs';

/** Zinna waves at a letter that floats beside her. */
export const emailHeader = () =>
  animation(
    { width: 170, height: 134, frames: 120 },
    circle(85, 70, 62, { fill: '#f3f6e9' }),
    shadow(68, 128, 30),
    standing(
      68,
      128,
      0.66,
      zinna({ bob: swing([0, 0], [0, 3], 2, 120), left: swing(-20, -50, 3, 120) }),
    ),
    group(
      { pivot: [130, 50], move: swing([0, 0], [0, -6], 2, 120), rotate: swing(4, 14, 1, 120) },
      rect(104, 32, 52, 36, 4, { fill: '#f5a60c' }),
      path('M106 67L130 47L154 67z', { fill: '#efc408' }),
      path('M106 32H154c1 0 2 1 1 2L132 54c-1 1 -3 1 -4 0L105 34c-1 -1 0 -2 1 -2z', {
        fill: '#fbd92b',
      }),
      group({ move: [130, 51], scale: swing(0.5, 0.62, 4, 120) }, heart()),
    ),
    sparkle(150, 90, 20),
    sparkle(104, 16, 60, '#e1171e'),
  );
