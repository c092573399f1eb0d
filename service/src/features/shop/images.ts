/*
 * Composes the header drawings as strings of shapes when the module loads, reusing the product
 * drawings at other scales. The home page gets a market stall, and the offers and each category
 * get a banner, under the `header-` keys that the page headers ask for.
 */
import { ball, box, path, put } from '../../images/shapes';
import { productsFeature } from '../products';
import { categories } from './categories';

// Headers are wider than the square view box, so these drawings extend beyond both its sides.
const left = -180;
/**
 * Runs from -180 to 300, which is 180 beyond either side of a box of 120 and keeps x = 60 in the
 * middle.
 */
const width = 480;

const product = (id: string, x: number, y: number, scale: number) =>
  put(productsFeature.images?.[id] ?? '', x, y, scale);

/**
 * 480 / 20 gives 24 stripes, red at even indexes and cream at odd ones.
 */
const awning = Array.from({ length: width / 20 }, (_, stripe) =>
  path(`M${left + stripe * 20} 0h20v20a10 9 0 0 1-20 0z`, stripe % 2 ? '#fffaf3' : '#e1171e'),
).join('');

const stall = [
  'pepper',
  'bread',
  'broccoli',
  'oranges',
  'milk',
  'strawberries',
  'carrots',
  'cheese',
  'apples',
];

/**
 * Later shapes cover earlier ones. The nine products are centred on index 4, so their x runs from
 * 60 - 4 * 47 = -128 to 248. Another number of products needs another middle index.
 */
const marketStall = [
  box(left, 0, width, 120, 0, '#fdf1dc'),
  box(left, 0, width, 33, 0, 'rgba(120,70,20,.07)'),
  awning,
  box(left, 100, width, 20, 0, '#d9a566'),
  box(left, 108, width, 12, 0, '#c48b4a'),
  ...stall.map((id, index) => product(id, 60 + (index - 4) * 47, 79, 0.54)),
].join('');

/**
 * The middle product is drawn last, so that it overlaps its smaller neighbours.
 */
const banner = (colour: string, [middle = '', first = '', last = '']: string[]) =>
  [
    box(left, 0, width, 120, 0, colour),
    ball(60, 130, 105, 'rgba(255,255,255,.45)'),
    product(first, -2, 78, 0.6),
    product(last, 122, 78, 0.6),
    product(middle, 60, 68, 0.82),
  ].join('');

export const shopImages: Record<string, string> = {
  'header-home': marketStall,
  'header-offers': banner('#fde3e1', ['cheese', 'strawberries', 'chocolate']),
  ...Object.fromEntries(
    categories.map(({ id, colour, imageIds }) => [`header-${id}`, banner(colour, imageIds)]),
  ),
};
