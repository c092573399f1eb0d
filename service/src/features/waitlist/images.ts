/*
 * Composes two pictures from shape strings: a figure with a crate in a street, and a signature.
 * Later strings are painted over earlier ones, so the order of the parts decides what is in front.
 * The parts of the figure use absolute positions in one coordinate system, so they have to be
 * moved together.
 */
import { ball, box, light, line, oval, path, shade } from '../../images/shapes';

// Neither image is square, so both extend beyond the shared view box.

const skin = '#C98A5E';
/**
 * Also used for the brows and eyes.
 */
const hair = '#3A2A20';
const red = '#E1171E';

/**
 * The sky comes first, since it would cover anything painted before it.
 */
const street =
  box(-40, -40, 200, 200, 0, '#CFE8F7') +
  oval(18, 0, 16, 5, '#FFFFFF') +
  oval(26, -4, 9, 5, '#FFFFFF') +
  path('M-10 110V42l17-18 17 18v68z', '#D98B66') +
  box(2, 46, 10, 13, 1, '#FFF8EA') +
  box(2, 68, 10, 13, 1, '#FFF8EA') +
  box(103, 56, 5, 54, 0, '#8F6A48') +
  ball(106, 42, 20, '#7DBB4C') +
  ball(116, 56, 14, '#5FA33A') +
  box(-40, 104, 200, 60, 0, '#E4DED6');

/**
 * The ears are centred on the edges of the face, at 60 - 19 = 41 and 60 + 19 = 79. Painting the
 * face after them leaves just their outer halves visible.
 */
const head =
  box(53, 48, 14, 18, 6, '#B5764C') +
  ball(41, 37, 4, skin) +
  ball(79, 37, 4, skin) +
  oval(60, 34, 19, 22, skin) +
  path('M41 34c-3-12 3-18 19-18s22 6 19 18l-4-9H45z', hair) +
  path('M40 22c0-22 40-22 40 0z', red) +
  path('M36 24c8-7 40-7 48 0-10 2-38 2-48 0z', '#B40117') +
  ball(60, 12, 3, '#FFFFFF') +
  oval(52.5, 35, 1.9, 2.5, hair) +
  oval(67.5, 35, 1.9, 2.5, hair) +
  line('M48.5 30q3.5-2 7-.5M64.5 29.5q3.5-1.5 7 .5', hair, 1.3) +
  line('M58 41q2 1.5 4 0', '#A2653F', 1.3) +
  path('M51.5 44.5q8.5 2.5 17 0c-2 9-15 9-17 0z', '#FFFFFF');

/**
 * The groceries come before the front of the crate, which starts at y 98 and hides their lower
 * parts.
 */
const crate =
  path('M70 98l9-26c2-5 10-3 8 3l-6 23z', '#E2A24A') +
  ball(43, 94, 9, '#5FA33A') +
  ball(54, 96, 7, '#F08A24') +
  ball(65, 96, 6.5, '#FBD92B') +
  path('M26 98h68l-4 34H30z', '#DCB583') +
  path('M84 98h10l-4 34h-9z', shade) +
  box(24, 96, 72, 7, 2, '#C2965F') +
  box(50, 109, 20, 6, 3, '#A87C48');

/**
 * The hands come last so that they lie over the crate. They mirror each other around x 60, at 33
 * to either side.
 */
const runner =
  street +
  path('M32 150V80c0-13 12-19 21-20q7 7 14 0c9 1 21 7 21 20v70z', red) +
  line('M36 73Q18 92 22 112M84 73q18 19 14 39', red, 13) +
  line('M60 65v30', '#B40117', 1.5) +
  line('M36 70q-7 6-11 15', light, 2.5) +
  head +
  crate +
  oval(27, 117, 6, 7.5, skin) +
  oval(93, 117, 6, 7.5, skin);

const signature = line(
  'M10 24C-20 2-66 34-30 54 8 76-30 104-62 86M62 52C36 38 14 80 34 84c14 2 24-20 28-32-6 22-4 36 10 30 8-6 12-20 14-32l-4 34c8-34 30-46 26-16l-2 14c10-34 30-42 27-14-2 24 20 18 44-6M-20 108c60-10 130-12 200-8',
  '#3D589D',
  6,
);

/**
 * The intro route returns these keys as image ids, so rename them in both places.
 */
export const waitlistImages = { 'runner-sam': runner, 'runner-sam-signature': signature };
