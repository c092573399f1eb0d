/*
 * Draws the portraits of the delivery runners as strings of shapes on a canvas of 120 by 120. One
 * function holds the body and face they share, and each runner supplies only colours, hair and
 * fringe.
 */
import { ball, box, line, oval, path, shade } from '../../images/shapes';

const ink = '#33261D';
const uniform = '#E1171E';

interface Portrait {
  background: string;
  skin: string;
  /** Drawn behind the head. */
  hair: string;
  fringe: string;
}

/**
 * Later shapes cover earlier ones, so the order is the layering: the hair lies behind the neck and
 * head, while the fringe covers the forehead but stays under the eyes.
 */
const portrait = ({ background, fringe, hair, skin }: Portrait) =>
  box(0, 0, 120, 120, 0, background) +
  hair +
  path('M14 120c2-20 16-28 34-31h24c18 3 32 11 34 31z', uniform) +
  path('M50 74h20v16l-10 11-10-11z', skin) +
  path('M50 78h20v6c-6 4-14 4-20 0z', shade) +
  path('M48 87l12 14-9 6-9-16zM72 87l-12 14 9 6 9-16z', '#FFFFFF') +
  ball(37, 57, 5, skin) +
  ball(83, 57, 5, skin) +
  oval(60, 54, 23, 27, skin) +
  fringe +
  oval(51, 55, 2.2, 2.9, ink) +
  oval(69, 55, 2.2, 2.9, ink) +
  line('M46 48.5q4.5-2.5 9-.5M74 48.5q-4.5-2.5-9-.5', ink, 1.6) +
  line('M59.5 58q-2 4.5 1.5 5', 'rgba(60,30,10,.3)', 1.5) +
  oval(45, 64, 4, 2.6, 'rgba(225,80,60,.25)') +
  oval(75, 64, 4, 2.6, 'rgba(225,80,60,.25)') +
  path('M51 67h18c-1 6-4 8-9 8s-8-2-9-8z', '#FFFFFF');

/**
 * Keyed by image id; the tips feature hands this map over as its `images`.
 */
export const runnerImages = {
  'runner-sami': portrait({
    background: '#DDEBC4',
    skin: '#C68A5E',
    hair: oval(60, 44, 26, 21, ink),
    fringe:
      path('M35 41c1-16 11-23 25-23s24 7 25 23z', uniform) +
      path('M31 43c8-8 50-8 58 0-10 1-48 1-58 0z', '#B40117') +
      ball(60, 28, 3.5, '#FFFFFF'),
  }),
  'runner-lotte': portrait({
    background: '#CFE4F3',
    skin: '#F3CBA8',
    hair: path('M30 92c-4-40 0-70 30-70s34 30 30 70z', '#C4802F'),
    fringe: path('M36 54c-2-20 8-30 24-30s26 10 24 30c-4-8-8-14-14-18-8 6-24 8-34 18z', '#D9983F'),
  }),
};
