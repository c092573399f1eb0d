import { ball, line, oval, path } from '../../images/shapes';

const ink = '#33261d';
const leaf = '#4b8505';

const face = (y: number) =>
  [-1, 1]
    .map(
      (side) =>
        oval(60 + side * 11, y, 3.6, 5, ink) +
        ball(59 + side * 11, y - 2, 1.4, '#fff') +
        oval(60 + side * 19, y + 8, 4.6, 2.8, 'rgba(255,140,120,.7)'),
    )
    .join('') + path(`M53 ${y + 8}q7 3 14 0c0 11-14 11-14 0z`, ink);

const portrait = (background: string, ...shapes: string[]) =>
  ball(60, 60, 60, background) + shapes.join('');

const shine = (x: number, y: number) => oval(x, y, 6, 3.5, 'rgba(255,255,255,.35)');

/** The standard avatars' drawings, by name. */
export const avatars: Record<string, string> = {
  kolvi: portrait(
    '#fdf3d0',
    line('M50 46 40 28M60 44V22M70 46l10-18', '#9dc238', 5),
    oval(38, 25, 7, 10, leaf) + oval(60, 18, 8, 11, '#5b9a0c') + oval(82, 25, 7, 10, leaf),
    oval(60, 72, 36, 32, '#b5d451'),
    path('M33 51q27 10 54 0l6 9q-33 12-66 0z', '#e1171e'),
    line('M32 56q28 10 56 0', '#fff', 1.6),
    face(76),
  ),
  zinna: portrait(
    '#e8f2d4',
    path('M60 44C50 32 38 34 30 36c0-18 28-20 30 8zm0 0c-2-18 8-30 20-30 8 14-2 26-20 30z', leaf),
    path('M60 38c24 0 33 14 33 31 0 21-18 35-33 39-15-4-33-18-33-39 0-17 9-31 33-31z', '#e04a78'),
    ball(76, 39, 9, '#f5a60c') + ball(76, 39, 5.5, '#fbd92b') + ball(76, 39, 2.4, '#ce4a00'),
    shine(44, 50),
    face(68),
  ),
  carrot: portrait(
    '#e3effa',
    line('M60 38V14M56 38 44 18M64 38l12-20', '#5b9a0c', 7),
    path('M32 52c0-24 56-24 56 0 0 22-16 58-28 58S32 74 32 52z', '#f57f17'),
    line('M46 86h9M64 94h6', '#d54407', 2.4),
    shine(46, 44),
    face(58),
  ),
  tomato: portrait(
    '#f3f6e9',
    oval(60, 68, 38, 34, '#e8382f'),
    path('m60 34-18-4 8 8-14 8 19-2 5 9 5-9 19 2-14-8 8-8z', leaf),
    line('M60 36q0-10 5-14', leaf, 4),
    shine(37, 54),
    face(68),
  ),
  aubergine: portrait(
    '#fde9dc',
    path(
      'M60 26c16 0 18 14 22 26s11 20 11 30c0 32-66 32-66 0 0-10 7-18 11-30s6-26 22-26z',
      '#8f78e0',
    ),
    path('M40 44c0-26 40-26 40 0l-11-6-9 10-9-10z', leaf),
    line('M60 26q0-8 5-12', leaf, 5),
    face(72),
  ),
  lemon: portrait(
    '#dff1f0',
    path('M62 34c4-14 18-18 28-14-4 14-16 18-28 14z', leaf),
    oval(60, 66, 38, 32, '#fbd92b') + ball(22, 66, 7, '#fbd92b') + ball(98, 66, 7, '#fbd92b'),
    shine(42, 46),
    face(64),
  ),
  mushroom: portrait(
    '#e8f2d4',
    path('M36 54h48c6 30 6 52-24 52S30 84 36 54z', '#fff4dc'),
    path('M18 54c0-48 84-48 84 0 0 10-84 10-84 0z', '#c47d22'),
    ball(42, 40, 6, '#f3d9ad') + ball(66, 30, 4.5, '#f3d9ad') + ball(82, 46, 5, '#f3d9ad'),
    face(76),
  ),
  broccoli: portrait(
    '#fde4ea',
    path('M34 50h52c-2 20-2 30 0 46-8 14-44 14-52 0 2-16 2-26 0-46z', '#b5d451'),
    ball(34, 46, 16, leaf) + ball(86, 46, 16, leaf) + ball(60, 44, 17, leaf),
    ball(47, 30, 16, '#5b9a0c') + ball(73, 30, 16, '#5b9a0c'),
    face(76),
  ),
};
