// Things around the mascots. Unless it takes a position, each is drawn around the origin.
import { circle, ellipse, group, keys, path, rect } from './lottie.mjs';

const white = '#ffffff';
const red = '#e1171e';

export const at = (x, y, ...children) => group({ move: [x, y] }, ...children);

/** Grows from nothing with a small overshoot, starting at `frame`. */
export const popIn = (frame, size = 1) =>
  keys([frame, 0, 'out'], [frame + 7, size * 1.15], [frame + 12, size]);

export const heart = (fill = red) =>
  path('M0 10c-7 -5 -13 -10 -13 -16c0 -7 9 -9 13 -3c4 -6 13 -4 13 3c0 6 -6 11 -13 16z', { fill });

/** Flashes once, starting at `frame`. */
export const sparkle = (x, y, frame, fill = '#f5a60c') =>
  group(
    { move: [x, y], scale: keys([frame, 0], [frame + 10, 1], [frame + 26, 0]) },
    path('M0 -8c1 5 3 7 8 8c-5 1 -7 3 -8 8c-1 -5 -3 -7 -8 -8c5 -1 7 -3 8 -8z', { fill }),
  );

export const cloud = () => [
  rect(-28, -4, 56, 16, 8, { fill: white }),
  circle(-8, -4, 12, { fill: white }),
  circle(9, -2, 9, { fill: white }),
];

const gables = {
  bell: 'M0 0c10 -2 12 -10 13 -20c4 -9 22 -9 26 0c1 10 3 18 13 20z',
  pointed: 'M0 0l26 -30l26 30z',
  stepped: 'M0 0v-9h8v-9h9v-10h18v10h9v9h8v9z',
};

/** A canal house, 52 wide, that stands on `ground`. */
export const house = (x, ground, height, gable, fill, glass = white) =>
  at(
    x,
    ground - height,
    path(gables[gable], { fill }),
    rect(0, -1, 52, height + 1, 0, { fill }),
    circle(26, -10, 4, { fill: glass, opacity: 0.9 }),
    path(
      Array.from({ length: Math.floor((height - 12) / 28) }, (_, floor) =>
        [9, 31].map((left) => `M${left} ${8 + floor * 28}h12v17h-12z`).join(''),
      ).join(''),
      { fill: glass, opacity: 0.9 },
    ),
  );

/** Falls from `top` to `bottom` once per loop. `phase` is how far it has got at frame 0. */
export function falling({ bottom, frames, phase, spin = 0, top, x }, shape) {
  const startFrames = [-phase * frames, (1 - phase) * frames];
  // Two copies, one loop apart: the first leaves while the second enters.
  return startFrames.map((start) => {
    const frameAt = (progress) => start + progress * frames;
    return group(
      {
        move: keys([start, [x - 6, top], 'linear'], [frameAt(1), [x + 6, bottom]]),
        rotate: keys([start, 0, 'linear'], [frameAt(1), spin]),
        opacity: keys([start, 0], [frameAt(0.12), 1], [frameAt(0.85), 1], [frameAt(1), 0]),
      },
      shape,
    );
  });
}

export const groceries = {
  apple: [
    circle(0, -8, 12, { fill: '#a1c826' }),
    ellipse(-4, -12, 4, 3, { fill: white, opacity: 0.4 }),
    path('M0 -19c2 -6 7 -7 11 -5c-2 5 -6 6 -11 5z', { fill: '#4b8505' }),
  ],
  baguette: [
    rect(-7, -54, 14, 70, 7, { fill: '#e2a24a' }),
    path('M-4 -42l7 3M-4 -31l7 3M-4 -20l7 3', { stroke: '#c47d22' }),
  ],
  carrot: [
    path('M0 -24c-2 -8 -4 -12 -7 -17M0 -24v-20M0 -24c2 -8 4 -12 8 -16', {
      stroke: '#5b9a0c',
      width: 4,
    }),
    path('M-8 -20c0 -9 16 -9 16 0l-5 34h-6z', { fill: '#f57f17' }),
    path('M-7 -14h5M2 -6h4', { stroke: '#ce4a00', width: 1.6 }),
  ],
  milk: [
    path('M-11 14v-40l5 -10h12l5 10v40z', { fill: white }),
    path('M4 14v-40l2 -10l5 10v40z', { fill: '#dbe9f6' }),
    rect(-6, -41, 12, 6, 1, { fill: '#2378c8' }),
    rect(-11, -20, 22, 12, 0, { fill: '#2378c8' }),
  ],
};

export const egg = (fill, stripe) => [
  path('M0 -28c8 0 13 13 13 21s-6 13 -13 13s-13 -5 -13 -13s5 -21 13 -21z', { fill }),
  path('M-11 -11l5.5 -4l5.5 4l5.5 -4l5.5 4', { stroke: stripe, width: 2.6 }),
];

export const present = (fill, ribbon) => [
  rect(-13, -24, 26, 36, 2, { fill }),
  path('M0 -24v34M0 -25c-14 -14 -14 2 0 0c14 -14 14 2 0 0', { stroke: ribbon, width: 3.5 }),
];

/** The delivery crate, 92 wide, with the middle of its rim at the origin. */
export const crate = () => [
  path('M-43 4h86l-5 42c0 3 -2 4 -5 4h-66c-3 0 -5 -1 -5 -4z', { fill: red }),
  path('M30 4h13l-5 42c0 3 -2 4 -5 4h-7z', { fill: '#b40117', opacity: 0.45 }),
  rect(-46, 0, 92, 10, 4, { fill: '#b40117' }),
  at(0, 30, group({ scale: 0.9 }, heart(white))),
];

export const balloon = (fill) => [
  path('M0 0l-4 6h8z', { fill }),
  path('M0 1c-12 -4 -21 -16 -21 -28c0 -13 9 -23 21 -23s21 10 21 23c0 12 -9 24 -21 28z', { fill }),
  path('M-13 -30c1 -6 4 -10 9 -12', { stroke: white, width: 3.5, opacity: 0.5 }),
];
