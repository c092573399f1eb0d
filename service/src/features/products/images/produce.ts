import { ball, box, ground, light, line, oval, path, put, shade } from '../../../images/shapes';

const leaf = (fill: string) => path('M60 60c4-14 18-18 28-16-2 12-14 20-28 16z', fill);
const stem = '#7A5230';

const apple = (skin: string) =>
  path(
    'M60 42c-9-8-34-7-34 20 0 22 14 40 25 40 4 0 6-2 9-2s5 2 9 2c11 0 25-18 25-40 0-27-25-28-34-20z',
    skin,
  ) +
  path('M84 43c8 5 10 12 10 19 0 22-14 40-25 40-3 0-5-1-7-2 18-6 30-30 22-57z', shade) +
  oval(42, 58, 6, 10, light) +
  line('M60 44c0-8 2-13 6-17', stem, 4) +
  put(leaf('#6FAE3E'), 64, 38, 0.75, 6);

const banana = (fill: string) =>
  path('M30 30c-6 34 14 62 58 64 5 0 7-7 3-9C64 76 50 58 44 28c-1-5-13-4-14 2z', fill) +
  path('M30 40c-1 30 20 52 58 54 4 0 6-4 5-7C58 88 36 70 30 40z', shade) +
  path('M30 31l3-10c1-3 8-3 8 0l3 9c-4-3-10-3-14 1z', '#8A6A2A');

const orange =
  ball(60, 62, 36, '#F79A2D') +
  path('M84 35a36 36 0 0 1-48 54c30 6 54-22 48-54z', shade) +
  oval(46, 46, 9, 6, light) +
  path('M56 28l4 4 4-4 1 6-5 3-5-3z', '#4F8A35');

const slice = (rind: string, flesh: string) =>
  ball(60, 60, 30, rind) +
  ball(60, 60, 26, '#FFF3D6') +
  [0, 60, 120, 180, 240, 300]
    .map((turn) =>
      put(path('M60 57c-8-6-10-14-8-20 5-3 11-3 16 0 2 6 0 14-8 20z', flesh), 60, 60, 1, turn),
    )
    .join('');

const lemon =
  path(
    'M24 62c4-2 6-4 8-8 6-14 18-21 30-21 14 0 24 8 29 19 2 4 4 6 7 8 2 2 1 5-1 6-4 2-6 4-8 8-6 12-16 19-29 19-14 0-25-8-30-20-1-3-3-5-6-6-2-1-2-4 0-5z',
    '#FBD43B',
  ) +
  path('M89 46c9 26-10 46-38 44 28 10 42-8 44-21 0-8-2-16-6-23z', shade) +
  oval(48, 48, 10, 5, light);

export const strawberry =
  path('M60 104C40 96 24 70 28 52c3-13 20-16 32-10 12-6 29-3 32 10 4 18-12 44-32 52z', '#E5383B') +
  path('M92 52c4 18-12 44-32 52-4-1-7-4-10-7 24-6 38-30 35-53 4 2 6 5 7 8z', shade) +
  [
    [44, 58],
    [60, 56],
    [76, 58],
    [50, 72],
    [68, 72],
    [59, 87],
  ]
    .map(([x = 0, y = 0]) => oval(x, y, 1.8, 2.8, '#FFD98A'))
    .join('') +
  path(
    'M60 45c-7 9-17 8-22 3 6-1 8-4 9-7-5 0-8-2-10-5 8-3 14-2 18 1l2-10h6l2 10c4-3 10-4 18-1-2 3-5 5-10 5 1 3 3 6 9 7-5 5-15 6-22-3z',
    '#5E9E36',
  );

const blueberry =
  ball(60, 60, 24, '#4A5FA8') +
  path('M77 43a24 24 0 0 1-32 36c20 2 34-16 32-36z', shade) +
  path('M60 46l4 6 7-1-3 7 4 6-8 0-4 6-4-6-8 0 4-6-3-7 7 1z', '#33437F') +
  oval(47, 52, 4, 6, light);

const grape =
  ball(60, 60, 13, '#A23B5F') +
  path('M69 51a13 13 0 0 1-17 19c11 0 18-9 17-19z', shade) +
  oval(55, 54, 3, 4, light);

const tomatoLeaf = path('M60 60l-14-4 10-4-6-10 10 6 10-6-6 10 10 4-12 4 2 10z', '#4F8A35');

export const tomato =
  path('M60 36c24-6 38 8 38 28 0 22-16 36-38 36S22 86 22 64c0-20 14-34 38-28z', '#E2452F') +
  path('M90 42c6 26-14 52-48 54 36 14 56-8 56-32 0-9-3-17-8-22z', shade) +
  oval(38, 56, 5, 9, light) +
  put(tomatoLeaf, 60, 42, 1.3);

const carrot =
  path('M48 44c6-6 18-6 24 0 2 20-4 46-12 62-8-16-14-42-12-62z', '#F3852B') +
  path('M66 41c3 1 5 2 6 3 2 20-4 46-12 62l-2-5c8-20 10-40 8-60z', shade) +
  line('M50 56h7M64 68h6M53 80h5', '#D96C17', 2.5) +
  line('M60 42c-2-10-8-16-14-20M60 42c0-12 0-18 1-26M60 42c3-10 8-14 14-18', '#5E9E36', 5);

const floret = (x: number, y: number, radius: number) =>
  ball(x, y, radius, '#4F9A3D') + ball(x - radius / 4, y - radius / 4, radius * 0.6, '#66B04E');

const onion =
  path('M60 26c2 14 36 20 36 46 0 18-16 30-36 30S24 90 24 72c0-26 34-32 36-46z', '#E2A44A') +
  line('M58 34C46 52 42 80 52 100M62 34c12 18 16 46 6 66', '#C98630', 2.5) +
  path('M62 36c10 12 34 16 34 36 0 18-16 30-36 30 30-10 32-44 2-66z', shade) +
  line('M52 103l-3 5M60 104v5M68 103l3 5', '#B58A50', 2);

const potato =
  path('M26 66c-2-20 16-32 36-30 22 0 36 14 34 32-2 20-18 30-38 28-20 0-31-12-32-30z', '#D9AE6C') +
  path('M92 52c2 24-20 40-48 42 30 8 50-6 52-26 0-6-1-11-4-16z', shade) +
  [
    [46, 58],
    [66, 52],
    [60, 74],
    [80, 68],
  ]
    .map(([x = 0, y = 0]) => oval(x, y, 2.5, 1.6, '#B5864A'))
    .join('');

const mushroom =
  path('M48 62h24c0 14 2 24 6 32 2 6-38 6-36 0 4-8 6-18 6-32z', '#F4E5CC') +
  path('M66 62h6c0 14 2 24 6 32 1 4-10 5-18 5 8-10 7-25 6-37z', shade) +
  path('M20 62c0-24 18-36 40-36s40 12 40 36c0 8-80 8-80 0z', '#B98552') +
  oval(46, 42, 10, 6, light);

const spear =
  box(54, 34, 12, 72, 5, '#F3EBCB') +
  path('M54 40c0-14 4-20 6-24 2 4 6 10 6 24z', '#E3DCA8') +
  line('M56 56l4 4M64 72l-4 4M56 88l4 4', '#D5CB98', 2);

const pear =
  'M60 14c14 0 18 18 24 34 6 14 12 20 12 32 0 18-16 28-36 28S24 98 24 80c0-12 6-18 12-32 6-16 10-34 24-34z';

const cherry = (x: number, y: number, fill: string) =>
  ball(x, y, 20, fill) + oval(x - 8, y - 6, 4, 6, light) + oval(x + 1, y - 15, 5, 2, shade);

export const produce: Record<string, string> = {
  cherries:
    ground(40) +
    cherry(81, 79, '#9E1530') +
    cherry(41, 84, '#C4203C') +
    line('M42 69c2-20 12-38 26-48c8 12 13 26 14 43', '#6B8E3A', 3) +
    put(leaf('#5FA238'), 68, 22, 0.95, 22),
  apples:
    ground(44) + put(apple('#E8553E'), 78, 62, 0.78, 8) + put(apple('#D93A34'), 44, 66, 0.92, -6),
  bananas:
    ground(38, 102) +
    put(banana('#F2C230'), 66, 50, 1, -14) +
    put(banana('#F8D148'), 60, 58) +
    put(banana('#FCDD63'), 55, 66, 0.96, 12),
  oranges:
    ground(46) + put(orange, 44, 62, 0.95) + put(slice('#F79A2D', '#FFB347'), 82, 80, 0.85, 10),
  lemons:
    ground(46) + put(lemon, 48, 58, 0.95, -18) + put(slice('#FBD43B', '#FFE880'), 84, 82, 0.76, 14),
  strawberries:
    ground(46) +
    put(strawberry, 82, 56, 0.66, 14) +
    put(strawberry, 38, 54, 0.66, -14) +
    put(strawberry, 60, 72, 0.8),
  blueberries:
    ground(44, 100) +
    [
      [42, 50, -20],
      [76, 48, 25],
      [30, 78, 10],
      [90, 78, -15],
      [60, 76, 0],
    ]
      .map(([x = 0, y = 0, turn = 0]) => put(blueberry, x, y, 0.86, turn))
      .join(''),
  grapes:
    ground(24, 110) +
    line('M60 30V14l10-4', stem, 4) +
    put(leaf('#6FAE3E'), 58, 26, 1, 175) +
    ball(60, 56, 14, '#8A2F4E') +
    [
      [36, 38],
      [60, 36],
      [84, 38],
      [46, 56],
      [73, 56],
      [36, 64],
      [84, 64],
      [60, 72],
      [48, 84],
      [72, 84],
      [60, 98],
    ]
      .map(([x = 0, y = 0]) => put(grape, x, y))
      .join(''),
  avocado:
    ground(40, 108) +
    put(
      path(pear, '#3F6B33') +
        path('M84 48c6 14 12 20 12 32 0 18-16 28-36 28 26-10 32-34 24-60z', shade),
      78,
      58,
      0.8,
      14,
    ) +
    put(
      path(pear, '#47773A') +
        put(path(pear, '#D8E08C'), 60, 62, 0.86) +
        put(path(pear, '#EEF0B4'), 60, 66, 0.66) +
        ball(60, 80, 15, '#9A6236') +
        oval(55, 74, 4, 5, light),
      46,
      60,
      0.92,
      -8,
    ),
  tomatoes:
    ground(46) +
    line('M24 26c20 6 50 6 74-6M40 29l2 14M78 26l4 12M58 30l2 22', '#5E9E36', 4) +
    put(tomato, 36, 58, 0.56, -8) +
    put(tomato, 86, 54, 0.56, 8) +
    put(tomato, 62, 78, 0.66),
  cucumber:
    ground(46) +
    put(
      box(8, 46, 104, 28, 14, '#4E8F3C') +
        box(8, 61, 104, 13, 7, shade) +
        line('M20 55h22M54 53h30', '#7DB862', 2.5),
      58,
      54,
      0.95,
      -28,
    ) +
    [
      [72, 90],
      [94, 84],
    ]
      .map(
        ([x = 0, y = 0]) =>
          ball(x, y, 16, '#4E8F3C') +
          ball(x, y, 13.5, '#DDEFB9') +
          [0, 72, 144, 216, 288]
            .map((turn) => put(oval(60, 53, 1.6, 3, '#B4D27F'), x, y, 1, turn))
            .join(''),
      )
      .join(''),
  carrots:
    ground(40, 108) +
    put(carrot, 36, 62, 0.92, 12) +
    put(carrot, 84, 62, 0.92, -12) +
    put(carrot, 60, 62, 1),
  pepper:
    ground(36) +
    path(
      'M60 40c10-10 38-8 38 16 0 24-10 48-22 48-6 0-8-4-16-4s-10 4-16 4c-12 0-22-24-22-48 0-24 28-26 38-16z',
      '#DD3B30',
    ) +
    path('M90 38c6 26-6 56-26 62 4 0 7 4 12 4 12 0 22-24 22-48 0-8-3-14-8-18z', shade) +
    line('M46 44c-6 16-4 38 2 52M74 44c6 16 4 38-2 52', '#C02A24', 2.5) +
    oval(36, 56, 4, 11, light) +
    path('M44 42c4-8 28-8 32 0-8 4-24 4-32 0z', '#5E9E36') +
    line('M60 38c0-10 2-16 8-20', '#4F8A35', 7),
  broccoli:
    ground(32) +
    path('M46 62h28c0 12-2 26 2 40 0 5-32 5-32 0 4-14 2-28 2-40z', '#A9CB78') +
    path('M66 62h8c0 12-2 26 2 40 0 3-8 4-15 4 6-12 6-30 5-44z', shade) +
    ball(60, 50, 20, '#3F8331') +
    floret(30, 56, 17) +
    floret(90, 56, 17) +
    floret(44, 38, 19) +
    floret(76, 38, 19) +
    floret(60, 28, 17) +
    floret(48, 62, 15) +
    floret(73, 62, 15),
  onions: ground(46) + put(onion, 82, 60, 0.78, 10) + put(onion, 44, 64, 0.92, -6),
  potatoes:
    ground(48, 102) +
    put(potato, 38, 56, 0.7, -14) +
    put(potato, 84, 58, 0.72, 16) +
    put(potato, 60, 76, 0.82),
  mushrooms: ground(46) + put(mushroom, 82, 62, 0.74, 10) + put(mushroom, 42, 64, 0.9, -6),
  asparagus:
    ground(34, 110) +
    [
      [36, -7],
      [84, 7],
      [48, -3],
      [72, 3],
      [60, 0],
    ]
      .map(([x = 0, turn = 0]) => put(spear, x, 60, 1, turn))
      .join('') +
    box(28, 70, 64, 12, 3, '#C65D7B') +
    path('M60 76l-14-9v18zM60 76l14-9v18z', '#E07F9A') +
    ball(60, 76, 4, '#A8435F'),
};

export const motifs = {
  apple: apple('#D93A34'),
  leaf: leaf('#6FAE3E'),
  orange,
  tomato,
  strawberry,
  lemon,
};
