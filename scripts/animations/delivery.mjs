// These lie over the driver's photo, which is a circle of radius 72.5 around (187.5, 111.5).
import { animation, circle, group, keys, path, rect } from './lottie.mjs';

const size = { width: 375, height: 206 };
const colors = ['#e1171e', '#f5a60c', '#a1c826', '#1977D5', '#CC3C8A', '#fbd92b'];

/** Bursts from the edge of the photo, and then drifts down. */
const confetto = (index, count) => {
  const angle = (index / count) * Math.PI * 2 + 0.1;
  const at = (x, y) => [187.5 + Math.cos(angle) * x, 105 + Math.sin(angle) * y];
  const reach = 0.72 + ((index * 7) % 10) / 34;
  const [x, y] = at(175 * reach, 92 * reach);
  const start = 6 + (index % 4) * 2;
  const fill = colors[index % colors.length];
  return group(
    {
      move: keys([start, at(66, 60), 'out'], [start + 16, [x, y], 'in'], [74, [x, y + 30]]),
      // Gone before the lowest ones reach the edge of the animation.
      opacity: keys([start, 0], [start + 2, 1], [36, 1], [52, 0]),
      rotate: keys([start, index * 40, 'linear'], [74, index * 40 + (index % 2 ? 400 : -400)]),
    },
    index % 3 ? rect(-5, -2.5, 10, 5, 1, { fill }) : circle(0, 0, 3.5, { fill }),
  );
};

export const runnerConfetti = () =>
  animation(
    { ...size, frames: 75 },
    Array.from({ length: 40 }, (_, index) => confetto(index, 40)),
  );

const ray = (index) =>
  group(
    { rotate: index * 45 },
    group(
      {
        move: keys([14, [0, -26], 'out'], [32, [0, -42]]),
        opacity: keys([14, 0], [17, 1], [26, 1], [36, 0]),
      },
      rect(-1.5, -4, 3, 8, 1.5, { fill: colors[index % 3] }),
    ),
  );

/** A badge pops up at the photo's lower right, and stays. */
export const thumbsUp = () =>
  animation(
    { ...size, frames: 50 },
    group(
      { move: [243, 158] },
      Array.from({ length: 8 }, (_, index) => ray(index)),
      group(
        {
          rotate: keys([8, -40, 'out'], [22, 12], [30, -6], [38, 0]),
          scale: keys([8, 0, 'out'], [20, 1.2], [28, 1]),
        },
        circle(0, 0, 28, { fill: '#ffffff' }),
        circle(0, 0, 25, { fill: '#4B8505' }),
        rect(-14, -3, 6, 15, 1.5, { fill: '#ffffff' }),
        path(
          'M-6 -3C-2 -6 0 -10 0 -14C1 -17 6 -16 6 -11L5 -5H11C14 -5 15 -2 14 0L12 9C11 11 10 12 8 12H-6z',
          { fill: '#ffffff' },
        ),
      ),
    ),
  );
