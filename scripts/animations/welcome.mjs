// The welcome screen: Kolvi and Zinna wave from a street, next to a crate that cannot sit still.
import { animation, circle, ellipse, group, keys, path, rect, swing } from './lottie.mjs';
import { flower, kolvi, shadow, standing, zinna } from './mascots.mjs';
import { at, cloud, crate, egg, falling, groceries, house, present, sparkle } from './scenery.mjs';

const frames = 180;
const street = 246;
const white = '#ffffff';

const waving = (start) =>
  keys([start, 35], ...swing(150, 112, 3, 48, start + 12).frames, [start + 74, 35]);

const hopping = (x, rotate, start, item) =>
  group(
    {
      move: keys([start, [x, 0], 'out'], [start + 10, [x, -16], 'in'], [start + 19, [x, 0]]),
      rotate: keys([start, rotate], [start + 10, -rotate], [start + 19, rotate]),
    },
    item,
  );

const santaHat = [
  path(
    'M58 88C62 50 92 28 124 34C140 37 152 50 158 66L146 70C143 65 140 62 136 60C140 70 142 78 142 88z',
    {
      fill: '#e1171e',
    },
  ),
  circle(155, 72, 10, { fill: white }),
  path('M55 90C72 97 128 97 145 90', { stroke: white, width: 17 }),
];

const rabbitEars = [-1, 1].map((side) =>
  group(
    { move: [100 + side * 20, 82], rotate: swing(side * 10, side * 20, 3, frames) },
    ellipse(0, -32, 13, 36, { fill: white }),
    ellipse(0, -30, 6.5, 26, { fill: '#f8b6c8' }),
  ),
);

const snow = Array.from({ length: 14 }, (_, index) =>
  falling(
    {
      x: 52 + index * 20,
      top: 50 - 30 * Math.sin((index / 13) * Math.PI),
      bottom: street,
      frames,
      phase: (index * 0.38) % 1,
    },
    circle(0, 0, 2.4 + (index % 3) * 0.7, { fill: white }),
  ),
);

const seasons = {
  none: {
    sky: '#e6f2fb',
    ground: '#f3ece3',
    items: [groceries.baguette, groceries.milk, groceries.carrot, groceries.apple],
  },
  christmas: {
    sky: '#c9dff2',
    ground: '#eaf2f9',
    glass: '#fde98a',
    sun: '#fff8dc',
    hat: santaHat,
    bloom: flower('#b40117', '#e1171e'),
    items: [
      groceries.baguette,
      present('#4b8505', '#fbd92b'),
      groceries.milk,
      present('#f5a60c', white),
    ],
    weather: snow,
  },
  easter: {
    sky: '#dff0f7',
    ground: '#e4efc4',
    band: '#7864da',
    hat: rabbitEars,
    bloom: flower(white, '#fbd92b'),
    items: [
      egg('#fbd92b', '#f57f17'),
      groceries.carrot,
      egg('#8fc7ee', white),
      egg('#f58bab', white),
    ],
  },
};

export function welcome(season) {
  const { band, bloom, glass, ground, hat, items, sky, sun, weather } = seasons[season];
  const itemSpots = [
    [-29, -12],
    [-9, -3],
    [12, 7],
    [29, 10],
  ];
  return animation(
    { width: 360, height: 315, frames },
    path(`M20 ${street}V172C20 80 92 10 180 10S340 80 340 172V${street}z`, { fill: sky }),
    group(
      { move: [262, 78], scale: swing(1, 1.12, 2, frames) },
      circle(0, 0, 27, { fill: sun ?? '#fbd92b', opacity: 0.3 }),
    ),
    circle(262, 78, 19, { fill: sun ?? '#fbd92b' }),
    group({ move: swing([104, 68], [122, 68], 1, frames) }, cloud()),
    group({ move: swing([246, 96], [232, 96], 1, frames), scale: 0.7 }, cloud()),
    house(50, street, 98, 'pointed', '#b9d3c4', glass),
    house(102, street, 122, 'stepped', '#f2c4ae', glass),
    house(154, street, 142, 'bell', '#f6dc9c', glass),
    house(206, street, 114, 'stepped', '#b7d1ea', glass),
    house(258, street, 96, 'bell', '#e9bfc9', glass),
    rect(6, street - 1, 348, 62, 31, { fill: ground }),
    shadow(88, 291, 44),
    shadow(180, 294, 48),
    shadow(274, 291, 40),
    standing(
      88,
      290,
      0.84,
      kolvi({
        band,
        hat,
        left: waving(4),
        bob: swing([0, 0], [0, 3], 4, frames),
        sway: swing(-4, 4, 3, frames),
        blinks: [84, 160],
        look: keys([88, [0, 0]], [98, [6, 1]], [136, [6, 1]], [146, [0, 0]]),
      }),
    ),
    standing(
      274,
      290,
      0.8,
      zinna({
        bloom,
        right: waving(96),
        bob: swing([0, 3], [0, 0], 4, frames),
        sway: swing(4, -4, 3, frames),
        blinks: [40, 130],
      }),
    ),
    at(
      180,
      244,
      items.map((item, index) => hopping(...itemSpots[index], 92 + index * 8, item)),
      crate(),
    ),
    sparkle(150, 186, 96),
    sparkle(214, 192, 114, white),
    weather,
  );
}
