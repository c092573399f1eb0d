// Kolvi and Zinna, as in the design system's mascots/. Each stands in a 200 × 200 box, with the
// feet at (100, 188).
import { circle, ellipse, group, keys, path, radial } from './lottie.mjs';

const ink = '#33261d';
const white = '#ffffff';

const mirrored = (...children) => group({ pivot: [100, 0], scale: [-1, 1] }, ...children);
const bothSides = (...children) => [...children, mirrored(...children)];

export const shadow = (x, y, radius) =>
  ellipse(x, y, radius, 5, { fill: '#333333', opacity: 0.09 });

const leg = (skin, shoe) => [
  path('M116 160v20', { stroke: skin, width: 8.5 }),
  group(
    { move: [116, 182] },
    path('M-7 -9h10c1 4 4 5 8 6c4 1 5 4 4 7h-22z', { fill: shoe }),
    path('M-7 4.2h22', { stroke: white, width: 3 }),
    path('M2 -4.5l3 -2M6 -2l3 -2', { stroke: white, width: 1.4 }),
  ),
];

/** The arm on the viewer's left. At 0 degrees it hangs down; positive angles raise it outwards. */
const arm = (rotate, { hand, handSize = 7.5, skin }) =>
  group(
    { pivot: [54, 136], rotate },
    path('M54 136c-2 10 -2 20 0 30', { stroke: skin, width: 9 }),
    circle(54, 167, handSize, { fill: hand }),
  );

const blinking = (frames) =>
  frames.length === 0
    ? 1
    : keys(
        ...frames.flatMap((frame) => [
          [frame, [1, 1]],
          [frame + 3, [1, 0.1]],
          [frame + 6, [1, 1]],
        ]),
      );

const face = ({ blinks = [], brow, cheek, isBeaming, look = [0, 0] }) =>
  group(
    { move: look },
    bothSides(
      path('M74 113c3-3 8-4 12-3', { stroke: brow, width: 3.4 }),
      ellipse(71, 138, 7.5, 4.6, { fill: cheek, opacity: 0.75 }),
    ),
    isBeaming
      ? bothSides(path('M76 128c3 -8 11 -8 14 0', { stroke: ink, width: 4 }))
      : group(
          { pivot: [100, 127], scale: blinking(blinks) },
          [83, 117].map((x) => [
            ellipse(x, 126, 6, 8.2, { fill: ink }),
            circle(x - 1.6, 122.8, 2.5, { fill: white }),
            circle(x + 2, 129, 1.1, { fill: white }),
          ]),
        ),
    path('M89 139c7 2.5 15 2.5 22 0c1 9 -4 14 -11 14s-12 -5 -11 -14z', { fill: ink }),
    path('M93.5 148.5c4 -3 9 -3 13 0c-1.5 3 -4 4.5 -6.5 4.5s-5 -1.5 -6.5 -4.5z', {
      fill: '#ff7d6b',
    }),
  );

const kolviLeaf = (x, y, rotate, scale, fill) =>
  group(
    { move: [x, y], rotate, scale },
    path(
      'M0 4C-9 0 -14 -8 -12 -15C-15 -20 -13 -27 -8 -30C-7 -35 -3 -38 0 -40C3 -38 7 -35 8 -30C13 -27 15 -20 12 -15C14 -8 9 0 0 4z',
      { fill },
    ),
    path('M0 6V-30M0 -8l-6 -6M0 -8l6 -6M0 -18l-5 -5M0 -18l5 -5', { stroke: '#8fb52d' }),
  );

const kolviLeaves = [
  path('M86 82C82 68 74 62 68 56M114 82C118 68 124 62 131 57', { stroke: '#9dc238', width: 7 }),
  path('M100 82V50', { stroke: '#b5d451', width: 7.5 }),
  kolviLeaf(68, 58, -30, 0.86, '#4b8505'),
  kolviLeaf(131, 59, 26, 0.8, '#4b8505'),
  kolviLeaf(100, 50, -10, 1, '#5b9a0c'),
];

/**
 * `left` and `right` are the arms' angles, `sway` the leaves', and `bob` moves the body above the
 * legs. `hat` is drawn over the head, in place of the leaves.
 */
export function kolvi({
  band = '#e1171e',
  bob = [0, 0],
  hasArmsInFront = false,
  hat,
  left = 35,
  right = 35,
  sway = 0,
  ...expression
}) {
  const colors = hasArmsInFront
    ? { skin: '#7fa423', hand: '#8fb52d', handSize: 12 }
    : { skin: '#9dc238', hand: '#b5d451' };
  const arms = [arm(left, colors), mirrored(arm(right, colors))];
  return group(
    {},
    bothSides(...leg('#9dc238', '#e1171e')),
    group(
      { move: bob },
      !hat && group({ pivot: [100, 84], rotate: sway }, kolviLeaves),
      !hasArmsInFront && arms,
      path('M100 74c37 0 55 23 55 49s-22 47-55 47s-55-21-55-47s18-49 55-49z', {
        fill: radial(80, 98, 84, [0, '#dcec98'], [0.55, '#b5d451'], [1, '#8fb52d']),
      }),
      bothSides(path('M52 143c4 4 9 5 14 4', { stroke: '#8fb52d', width: 3.5 })),
      path(
        'M139.7 85.2C144 89 147.3 93.4 149.4 98.3C137.8 103.6 127.4 106 100 106C72.6 106 62.2 103.6 50.6 98.3C52.7 93.4 56 89 61.3 85.6C72.3 90.5 78.2 93.2 100 93.2C121.8 93.2 127.7 90.5 139.7 85.2z',
        { fill: band },
      ),
      path('M56 91.5C68 97 76 99.5 100 99.5S132 97 144 91.5', { stroke: white, width: 2.4 }),
      hat,
      face({ brow: '#4e6b12', cheek: '#ff9a86', ...expression }),
      hasArmsInFront && arms,
    ),
  );
}

export const flower = (outer, inner) =>
  group(
    {},
    [0, 36, 72, 108, 144].map((rotate) =>
      group({ rotate }, ellipse(0, 0, 4.6, 15.4, { fill: outer })),
    ),
    [18, 63, 108, 153].map((rotate) => group({ rotate }, ellipse(0, 0, 3.2, 10, { fill: inner }))),
    circle(0, 0, 3.2, { fill: '#ce4a00' }),
  );

/** Takes the same poses as `kolvi`. `bloom` replaces the zinnia. */
export function zinna({
  bloom = flower('#f5a60c', '#fbd92b'),
  bob = [0, 0],
  left = 35,
  right = 35,
  sway = 0,
  ...expression
}) {
  const colors = { skin: '#cf3665', hand: '#f0789c' };
  const body =
    'M100 72c35 0 49 20 49 46c0 32 -24 52 -45 57c-3 .8 -5 .8 -8 0c-21 -5 -45 -25 -45 -57c0 -26 14 -46 49 -46z';
  return group(
    {},
    bothSides(group({ move: [-2, 0] }, leg('#cf3665', '#f5a60c'))),
    group(
      { move: bob },
      group(
        { pivot: [100, 80], rotate: sway },
        path('M98 80C88 62 62 60 46 68C42 54 52 40 68 40C86 38 100 54 102 80z', {
          fill: '#5b9a0c',
        }),
        path(
          'M102 80C98 56 110 30 132 22C146 28 148 46 138 56C146 66 136 78 124 76C116 82 108 82 102 80z',
          { fill: '#4b8505' },
        ),
        path('M99 78C92 60 76 52 60 54M103 80C106 62 116 44 130 34', {
          stroke: '#a1c826',
          width: 2.2,
        }),
      ),
      group({ move: [120, 71], scale: 1.05 }, bloom),
      group({ move: [5, -6] }, arm(left, colors)),
      mirrored(group({ move: [5, -6] }, arm(right, colors))),
      path(body, { fill: radial(80, 94, 86, [0, '#f58bab'], [0.5, '#e04a78'], [1, '#c93264']) }),
      path('M74 161c16 -4 36 -4 52 0c-7 7 -15 12 -22 14c-3 .8 -5 .8 -8 0c-7 -2 -15 -7 -22 -14z', {
        fill: '#fdeef2',
        opacity: 0.7,
      }),
      group(
        { pivot: [76, 88], rotate: -34 },
        ellipse(76, 88, 9, 5, { fill: white, opacity: 0.28 }),
      ),
      group(
        { move: [0, -8] },
        face({ brow: '#8c1d40', cheek: '#ffc2b3', ...expression }),
        bothSides(path('M77.5 122l-4.5 -3', { stroke: ink, width: 2.6 })),
      ),
    ),
  );
}

/** Puts a mascot's feet at (x, y). */
export const standing = (x, y, scale, mascot) =>
  group({ pivot: [100, 188], move: [x - 100, y - 188], scale }, mascot);
