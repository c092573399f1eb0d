import { calculate } from './stackTransform';

const geometry = { length: 6, scaleDecrement: 0.05, spacingBetweenElements: 10, width: 300 };
const card = (indexFromZero: number, translationX: number, overrides = {}) =>
  calculate({ ...geometry, indexFromZero, translationX, ...overrides });

it.each([
  [-40, [40, 10, 20, 20, 20, 20]],
  [0, [0, 10, 20, 20, 20, 20]],
  [150, [-150, 5, 15, 20, 20, 20]],
  [450, [-450, -150, 5, 15, 10, 10]],
  [600, [-600, -300, 0, 10, 20, 0]],
])('at offset %d the left edges are %j', (offset, edges) => {
  expect(edges.map((_, index) => index * 300 - offset + card(index, offset).translateX)).toEqual(
    edges,
  );
});

it.each([
  [0, 0.9],
  [300, 0.9],
  [450, 0.925],
  [600, 0.95],
  [900, 1],
  [2000, 1],
])('at offset %d the fourth card has scale %d', (offset, scale) =>
  expect(card(3, offset).scale).toBeCloseTo(scale),
);

it('keeps the hidden cards of a long stack behind the top card', () => {
  expect(11 * 300 - 2100 + card(11, 2100, { length: 12 }).translateX).toBe(0);
});

it.each([{ width: 0 }, { length: 1 }])('leaves the card alone with %j', (overrides) => {
  expect(card(0, 50, overrides)).toEqual({ scale: 1, translateX: 0 });
});
