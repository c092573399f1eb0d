// The illustrations of the login and registration screens.
import { animation, circle, group, keys, path, rect, swing } from './lottie.mjs';
import { kolvi, shadow, standing, zinna } from './mascots.mjs';
import {
  at,
  balloon,
  cloud,
  crate,
  falling,
  groceries,
  heart,
  house,
  popIn,
  sparkle,
} from './scenery.mjs';

const white = '#ffffff';
const red = '#e1171e';
const paleGreen = '#f3f6e9';

export const email = () =>
  animation(
    { width: 131, height: 140, frames: 120 },
    circle(65.5, 72, 62, { fill: paleGreen }),
    shadow(65.5, 126, 36),
    group(
      { pivot: [65.5, 100], move: swing([0, 0], [0, -4], 2, 120), rotate: swing(-3, 3, 1, 120) },
      path('M23 66L61 35c3 -2 6 -2 9 0L108 66V110H23z', { fill: '#d9a700' }),
      group(
        { move: keys([6, [0, 0]], [30, [0, -26]], [38, [0, -22]], [92, [0, -22]], [114, [0, 0]]) },
        rect(33, 52, 65, 58, 4, { fill: white }),
        path('M46 88h39M46 97h26', { stroke: '#c9c6c3', width: 3 }),
        group({ move: [65.5, 70], scale: swing(0.8, 1.05, 2, 36, 40) }, heart()),
      ),
      path('M23 66L65.5 96L108 66V112c0 3 -2 5 -5 5H28c-3 0 -5 -2 -5 -5z', { fill: '#f5a60c' }),
      path('M25 116L61 89c3 -2 6 -2 9 0L106 116l-3 1H28z', { fill: '#fbd92b' }),
    ),
    sparkle(18, 40, 26),
    sparkle(112, 30, 36, red),
    sparkle(120, 60, 50, '#a1c826'),
  );

/** Frames 0 to 60: Kolvi uncovers his eyes and looks around. Frames 60 to 90: he covers them. */
export const password = () => {
  const arms = keys([2, -112], [16, 28], [61, 28], [73, -118], [79, -112]);
  return animation(
    { width: 160, height: 134, frames: 91 },
    circle(80, 70, 62, { fill: paleGreen }),
    shadow(80, 128, 34),
    standing(
      80,
      128,
      0.7,
      kolvi({
        hasArmsInFront: true,
        left: arms,
        right: arms,
        blinks: [20],
        look: keys(
          [26, [0, 0]],
          [33, [-5, 1]],
          [40, [-5, 1]],
          [47, [5, 1]],
          [52, [5, 1]],
          [59, [0, 0]],
        ),
        bob: keys([2, [0, 3]], [16, [0, 0]], [61, [0, 0]], [75, [0, 3]]),
        sway: keys([0, 0], [12, -6], [30, 4], [60, 0], [72, 7], [82, -3], [90, 0]),
      }),
    ),
    group(
      { move: [134, 106], rotate: 10 },
      group(
        { move: keys([4, [0, 0]], [12, [0, -5]], [72, [0, -5], 'in'], [77, [0, 0]]) },
        path('M-7 2v-12c0 -10 14 -10 14 0v5', { stroke: '#787570', width: 4 }),
      ),
      rect(-13, -5, 26, 22, 5, { fill: '#f5a60c' }),
      path('M0 3v6', { stroke: '#5b534e', width: 4 }),
    ),
    sparkle(148, 78, 64),
  );
};

const confettiColors = [red, '#fbd92b', '#2378c8', '#a1c826', '#f58bab'];

export const balloons = () => {
  const frames = 120;
  const hand = [173, 141];
  const bunch = [
    { rotate: -24, length: 74, fill: '#2378c8' },
    { rotate: 50, length: 66, fill: '#a1c826' },
    { rotate: 26, length: 84, fill: '#fbd92b' },
    { rotate: 2, length: 80, fill: red },
  ];
  return animation(
    { width: 300, height: 228, frames },
    circle(150, 118, 104, { fill: '#fff6dc' }),
    Array.from({ length: 14 }, (_, index) =>
      falling(
        {
          x: 26 + index * 19,
          top: 14,
          bottom: 212,
          frames,
          phase: (index * 0.38) % 1,
          spin: index % 2 ? 420 : -360,
        },
        rect(-4, -2, 8, 4, 1, { fill: confettiColors[index % confettiColors.length] }),
      ),
    ),
    group({ move: [132, 220], scale: swing(1, 0.8, 1, frames) }, shadow(0, 0, 34)),
    group(
      { pivot: hand, move: swing([0, 4], [0, -5], 1, frames), rotate: swing(-2, 3, 1, frames) },
      bunch.map(({ fill, length, rotate }, index) =>
        group(
          { move: hand, rotate: swing(rotate - 3, rotate + 3, 1 + (index % 2), frames) },
          path(`M0 0C3 -24 -3 -44 0 -${length}`, { stroke: '#787570', width: 1.2 }),
          at(0, -length - 4, balloon(fill)),
        ),
      ),
      standing(
        130,
        210,
        0.78,
        zinna({
          isBeaming: true,
          left: swing(140, 100, 4, frames),
          right: 152,
          sway: swing(-12, -4, 2, frames),
        }),
      ),
    ),
  );
};

export const kolviTwoFactorAuth = () =>
  animation(
    { width: 260, height: 220, frames: 100 },
    circle(130, 112, 104, { fill: paleGreen }),
    shadow(86, 207, 46),
    shadow(194, 207, 40),
    group(
      { pivot: [194, 206], rotate: swing(0, 3, 4, 14, 10) },
      rect(158, 72, 72, 134, 13, { fill: '#333333' }),
      rect(163, 77, 62, 124, 9, { fill: '#e6f2fb' }),
      path('M186 84h16', { stroke: '#333333', width: 4 }),
      group(
        { move: [194, 160], scale: popIn(64) },
        circle(0, 0, 19, { fill: '#4b8505' }),
        path('M-8 0l6 6l11 -12', { stroke: white, width: 4.5 }),
      ),
    ),
    group(
      { move: [194, 124], scale: popIn(16) },
      path('M-8 -12l6 12l10 -12z', { fill: red }),
      rect(-48, -38, 96, 28, 14, { fill: red }),
      [0, 1, 2, 3, 4, 5].map((digit) =>
        group(
          { move: [-32.5 + digit * 13, -24], scale: popIn(28 + digit * 5) },
          circle(0, 0, 4, { fill: white }),
        ),
      ),
    ),
    standing(
      86,
      206,
      0.95,
      kolvi({
        right: keys([16, 35], [28, 100]),
        left: keys([62, 35], [72, 150], [80, 132]),
        look: keys([10, [0, 0]], [18, [7, -2]], [68, [7, -2]], [78, [0, 0]]),
        bob: swing([0, 0], [0, -5], 1, 16, 64),
        sway: swing(0, 6, 2, 40, 58),
        blinks: [84],
      }),
    ),
    sparkle(240, 150, 68),
  );

export const kolviDelivering = () => {
  const ground = 232;
  const wheel = (x) =>
    group(
      { move: [x, ground - 6], rotate: keys([0, -720, 'out'], [60, 0]) },
      circle(0, 0, 20, { fill: '#333333' }),
      circle(0, 0, 10, { fill: '#f8f5f2' }),
      path('M-6 0h12M0 -6v12', { stroke: '#c9c6c3', width: 2.5 }),
    );
  return animation(
    { width: 300, height: 270, frames: 130 },
    path(`M16 ${ground}V146C16 70 76 10 150 10S284 70 284 146V${ground}z`, { fill: '#e6f2fb' }),
    group({ move: keys([0, [130, 52], 'out'], [70, [104, 52]]) }, cloud()),
    house(168, ground, 130, 'stepped', '#f2c4ae'),
    house(220, ground, 104, 'bell', '#f6dc9c'),
    rect(4, ground - 1, 292, 30, 15, { fill: '#f3ece3' }),
    group(
      { move: keys([0, [-44, 0], 'out'], [60, [0, 0]]), opacity: keys([0, 0], [10, 1]) },
      shadow(146, ground + 15, 98),
      group(
        { move: swing([0, 0], [0, -2], 5, 56) },
        standing(
          172,
          204,
          0.76,
          kolvi({
            right: keys([56, 60], ...swing(150, 112, 3, 48, 68).frames),
            sway: keys([0, -14], [44, -10], [60, 8], [72, -3], [84, 0]),
            look: keys([50, [7, 0]], [62, [0, 0]]),
            blinks: [64, 112],
          }),
        ),
        group(
          { move: [88, 150], scale: 0.74 },
          at(-24, 0, group({ rotate: -10 }, groceries.baguette)),
          groceries.milk,
          at(24, 0, group({ rotate: 10 }, groceries.carrot)),
          crate(),
        ),
        path('M50 186H206c22 0 38 10 38 28v6c0 4 -3 7 -7 7H57c-4 0 -7 -3 -7 -7z', { fill: white }),
        path('M126 184H206c22 0 38 12 38 30v6c0 4 -3 7 -7 7H126z', { fill: red }),
        path('M56 196H122M132 196H218', { stroke: '#c9c6c3', width: 3, opacity: 0.6 }),
        circle(236, 207, 6, { fill: '#fbd92b' }),
      ),
      wheel(88),
      wheel(200),
    ),
    group({ move: [246, 62], scale: popIn(76, 1.1), rotate: 12 }, heart()),
  );
};

export const kolviSmiling = () => {
  const arms = keys([4, 35], [18, 150], [30, 110], [42, 150], [60, 128]);
  const jump = (start, height) => [
    [start, [0, 0], 'out'],
    [start + 10, [0, -height], 'in'],
  ];
  return animation(
    { width: 260, height: 250, frames: 90 },
    circle(130, 128, 116, { fill: paleGreen }),
    shadow(130, 231, 52),
    group(
      { move: keys(...jump(10, 20), ...jump(32, 12), [50, [0, 0]]) },
      standing(
        130,
        230,
        1.1,
        kolvi({ isBeaming: true, left: arms, right: arms, sway: swing(0, 7, 3, 66, 8) }),
      ),
    ),
    group({ move: [46, 84], scale: popIn(18, 1.2), rotate: -18 }, heart()),
    group({ move: [214, 70], scale: popIn(30, 1.4), rotate: 16 }, heart()),
    group({ move: [228, 112], scale: popIn(42, 0.8), rotate: 24 }, heart('#f58bab')),
    sparkle(30, 124, 24),
    sparkle(186, 34, 48),
  );
};
